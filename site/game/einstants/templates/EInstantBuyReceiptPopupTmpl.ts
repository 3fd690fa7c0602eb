/*
 * Draws the popup for a finished game, offering to play again or to close. The caller words the
 * first button; neither button submits a form, as both have the type `button`.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const EInstantBuyReceiptPopupTmpl = ({ playAgainMsg }: { playAgainMsg: string }) => html`
  <div id="eInstantsBuyReceiptPopup" class="popup__dialog">
    <h3 class="popup__title">${common.gameFinished}</h3>
    <div class="popup__actions">
      <button type="button" id="playAgain" class="btn btn--gold btn--block">${playAgainMsg}</button>
      <span class="popup__text">${common.or}</span>
      <button type="button" id="closePopup" class="btn btn--light btn--block">${common.close}</button>
    </div>
  </div>`;
