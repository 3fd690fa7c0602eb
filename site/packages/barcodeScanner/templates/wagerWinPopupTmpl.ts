/*
 * Builds the popup that shows a ticket's result. `isWin` sets the style, the icon and the extra
 * line for winners, while `show2CD` decides which buttons appear; neither depends on the other.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/ticket-result.css';

interface TicketResult {
  text: Markup;
  isWin: boolean;
  /**
   * Adds the second chance button. The closing button keeps the id `confirmButton` either way, so
   * one handler can serve both layouts.
   */
  show2CD: boolean;
}

export const wagerWinPopupTmpl = ({ text, isWin, show2CD }: TicketResult) => html`
  <div id="wagerWinPopup" class="popup__dialog ticket-result ${isWin && 'ticket-result--win'}">
    <span class="popup__icon">${icon(isWin ? 'trophy' : 'ticket')}</span>
    <h2 class="ticket-result__title">${common.winnerTitle}</h2>
    <div class="ticket-result__text">${text}</div>
    ${isWin && html`<p class="popup__text">All tickets are eligible for Prizolan entry.</p>`}
    <div class="popup__actions">
      ${
        show2CD
          ? html`
              <button type="button" id="secondChanceButton" class="btn btn--primary btn--block">${common.submitForASecondChance}</button>
              <button type="button" id="confirmButton" class="btn btn--text btn--block">${common.scannerCloseAreYouWinnerPopupWithSecondChance}</button>`
          : html`<button type="button" id="confirmButton" class="btn btn--primary btn--block">${common.close}</button>`
      }
    </div>
  </div>`;
