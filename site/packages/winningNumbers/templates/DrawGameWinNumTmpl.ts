/*
 * Draws the frame of a game's past draws, with six placeholder rows inside `#winningNumbers`, the
 * element that the view hands to its list.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const DrawGameWinNumTmpl = ({ classname }: { classname: string }) => html`
  <div class="page game--${classname}">
    <h2>${common.winningNumbers}</h2>
    <ul id="winningNumbers" class="list">
      ${Array.from({ length: 6 }, () => html`<li><div class="list__row"><span class="skeleton past-draw past-draw--loading"></span></div></li>`)}
    </ul>
  </div>`;
