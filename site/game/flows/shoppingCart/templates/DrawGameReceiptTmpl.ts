/*
 * Draws the receipt of a draw game purchase, or a notice when there are no entries.
 */
import { NoPlaysTmpl } from 'site/game/common/templates/NoPlaysTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import type { ReceiptEntry } from '../utils/receiptEntry';
import { ReceiptItemTmpl, ThanksTmpl } from './ReceiptItemTmpl';

export const DrawGameReceiptTmpl = (entries: readonly ReceiptEntry[]) => {
  if (!entries.length) return html`<div class="page">${NoPlaysTmpl('There is no purchase to show here.')}</div>`;
  // The first entry alone decides for the whole page. Keno adds the thanks and a link to watch the
  // draw, and turns the button for another game from gold to light, as the link is gold then.
  const isKeno = entries[0]?.game?.isKeno;
  return html`
    <div class="page">
      ${isKeno && ThanksTmpl()}
      <ul class="wager-list">${entries.map(ReceiptItemTmpl)}</ul>
      <div class="bottom-bar ${isKeno && 'bottom-bar--side-by-side'}">
        <button type="button" class="btn ${isKeno ? 'btn--light' : 'btn--gold'}" data-qb-selector="showAllGamesPopup">${common.playAnotherGame}</button>
        ${isKeno && html`<a href="#game/keno/home" class="btn btn--gold" data-qb-selector="watchDraw">${common.watchDraw}</a>`}
      </div>
    </div>`;
};
