import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { type OddsTable, PayTableOddsTmpl } from '../templates/PayTableOddsTmpl';

export interface PayTableOptions extends PopupOptions<{ content: OddsTable }> {}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    payTableOdds: PayTableOptions;
  }
}

/** A game's prizes, and how likely each is. */
export class PayTableOddPopupView extends BasePopupView<PayTableOptions> {
  override popupType = 'plain-white has-nested-scroll';

  override events() {
    return { 'click [data-qb-selector="closeOdds"]': this.closePopup };
  }

  override getTemplate() {
    return PayTableOddsTmpl(this.options.createElTemplateParams?.content ?? { body: '' });
  }
}
