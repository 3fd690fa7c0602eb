import { UserError } from 'site/js/utils/messages/UserError';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { SecondChanceSubmitPopupTmpl } from '../templates/SecondChanceSubmitPopupTmpl';
import { showResults, submitScannedTicket } from '../utils/submitTickets';

interface SubmitTicketOptions extends PopupOptions {
  /** Runs each time that a ticket was sent in and its result is shown. */
  onShowResultsCallback?: () => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    submitTicket: SubmitTicketOptions;
  }
}

/** Where a player enters a losing ticket into second chance. */
export class SecondChanceSubmitPopupView extends BasePopupView<SubmitTicketOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'click [data-element="scanMyTicket"]': this.scanMyTicket,
      'click [data-element="manualEntry"]': this.navigateToManualEntry,
    };
  }

  override getTemplate() {
    return SecondChanceSubmitPopupTmpl();
  }

  /** "Submit another ticket" comes back here when the popup has given its place to the results. */
  async scanMyTicket() {
    const button = this.$('[data-element="scanMyTicket"]');
    this.clearNotifications();
    this.disableButton(button);
    try {
      showResults(await submitScannedTicket(), () => this.scanMyTicket());
      this.options.onShowResultsCallback?.();
    } catch (error) {
      if (this.isOpen) this.addNotification(UserError.textOf(error), 'E');
      else this.showError(error);
    } finally {
      this.enableButton(button);
    }
  }

  navigateToManualEntry() {
    this.close();
    this.redirect('#secondChance/manualEntry');
  }
}
