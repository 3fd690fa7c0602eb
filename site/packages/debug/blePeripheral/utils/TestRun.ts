/** A test that goes on until its own end, or until the tester ends it, or leaves its page. */
export class TestRun {
  #end?: AbortController;

  /** Until nothing of it is left on the air. */
  get isOn() {
    return this.#end !== undefined;
  }

  /** Resolves at its end. Rejects when it fails by itself. */
  async start(test: (signal: AbortSignal) => Promise<void>) {
    const end = new AbortController();
    this.#end = end;
    try {
      await test(end.signal);
    } catch (error) {
      if (!end.signal.aborted) throw error;
    } finally {
      this.#end = undefined;
    }
  }

  stop() {
    this.#end?.abort();
  }
}
