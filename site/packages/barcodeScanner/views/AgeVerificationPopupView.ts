/*
 * Asks the player to confirm being of age and passes the outcome on in two ways: as a flag on the
 * shared mobileapp.models and as a call of the opener's onAnswer. Leaving for the terms closes the
 * popup with neither, so an opener hears only of a yes.
 */
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { AgeVerificationPopupTmpl } from '../templates/AgeVerificationPopupTmpl';

interface AgeOptions extends PopupOptions {
  /**
   * The type admits only true, as a refusal is never reported here.
   */
  onAnswer?: (answer: true) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    ageVerification: AgeOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    ageVerification: true;
  }
}

/** Only adults take part in second chance: the player confirms it, and the app keeps it in mind until the sign-out. */
export class AgeVerificationPopupView extends BasePopupView<AgeOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'click #continueButton': this.confirm,
      'click #cancelButton': this.closePopup,
      'click #termsLink': this.openTerms,
    };
  }

  override getTemplate() {
    return AgeVerificationPopupTmpl();
  }

  /**
   * The flag is set before onAnswer runs, so the opener's code can already read it.
   */
  confirm() {
    mobileapp.models ??= {};
    mobileapp.models.ageVerified = true;
    this.options.onAnswer?.(true);
    this.close();
  }

  openTerms(event: ViewEvent) {
    event.preventDefault();
    this.close();
    // Set ahead of the redirect, so that the terms page finds its way back to the scanner's home.
    navmanager.backButtonUrl = '#barcodeScanner/home';
    navutils.redirect('#player/tandc');
  }
}
