import { setHtml } from 'site/js/utils/common/dom';
import { TestRun } from 'site/packages/debug/blePeripheral/utils/TestRun';
import { shareTestLog } from 'site/packages/debug/utils/shareLogs';
import { DebugPageView } from 'site/packages/debug/views/DebugPageView';
import { BleTestingLogTmpl } from '../templates/BleTestingLogTmpl';
import { BleTestingTmpl } from '../templates/BleTestingTmpl';
import { type Cycle, type CyclePlan, testCycles } from '../utils/testCycles';

/** Searches for a terminal, hands it a cart and leaves it, again and again, and tells how long each step takes. */
export class BleCentralTestView extends DebugPageView {
  readonly #run = new TestRun();
  readonly #cycles: Cycle[] = [];
  #plan: CyclePlan = { sleepTime: 20_000, iterationsLimit: 40, useRoundRobin: false };

  override events() {
    return {
      'click [data-qb-selector="simulate"]': this.simulatehandler,
      'click [data-qb-selector="clearLogger"]': this.clearLogger,
      'click [data-qb-selector="writeLogFile"]': this.shareLogs,
    };
  }

  override getTemplate() {
    return BleTestingTmpl(this.#plan);
  }

  override render() {
    super.render();
    this.#showState();
    this.#showCycles();
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#run.stop();
  }

  simulatehandler() {
    if (this.#run.isOn) this.#run.stop();
    else void this.simulate();
  }

  async simulate() {
    this.#plan = this.#readPlan();
    const test = this.#run.start((signal) => testCycles(this.#plan, this.#cycles, () => this.#showCycles(), signal));
    this.#showState();
    try {
      await test;
    } catch (error) {
      this.showError(error);
    }
    this.#showState();
  }

  clearLogger() {
    this.#cycles.length = 0;
    this.#showCycles();
  }

  async shareLogs() {
    try {
      await shareTestLog(`bleCentral_log_${Date.now()}.html`, String(BleTestingLogTmpl(this.#cycles)));
    } catch (error) {
      this.showError(error);
    }
  }

  #readPlan(): CyclePlan {
    const entry = (name: keyof CyclePlan) => this.$(`[name="${name}"]`);
    return {
      sleepTime: Number(entry('sleepTime').val()),
      iterationsLimit: Number(entry('iterationsLimit').val()),
      useRoundRobin: entry('useRoundRobin').is(':checked'),
    };
  }

  #showState() {
    const { isOn } = this.#run;
    this.$('input').prop('disabled', isOn);
    this.$('[data-qb-selector="simulate"]')
      .text(isOn ? 'Stop Test' : 'Start Test')
      .toggleClass('btn--primary', !isOn)
      .toggleClass('btn--light', isOn);
  }

  #showCycles() {
    const log = this.$('[data-qb-selector="logger"]');
    setHtml(log, BleTestingLogTmpl(this.#cycles));
    log.prop('hidden', !this.#cycles.length).scrollTop(log.prop('scrollHeight'));
  }
}
