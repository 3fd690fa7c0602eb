import type { SubmissionsCollection } from 'site/externalServices/qb/js/models/SubmissionsCollection';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { SecondChanceSubmitResultsPopupTmpl } from '../templates/SecondChanceSubmitResultsPopupTmpl';

/** The popup has closed when its buttons call back; a button without a callback is left out. */
interface SubmissionResultsOptions extends PopupOptionsWith<{ tickets: SubmissionsCollection }> {
  onShowMoreInfo?: () => void;
  onSubmitAnotherTicket?: () => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    submissionResults: SubmissionResultsOptions;
  }
}

/** Tells of each ticket code whether it takes part in second chance. */
export class SecondChanceSubmitResultsPopupView extends BasePopupView<SubmissionResultsOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'click [data-element="moreInfo"]': this.showMoreInfo,
      'click [data-element="submitAnotherTicketButton"]': this.submitAnotherTicket,
    };
  }

  override getTemplate() {
    const { createElTemplateParams, onShowMoreInfo, onSubmitAnotherTicket } = this.options;
    return SecondChanceSubmitResultsPopupTmpl({
      tickets: createElTemplateParams.tickets,
      showsMoreInfo: onShowMoreInfo !== undefined,
      showsSubmitAnother: onSubmitAnotherTicket !== undefined,
    });
  }

  showMoreInfo() {
    this.close();
    this.options.onShowMoreInfo?.();
  }

  submitAnotherTicket() {
    this.close();
    this.options.onSubmitAnotherTicket?.();
  }
}
