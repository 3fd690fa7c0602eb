import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import type { Markup } from 'site/js/utils/common/html';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { TabWaitingTmpl } from '../templates/TabWaitingTmpl';

/** A tab of the limits page. It reads its record at each visit, and is gone once another tab is chosen. */
export abstract class LimitsTab extends BaseSubView {
  override events(): Record<string, (event: ViewEvent) => unknown> {
    return { 'click [data-qb-selector="tryAgain"]': this.show };
  }

  /** Reads what the tab shows. */
  abstract read(): Promise<Markup>;
  /** Brings the markup to life. */
  abstract start(): void;

  async show() {
    this.renderTemplate(TabWaitingTmpl());
    try {
      const markup = await this.read();
      if (!this.el.isConnected) return;
      this.renderTemplate(markup);
      this.start();
    } catch (error) {
      this.renderTemplate(FailedTmpl(UserError.textOf(error)));
    }
  }
}
