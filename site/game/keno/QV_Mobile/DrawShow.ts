import { isMotionUnwanted } from 'site/js/utils/common/motion';
import type { PlinzoAnimationData } from '../PlinzoAnimationData';
import type { Actor } from '../stage/Actor';
import { BallShow } from '../stage/BallShow';
import { backOut } from '../stage/Timeline';
import { ballAtRest, frames, makeScenes, timerBoxes } from './scenes';

/** How far beyond its full turns the wheel has to turn for the multiplier to stand at the pointer. */
const stopAngles: Record<string, number | undefined> = { 1: 180, 2: 200, 3: 140, 5: 120, 10: 0 };

/** Of the first and the second Trevix number. */
const trevixFrames = ['qx1', 'qx2'] as const;

const pulse = { growth: 400, return: 200 };
const resultsTime = 20_000;

/** "2:05"; empty when less than half a second is left. */
const clock = (left: number) => {
  const seconds = Math.round(left / 1000);
  return seconds ? `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}` : '';
};

/** Plays one draw at a time: the wheel, the balls, the Trevix numbers, the results. */
export class DrawShow extends BallShow<ReturnType<typeof makeScenes>> {
  #draw: PlinzoAnimationData = {};
  /** In the order in which the balls show them; none at night. */
  #numbers: number[] = [];
  /** Those of them that the stage has not shown yet. */
  #hidden = new Set<number>();
  #trevixNumbers: number[] = [];
  /** When the next draw comes, by the page's clock. */
  #nextDraw?: number;
  #timeShown?: string;

  /** Hears of each number when the stage shows it. */
  constructor(private readonly tileHit: (number: number) => void) {
    const scenes = makeScenes();
    super(scenes, scenes.IDLE);
  }

  drawDataReady(draw: PlinzoAnimationData, now = performance.now()) {
    this.#draw = draw;
    this.#numbers = (draw.curPlinkDrawNumbers || []).map(Number);
    this.#hidden = new Set(this.#numbers);
    this.#trevixNumbers = (draw.curPlinkQXNumbers ?? []).map(Number);
    this.#nextDraw = draw.latestDraw ? now + (draw.nextDrawCountdown ?? 0) : undefined;
    this.#timeShown = undefined;
    this.timeline.clear();
    this.#reset();

    const stopAngle = stopAngles[String(draw.curPlinkDrawMultiplierAmount)];
    if (!this.#numbers.length || (draw.latestDraw && !draw.playDraw)) this.enter(this.scenes.IDLE);
    else if (isMotionUnwanted()) this.#end();
    else if (stopAngle === undefined) this.#playBoard();
    else this.#turnWheel(stopAngle);
  }

  /** The countdown goes on, and the board keeps its marks. */
  skipToResults() {
    if (!this.#numbers.length) return;
    this.timeline.clear();
    this.#startResults();
  }

  get #timedScenes() {
    const { MULTI, DRAW, RESULTS } = this.scenes;
    return [MULTI, DRAW, RESULTS];
  }

  /** All as it stands before a draw, with the texts of this one. */
  #reset() {
    const { MULTI, DRAW, RESULTS } = this.scenes;
    const { curPlinkDrawNumber, curPlinkDrawMultiplierAmount, nextDrawNumber, latestDraw = false } = this.#draw;
    MULTI.wheel.rotation = 0;
    Object.assign(DRAW.shoot, ballAtRest);
    for (const tile of DRAW.tiles) Object.assign(tile, frames.tile.nohit, { scale: 1 });

    const sorted = [...this.#numbers].sort((one, other) => one - other);
    for (const [index, tile] of RESULTS.tiles.entries()) {
      Object.assign(tile, frames.resTile.none, { text: String(sorted[index] ?? '') });
    }
    for (const [index, mark] of RESULTS.marks.entries()) {
      const number = this.#trevixNumbers[index];
      mark.text = String(number ?? '');
      const tile = RESULTS.tiles[sorted.indexOf(number ?? 0)];
      if (tile) Object.assign(tile, frames.resTile[trevixFrames[index] ?? 'none']);
    }

    for (const scene of [DRAW, RESULTS]) scene.multi.picture = `multi_${curPlinkDrawMultiplierAmount}`;
    for (const scene of this.#timedScenes) {
      scene.drawNum.text = `DRAW ${curPlinkDrawNumber}`;
      scene.nextDraw.text = `DRAW ${nextDrawNumber} IN:`;
      scene.timerBG.box = timerBoxes.usual;
      for (const part of [scene.nextDraw, scene.timerBG, scene.timeRemaining]) part.visible = latestDraw;
    }
  }

  /** Says whether the time has changed. The last one stays when it is over. */
  protected countDown(now: number) {
    const left = (this.#nextDraw ?? now) - now;
    if (left <= 0) return false;
    const time = clock(left);
    const text = time || 'Coming Soon!';
    if (text === this.#timeShown) return false;
    this.#timeShown = text;
    for (const { timeRemaining, nextDraw, timerBG } of this.#timedScenes) {
      timeRemaining.text = text;
      if (time) continue;
      nextDraw.text = `DRAW ${this.#draw.nextDrawNumber}:`;
      timerBG.box = timerBoxes.wide;
    }
    return true;
  }

  #turnWheel(stopAngle: number) {
    const { MULTI } = this.scenes;
    this.enter(MULTI);
    this.timeline.after(500, () => {
      this.timeline.move(MULTI.wheel, { rotation: 4 * 360 + stopAngle }, 7000, backOut(0.5));
    });
    this.timeline.after(9500, () => this.#playBoard());
  }

  #playBoard() {
    const { DRAW } = this.scenes;
    this.enter(DRAW);
    this.shootBalls(
      DRAW.shoot,
      DRAW.tiles,
      this.#numbers,
      (tile, number) => {
        this.#mark(tile, 'hit');
        this.#tell(number);
      },
      () => this.timeline.after(1500, () => this.#showTrevix()),
    );
  }

  /** Above its neighbours while it is larger than they are. */
  #mark(tile: Actor, frame: keyof typeof frames.tile) {
    const { DRAW } = this.scenes;
    Object.assign(tile, frames.tile[frame]);
    DRAW.raise(tile, DRAW.shoot);
    this.swell(tile, 1.5, pulse.growth, pulse.return);
  }

  #showTrevix() {
    if (this.#trevixNumbers.length !== trevixFrames.length) return this.#end();
    for (const [index, frame] of trevixFrames.entries()) {
      const drawn = this.#numbers.find((number) => number === this.#trevixNumbers[index]);
      const tile = this.scenes.DRAW.tiles[Number(drawn) - 1];
      if (!tile) continue;
      for (const wait of [0, pulse.growth + pulse.return]) {
        this.timeline.after(index * 1500 + wait, () => this.#mark(tile, frame));
      }
    }
    this.timeline.after(4200, () => this.#end());
  }

  /** Results stay until the next record where there are not two Trevix numbers. */
  #end() {
    if (this.#trevixNumbers.length === trevixFrames.length) this.#startResults();
    else this.#enterResults();
  }

  #startResults() {
    this.#enterResults();
    this.timeline.after(resultsTime, () => this.enter(this.scenes.IDLE));
  }

  #enterResults() {
    this.enter(this.scenes.RESULTS);
    for (const number of this.#numbers) this.#tell(number);
  }

  #tell(number: number) {
    if (this.#hidden.delete(number)) this.tileHit(number);
  }
}
