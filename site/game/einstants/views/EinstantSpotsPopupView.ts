/*
 * Asks in a popup with how many numbers to play, hands the answer to `onAnswer` and closes; the
 * declarations add its options and its answer to the shared types under `einstantSpots`.
 */
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { EinstantGameAdditionalInfoPopupTmpl } from '../templates/EinstantGameAdditionalInfoPopupTmpl';

interface SpotsOptions extends PopupOptions {
  onAnswer?: (spots: number) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    einstantSpots: SpotsOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    einstantSpots: number;
  }
}

const usualSpots = 10;

/** With how many numbers an instant game in the manner of keno is played. */
export class EinstantSpotsPopupView extends BasePopupView<SpotsOptions> {
  override popupType = 'centered';

  override getTemplate() {
    return EinstantGameAdditionalInfoPopupTmpl();
  }

  override open() {
    super.open();
    this.formSubmit('form', () => {
      // With nothing checked `val()` gives undefined and 10 is handed on; a checked '7' arrives as
      // the number 7.
      this.options.onAnswer?.(Number(this.$('[name="spots"]:checked').val() ?? usualSpots));
      this.close();
    });
  }
}
