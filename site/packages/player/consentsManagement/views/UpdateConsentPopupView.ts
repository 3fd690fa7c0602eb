import type { ConsentModel } from 'site/externalServices/qb/js/models/ConsentModel';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { UpdateConsentPopupTmpl } from '../templates/UpdateConsentPopupTmpl';

interface UpdateConsentOptions extends PopupOptions {
  /** With the player's answer. */
  consent: ConsentModel;
  onAnswer?: (answer: true) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    updateConsent: UpdateConsentOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    updateConsent: true;
  }
}

/** Shows the new wording of a consent that the player has given to an older one. */
export class UpdateConsentPopupView extends BasePopupView<UpdateConsentOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click [data-qb="updateConsent"]': this.accept };
  }

  override getTemplate() {
    return UpdateConsentPopupTmpl(this.options.consent);
  }

  accept() {
    this.options.onAnswer?.(true);
    this.close();
  }
}
