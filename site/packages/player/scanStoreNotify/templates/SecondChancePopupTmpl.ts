/*
 * Renders the question put to a player who is about to delete a ticket that could still enter
 * second chance: play for it, or delete the ticket all the same. The markup decides nothing; the
 * selectors tell the two buttons apart.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const SecondChancePopupTmpl = () => html`
  <div id="myTicketsSecondChancePopup" class="popup__dialog">
    <span class="popup__icon">${icon('refresh-cw')}</span>
    <p class="popup__text">${common.ssnRemoveWagerAvailableForSecondChance}</p>
    <div class="popup__actions">
      <button type="button" class="btn btn--primary btn--block" data-qb-selector="playForSecondChance">${common.playForSecondChance}</button>
      <button type="button" class="btn btn--light btn--block" data-qb-selector="deleteTicket">${common.deleteMyTicket}</button>
    </div>
  </div>`;
