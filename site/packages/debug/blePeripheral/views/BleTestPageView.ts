import type { TestRecord } from 'site/game/common/utils/protocol/purchaseLog';
import { DebugManager } from 'site/js/debugManager/DebugManager';
import { setHtml, updateHtml } from 'site/js/utils/common/dom';
import { reveal } from 'site/js/utils/common/motion';
import { loader } from 'site/js/utils/loader/Loader';
import { shareTestLog } from '../../utils/shareLogs';
import { DebugPageView } from '../../views/DebugPageView';
import { LogTailTmpl, TestSummaryTmpl } from '../templates/BleTestTmpl';
import { logFileOf } from '../utils/logFileOf';
import { type SummaryKind, summaryOf } from '../utils/testSummary';

const logError = ({ type, message }: ErrorEvent) => console.error(`${type}: ${message}`);

/** Starts and stops a test, shows its log while it runs, and what came of it. */
export abstract class BleTestPageView extends DebugPageView {
  #refresher = 0;

  abstract get records(): TestRecord[];
  abstract get summaryKind(): SummaryKind;
  abstract get isRunning(): boolean;
  abstract onStartTest(): void;
  abstract onStopTest(): void;

  override events() {
    return {
      'click [data-qb-selector="btnStart"]': this.onStartTest,
      'click [data-qb-selector="btnStop"]': this.onStopTest,
      'click [data-qb-selector="btnCancel"]': this.onCancel,
      'click [data-qb-selector="btnGenerateConsole"]': this.onShareLogs,
      'click [data-qb-selector="clearLogs"]': this.onClearLogs,
      'click [data-qb-selector="getStats"]': this.onGenerateStats,
    };
  }

  override render() {
    super.render();
    window.addEventListener('error', logError);
    this.showState();
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    window.removeEventListener('error', logError);
    clearInterval(this.#refresher);
  }

  /** While a test runs nothing can be entered, and the log is followed. */
  showState() {
    this.$('input, [data-qb-selector="btnStart"]').prop('disabled', this.isRunning);
    this.$('[data-qb-selector="btnStop"]').prop('disabled', !this.isRunning);
    clearInterval(this.#refresher);
    if (this.isRunning) this.#refresher = window.setInterval(() => this.#showLog(), 1000);
    this.#showLog();
  }

  onCancel() {
    this.onStopTest();
    this.back();
  }

  onGenerateStats() {
    const summary = this.$('[data-qb-selector="summary"]');
    setHtml(summary, TestSummaryTmpl(this.#summary));
    reveal(summary);
  }

  onClearLogs() {
    this.records.length = 0;
    DebugManager.clear();
    this.#showLog();
    this.$('[data-qb-selector="summary"]').empty();
  }

  async onShareLogs() {
    if (!DebugManager.groups) {
      loader('show', 'No Logs found !!!');
      setTimeout(loader, 2000, 'hide');
      return;
    }
    loader('show', 'Preparing logs');
    try {
      const text = logFileOf(this.records, String(TestSummaryTmpl(this.#summary)));
      await shareTestLog(`blePeripheral_log_${Date.now()}.log`, text);
    } catch (error) {
      this.showError(error);
    } finally {
      loader('hide');
    }
  }

  get #summary() {
    return summaryOf(this.summaryKind, this.records);
  }

  #showLog() {
    const messages = DebugManager.messagesOf('ble');
    const log = this.$('[data-qb-selector="log"]');
    updateHtml(log, LogTailTmpl(messages));
    log.parent().prop('hidden', !messages.length);
  }
}
