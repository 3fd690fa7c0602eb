import { Tween } from '@tweenjs/tween.js';

interface Cue {
  time: number;
  run(): void;
}

type Easing = (portion: number) => number;

/** Overshoots, the more the greater the amount, and comes back. */
export const backOut =
  (amount: number): Easing =>
  (portion) => {
    const left = portion - 1;
    return left * left * ((amount + 1) * left + amount) + 1;
  };

/** What happens on a stage, and when. Time is in milliseconds, and passes only when `advance` is called. */
export class Timeline {
  #now = 0;
  #cues: Cue[] = [];
  #movements: Tween[] = [];

  /** Runs something so long from now. */
  after(wait: number, run: () => void) {
    this.#cues.push({ time: this.#now + wait, run });
    this.#cues.sort((one, other) => one.time - other.time);
  }

  /** Brings numbers of the target to these values, from now on. */
  move<T extends object>(target: T, values: Partial<T>, duration: number, easing?: Easing) {
    this.#movements.push(new Tween(target).to(values, duration).easing(easing).start(this.#now));
  }

  /** Nothing that was planned happens any more; what moves stays where it is. */
  clear() {
    this.#cues = [];
    this.#movements = [];
  }

  /**
   * Goes on to that time. Each cue runs at its own time, however late this is called, so that nothing drifts.
   * Says whether anything happened.
   */
  advance(time: number): boolean {
    let isChanged = this.#movements.length > 0;
    for (let cue = this.#cues[0]; cue && cue.time <= time; cue = this.#cues[0]) {
      this.#cues.shift();
      this.#moveOn(cue.time);
      cue.run();
      isChanged = true;
    }
    this.#moveOn(time);
    return isChanged;
  }

  #moveOn(time: number) {
    this.#now = time;
    this.#movements = this.#movements.filter((movement) => movement.update(time));
  }
}
