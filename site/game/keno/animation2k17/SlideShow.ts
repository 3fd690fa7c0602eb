/*
 * Takes one draw record at a time and leads it through the wheel, the board, the results and an
 * endless round of slides. Each step sets the next one on the shared timeline, so clearing the
 * timeline ends the whole chain. A new record does that at any point and puts the scenes back
 * first. The countdown ends the slides by itself shortly before the next draw and leaves the
 * waiting screen until another record comes.
 */
import { Easing } from '@tweenjs/tween.js';
import { isMotionUnwanted } from 'site/js/utils/common/motion';
import type { PlinzoAnimationData } from '../PlinzoAnimationData';
import { BallShow } from '../stage/BallShow';
import { badgePlaces, badges, ballAtRest, makeScenes, tileFrames } from './scenes';

const { Linear, Cubic } = Easing;

/** Where the wheel stops, by the multiplier that stands at the pointer then. */
const wheelAngles: Record<string, number | undefined> = { 1: 1260, 2: 1300, 3: 1080, 5: 1241, 10: 1000 };

const blurTime = 6000;
const fadeTime = 1958;
const slideTime = 2000;
const slideCount = 6;

/** Plays each draw it is told of, then slides with the countdown to the next one. */
export class SlideShow extends BallShow<ReturnType<typeof makeScenes>> {
  #numbers: number[] = [];
  /** By the page's clock. */
  #nextDraw = 0;

  /** Hears of each number when its tile is marked. */
  constructor(private readonly tileHit: (number: number) => void) {
    // Made before the call to super because the opening scene must be one of the very objects that
    // the show keeps.
    const scenes = makeScenes();
    super(scenes, scenes.COMINGUP);
  }

  /**
   * May be called in the middle of a draw. The numbers are stored before the reset, which writes
   * them on the result tiles, and the timeline is cleared before it, so that no step of the former
   * draw touches the new one.
   */
  drawDataReady(draw: PlinzoAnimationData, now = performance.now()) {
    this.#numbers = (draw.currentDrawNumbers ?? []).map(Number);
    this.#nextDraw = now + (draw.nextDrawCountdown ?? 0);
    this.timeline.clear();
    this.#reset(draw);

    const angle = wheelAngles[String(draw.currentDrawMultiplierAmount)];
    if (!this.#numbers.length) this.enter(this.scenes.COMINGUP);
    else if (isMotionUnwanted()) {
      // Without motion all numbers are told at once and the results come directly; the slides
      // still follow them.
      this.#numbers.forEach(this.tileHit);
      this.#showResults();
    } else if (angle === undefined) this.#playBoard();
    else this.#turnWheel(angle);
  }

  #reset({ currentDrawNumber, currentDrawMultiplierAmount }: PlinzoAnimationData) {
    const { MULTI, DRAW, RESULTS } = this.scenes;
    Object.assign(MULTI.wheel, { rotation: 0, visible: false });
    Object.assign(MULTI.blurWheel, { rotation: 0, alpha: 1 });
    Object.assign(MULTI.highlight, badgePlaces.start, { visible: false });
    // The board's badge starts where the wheel's badge came to rest, so the change of scene shows
    // no jump.
    Object.assign(DRAW.highlight, badgePlaces.shown);
    Object.assign(DRAW.ball, ballAtRest);
    for (const { highlight } of [MULTI, DRAW]) highlight.picture = badges[String(currentDrawMultiplierAmount)];
    for (const { drawNum } of [MULTI, DRAW, RESULTS]) drawNum.text = String(currentDrawNumber ?? '');
    // The scale goes back too, since a new record can stop a tile while it swells.
    for (const tile of DRAW.tiles) Object.assign(tile, tileFrames.unmarked, { scale: 1 });
    // With fewer numbers than tiles, the rest of the tiles become empty and keep nothing of the
    // former draw.
    for (const [index, tile] of RESULTS.tiles.entries()) tile.text = String(this.#numbers[index] ?? '');
  }

  /** Only the slides have the time. The last five seconds belong to the waiting screen. */
  protected countDown(now: number) {
    const { SLIDES, COMINGUP } = this.scenes;
    if (this.scene !== SLIDES) return false;
    const seconds = Math.floor((this.#nextDraw - now) / 1000);
    const text = `${Math.floor(seconds / 60)}:${String(seconds % 60).padStart(2, '0')}`;
    // Has to be compared before the new text is stored, which would make the two equal.
    const isNew = text !== SLIDES.timer.text;
    if (seconds >= 5) SLIDES.timer.text = text;
    else {
      this.timeline.clear();
      this.enter(COMINGUP);
    }
    return isNew;
  }

  #turnWheel(angle: number) {
    const { MULTI } = this.scenes;
    const { wheel, blurWheel, highlight } = MULTI;
    this.enter(MULTI);
    this.timeline.move(blurWheel, { rotation: 1440 }, blurTime, Linear.None);
    this.timeline.after(blurTime, () => {
      wheel.visible = true;
      // Goes on from the 1440 that the first movement reached, so the blur turns on without a jump
      // while it fades and the sharp wheel shows.
      this.timeline.move(blurWheel, { rotation: 1800, alpha: 0 }, fadeTime, Cubic.Out);
      this.timeline.move(wheel, { rotation: angle }, 2500, Cubic.Out);
    });
    this.timeline.after(blurTime + 2500, () => {
      highlight.visible = true;
      this.timeline.move(highlight, badgePlaces.shown, 1500, Cubic.Out);
    });
    // Twelve seconds after the start: the wheel stops at 8500, the badge is in place at 10 000,
    // and both then stand for two seconds.
    this.timeline.after(blurTime + 6000, () => this.#playBoard());
  }

  #playBoard() {
    const { DRAW } = this.scenes;
    this.enter(DRAW);
    this.timeline.move(DRAW.highlight, badgePlaces.end, 1500, Cubic.Out);
    this.shootBalls(
      DRAW.ball,
      DRAW.tiles,
      this.#numbers,
      (tile, number) => {
        Object.assign(tile, tileFrames.marked);
        DRAW.raise(tile, DRAW.highlight, DRAW.ball);
        this.swell(tile, 1.4, 500, 500);
        this.tileHit(number);
      },
      () => this.timeline.after(5000, () => this.#showResults()),
    );
  }

  #showResults() {
    this.enter(this.scenes.RESULTS);
    this.timeline.after(15_000, () => {
      this.enter(this.scenes.SLIDES);
      this.#showSlide(1);
    });
  }

  #showSlide(number: number) {
    this.scenes.SLIDES.slide.picture = `_${number}`;
    // Slide 6 gives 6 % 6 + 1, which is 1 again. The round has no end of its own; only clearing
    // the timeline stops it.
    this.timeline.after(slideTime, () => this.#showSlide((number % slideCount) + 1));
  }
}
