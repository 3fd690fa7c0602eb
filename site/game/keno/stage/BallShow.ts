import { Easing } from '@tweenjs/tween.js';
import type { Actor } from './Actor';
import type { Show } from './Stage';
import { Timeline } from './Timeline';

const { In, Out } = Easing.Quadratic;

const untilFirstBall = 750;
const flight = 1000;
const untilNextBall = flight + 100;

/** What the shows of a draw have in common: scenes that follow each other, and balls that are shot at a board. */
export abstract class BallShow<Scenes extends Record<string, Actor>> implements Show {
  protected readonly timeline = new Timeline();
  /** What the page's clock showed when the stage began to play. */
  #start?: number;
  #isChanged = false;

  constructor(
    readonly scenes: Scenes,
    public scene: Actor,
  ) {}

  /** Shows how much is left at that time of the page's clock, and says whether that has changed. */
  protected abstract countDown(now: number): boolean;

  advance(now: number) {
    this.#start ??= now;
    const isPlaying = this.timeline.advance(now - this.#start);
    const isCounting = this.countDown(now);
    const isChanged = isPlaying || isCounting || this.#isChanged;
    this.#isChanged = false;
    return isChanged;
  }

  protected enter(scene: Actor) {
    this.scene = scene;
    this.#isChanged = true;
  }

  /** Shoots the ball at the tile of each number, and calls `end` when it would be the next one's turn. */
  protected shootBalls(
    ball: Actor,
    board: readonly Actor[],
    numbers: readonly number[],
    land: (tile: Actor, number: number) => void,
    end: () => void,
  ) {
    const { x, y } = ball;
    for (const [index, number] of numbers.entries()) {
      const tile = board[number - 1];
      if (!tile) continue;
      const start = untilFirstBall + index * untilNextBall;
      this.timeline.after(start, () => {
        this.timeline.move(ball, { x: tile.x, y: tile.y }, flight, Out);
        this.swell(ball, 2, flight / 2, flight / 2);
      });
      this.timeline.after(start + flight, () => {
        land(tile, number);
        Object.assign(ball, { x, y });
      });
    }
    this.timeline.after(untilFirstBall + numbers.length * untilNextBall, end);
  }

  /** Grows to so many times its size, and goes back. */
  protected swell(actor: Actor, scale: number, growth: number, back: number) {
    this.timeline.move(actor, { scale }, growth, Out);
    this.timeline.after(growth, () => this.timeline.move(actor, { scale: 1 }, back, In));
  }
}
