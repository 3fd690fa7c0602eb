interface Settings {
  name: string;
  /** Counted time after which the callback runs. Times in milliseconds. */
  max?: number;
  /** How often time is counted. */
  interval?: number;
  callback?: () => void;
}

interface Timer extends Required<Omit<Settings, 'callback'>> {
  callback?: () => void;
  /** Counted since the last start. */
  current: number;
  /** Counted since the last start that asked for a fresh total. */
  total: number;
  tick?: ReturnType<typeof setTimeout>;
}

/** Play time on single pages, by name. It is counted, not read from the clock, so that a pause of the phone adds none. */
class PageTimers {
  readonly #timers = new Map<string, Timer>();

  /** A timer that is there already stays as it is. */
  add({ name, max = 3_600_000, interval = 1000, callback }: Settings): this {
    if (!this.#timers.has(name)) this.#timers.set(name, { name, max, interval, callback, current: 0, total: 0 });
    return this;
  }

  remove(name: string): this {
    this.stop(name);
    this.#timers.delete(name);
    return this;
  }

  get(name: string): Readonly<Timer> | undefined {
    return this.#timers.get(name);
  }

  /** Counts from nought again. */
  start(name: string, resetTotal = false): this {
    const timer = this.#timers.get(name);
    if (!timer) return this;
    clearTimeout(timer.tick);
    timer.current = 0;
    if (resetTotal) timer.total = 0;
    this.#count(timer);
    return this;
  }

  stop(name: string): Readonly<Timer> | undefined {
    const timer = this.#timers.get(name);
    clearTimeout(timer?.tick);
    return timer;
  }

  onPause(): this {
    for (const name of this.#timers.keys()) this.stop(name);
    return this;
  }

  minutesLeft(name: string): number | undefined {
    const timer = this.#timers.get(name);
    return timer && Math.ceil(Math.max(0, timer.max - timer.current) / 60_000);
  }

  #count(timer: Timer) {
    if (timer.current >= timer.max) {
      timer.callback?.();
      return;
    }
    timer.tick = setTimeout(() => this.#count(timer), timer.interval);
    timer.current += timer.interval;
    timer.total += timer.interval;
  }
}

export const PageSessionTimer = new PageTimers();
