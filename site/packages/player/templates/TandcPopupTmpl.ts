/*
 * Renders the dialog that asks the player to accept or decline the terms. The link leads to the
 * page with their text, and the two buttons are told apart by their ids, without handlers here.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const TandcPopupTmpl = () => html`
  <div id="updatePopup" class="popup__dialog">
    <h3 class="popup__title">${common.tandcPopupTitle}</h3>
    <p class="popup__text">
      ${common.tandcPopupText}<a id="termsLink" href="#player/tandc">${common.tandcPopupTextLink}</a>
    </p>
    <div class="popup__actions">
      <button type="button" id="acceptButton" class="btn btn--primary btn--block">${common.tandcPopupButton}</button>
      <button type="button" id="declineButton" class="btn btn--light btn--block">${common.tandcPopupDeclineButton}</button>
    </div>
  </div>`;
