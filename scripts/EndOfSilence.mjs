/** Longer than any test takes. */
const longest = 10 * 60_000;

/** Ends a run in which a test's page no longer answers: the runner itself would wait for it for ever. */
export default class EndOfSilence {
  #vitest;
  #timer;

  onInit(vitest) {
    this.#vitest = vitest;
  }

  onTestRunStart() {
    this.#listen();
  }

  onTestCaseResult() {
    this.#listen();
  }

  onTestModuleEnd() {
    this.#listen();
  }

  onTestRunEnd() {
    clearTimeout(this.#timer);
  }

  #listen() {
    clearTimeout(this.#timer);
    this.#timer = setTimeout(() => this.#end(), longest);
  }

  #end() {
    // "queued" has begun too, but its tests are not known yet.
    const isUnfinished = (file) => ['queued', 'pending'].includes(file.state());
    const unfinished = this.#vitest.state.getTestModules().filter(isUnfinished);
    const names = unfinished.map(({ relativeModuleId }) => relativeModuleId);
    console.error(`\nNo test has ended for ${longest / 60_000} minutes. Under way: ${names.join(', ') || 'no file'}`);
    process.exitCode = 1;
    return this.#vitest.exit(true);
  }
}
