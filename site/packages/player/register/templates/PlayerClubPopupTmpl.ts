/*
 * Builds a welcome popup around content supplied by the caller, with a yes and a no button. The
 * content must already be Markup, while the first name is a plain string; the two buttons are told
 * apart by id or selector.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';

export const PlayerClubPopupTmpl = ({ firstName, content }: { firstName: string; content: Markup }) => html`
  <div id="playerClubPopup" class="popup__dialog">
    <img class="popup__picture" src="${image('logo')}" alt="">
    <h3 class="popup__title">${common.welcome} ${firstName}</h3>
    <div class="popup__text document">${content}</div>
    <div class="popup__actions popup__actions--side-by-side">
      <button type="button" id="confirmButton" class="btn btn--primary" data-qb-selector="contentButton">YES</button>
      <button type="button" id="cancelConfirmButton" class="btn btn--light" data-qb-selector="closeButton">NO</button>
    </div>
  </div>`;
