/** The page switch under way; popups wait for its end. */
class TransitionManager {
  #ended: Promise<void> | undefined;
  #end: (() => void) | undefined;

  /** A switch that starts before the last has ended goes on for those who wait already. */
  startPageTransition() {
    if (this.#ended) return;
    this.#ended = new Promise((resolve) => {
      this.#end = resolve;
    });
  }

  endPageTransition() {
    this.#end?.();
    this.#ended = undefined;
    this.#end = undefined;
  }

  /** Nothing when no page switch is under way. */
  waitForPageTransition() {
    return this.#ended;
  }
}

export const transitionmanager = new TransitionManager();
