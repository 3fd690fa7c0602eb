/*
 * Renders the page of a ticket that has won nothing in a draw: the head with a zero prize, then
 * tabs for the numbers and the facts, and a third one when second chance is open to the ticket.
 * Names and panels are tied together by their place alone, so the order of the names has to follow
 * the numbers given to the panels.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import type { TicketDraw } from '../utils/ScanStoreNotifyManager';
import { ComparedNumbersTmpl, PastTicketActionsTmpl, PastTicketFactsTmpl } from './PastDrawDetailsTmpl';
import { TicketHeadTmpl } from './TicketHeadTmpl';
import { TicketPanelTmpl, TicketTabsTmpl } from './TicketTabsTmpl';

const SecondChance = () => html`
  <div class="ticket__offer">
    <span class="empty-state__icon">${icon('refresh-cw')}</span>
    <p>${t(common.ssnSecondChanceAlert)}</p>
    <button type="button" class="btn btn--gold btn--block" data-qb-selector="playForSecondChance">${common.enterSecondChance}</button>
    <a href="#secondChance/howItWorks" class="btn btn--text" data-qb-selector="whatIsSecondChance">${common.whatIsSecondChance}</a>
  </div>`;

export const PastLostDrawDetailsTmpl = ({ ticket, draw }: TicketDraw) => {
  // Asked once and used twice, so that the third name and panel 2 appear or stay away together. A
  // name without its panel would be a tab that shows nothing.
  const offersSecondChance = ticket.isSecondChanceAvailable();
  const tabs = [common.myNumbers, common.ticketDetails, ...(offersSecondChance ? [common.secondChance] : [])];
  return html`
    <div class="page game--${ticket.get('gameClassName')}">
      ${TicketHeadTmpl(ticket, html`<p class="ticket__headline ticket__headline--lost">${common.winZero}</p>`)}
      <section class="card ticket">
        ${TicketTabsTmpl(tabs)}
        ${TicketPanelTmpl(0, html`${ComparedNumbersTmpl({ ticket, draw })}${PastTicketActionsTmpl({ ticket })}`)}
        ${TicketPanelTmpl(1, html`${PastTicketFactsTmpl({ ticket })}${PastTicketActionsTmpl({ ticket })}`)}
        ${offersSecondChance && TicketPanelTmpl(2, SecondChance())}
      </section>
    </div>`;
};
