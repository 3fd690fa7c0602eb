import { native } from 'site/js/native/native';

type BrightnessFailure = 'noPlugin' | 'notRead' | 'notSet' | 'noLevel' | 'notSaved';

const isLevel = (level: unknown): level is number => typeof level === 'number' && Number.isFinite(level);
const failure = (code: BrightnessFailure) => new Error(code);

/** Turns the screen up while a terminal reads it. A rejection says why in its message; the player need not know. */
class Brightness {
  #saved: number | undefined;
  /** The screen is still as bright as `setMaxBrightness` made it. */
  #isRaised = false;
  #last: Promise<unknown> = Promise.resolve();

  getBrightness() {
    return new Promise<number>((resolve, reject) => {
      if (!native.brightness) throw failure('noPlugin');
      native.brightness.getBrightness(resolve, () => reject(failure('notRead')));
    });
  }

  setBrightness(level: number) {
    return new Promise<number>((resolve, reject) => {
      if (!native.brightness) throw failure('noPlugin');
      if (!isLevel(level)) throw failure('noLevel');
      native.brightness.setBrightness(
        level,
        () => resolve(level),
        () => reject(failure('notSet')),
      );
    });
  }

  async saveDeviceBrightness() {
    const level = await this.getBrightness();
    if (!isLevel(level)) throw failure('noLevel');
    this.#saved = level;
    return level;
  }

  async getDeviceBrightness() {
    if (this.#saved === undefined) throw failure('notSaved');
    return this.#saved;
  }

  /** The level to go back to is the one before the first of several calls. */
  setMaxBrightness() {
    return this.#inTurn(async () => {
      if (!this.#isRaised) {
        // What cannot be read now is not set back to an older level later.
        this.#saved = undefined;
        await this.saveDeviceBrightness();
      }
      this.#isRaised = true;
      return this.setBrightness(1);
    });
  }

  setDeviceBrigthness() {
    return this.#inTurn(async () => {
      const level = await this.setBrightness(await this.getDeviceBrightness());
      this.#isRaised = false;
      return level;
    });
  }

  /** One popup may open while the phone still answers the closing of another. */
  #inTurn<T>(work: () => Promise<T>) {
    const done = this.#last.then(work, work);
    this.#last = done;
    return done;
  }
}

export const BrightnessPlugin = new Brightness();
