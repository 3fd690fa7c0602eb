/*
 * Shows the winners of one draw in a popup. Its options are added to the shared PopupClasses, so
 * that the type of 'secondChanceWinners' demands a draw, which goes on to the template.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { SecondChanceAllWinnersPopupTmpl } from '../templates/SecondChanceAllWinnersPopupTmpl';

type AllWinnersOptions = PopupOptionsWith<{ draw: SecondChanceDraw }>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    secondChanceWinners: AllWinnersOptions;
  }
}

export class SecondChanceAllWinnersPopupView extends BasePopupView<AllWinnersOptions> {
  override popupType = 'plain-white';

  override getTemplate() {
    return SecondChanceAllWinnersPopupTmpl(this.options.createElTemplateParams);
  }
}
