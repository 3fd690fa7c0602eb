/*
 * Renders the prize table passed in by the opener, and adds a close button of its own to the base
 * popup.
 */
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { type PayTable, PayTableOddsTmpl } from '../templates/PayTableOddsTmpl';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    payTableOdds: PopupOptionsWith<PayTable>;
  }
}

/** A game's prizes, and how likely each is. */
export class PayTableOddPopupView extends BasePopupView<PopupOptionsWith<PayTable>> {
  override popupType = 'plain-white';

  override events() {
    // `closePopup` is inherited; the selector has to match the button in the template.
    return { 'click [data-qb-selector="closeOdds"]': this.closePopup };
  }

  override getTemplate() {
    return PayTableOddsTmpl(this.options.createElTemplateParams);
  }
}
