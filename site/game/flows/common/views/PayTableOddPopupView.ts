import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { type OddsTable, PayTableOddsTmpl } from '../templates/PayTableOddsTmpl';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    payTableOdds: PopupOptionsWith<OddsTable>;
  }
}

/** A game's prizes, and how likely each is. */
export class PayTableOddPopupView extends BasePopupView<PopupOptionsWith<OddsTable>> {
  override popupType = 'plain-white';

  override events() {
    return { 'click [data-qb-selector="closeOdds"]': this.closePopup };
  }

  override getTemplate() {
    return PayTableOddsTmpl(this.options.createElTemplateParams);
  }
}
