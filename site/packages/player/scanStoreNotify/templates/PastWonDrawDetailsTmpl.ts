/*
 * Renders the page of a ticket that has won in a draw, be it money or free tickets. The numbers
 * and the prize share the first tab and the facts fill the second, while the actions stand below
 * the card, outside both panels, and so stay in view whichever tab is chosen.
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { freeTicketsWon } from '../utils/freeTicketsWon';
import { prizeText } from '../utils/prizeText';
import type { TicketDraw } from '../utils/ScanStoreNotifyManager';
import { ComparedNumbersTmpl, PastTicketActionsTmpl, PastTicketFactsTmpl } from './PastDrawDetailsTmpl';
import { TicketHeadTmpl } from './TicketHeadTmpl';
import { TicketPanelTmpl, TicketTabsTmpl } from './TicketTabsTmpl';

/** Only an amount can be shared. */
const Prize = ({ ticket, draw }: TicketDraw) => {
  const amount = ticket.getPrize(draw);
  const freeTickets = freeTicketsWon({ ticket, draw });
  // Amount 0 with 2 free tickets takes the first branch, which has no container for sharing. An
  // amount with 2 free tickets takes the second, where the text is made from both. With neither,
  // an empty text falls back to `dollars(0)`.
  return freeTickets && !amount
    ? html`${common.prize}: <b class="ticket__prize">${prizeText(0, freeTickets)}</b>`
    : html`
      ${common.totalPrizeAmountWon}: <b class="ticket__prize">${prizeText(amount, freeTickets) || dollars(0)}</b>
      <span data-qb-selector="socialShareContainer"></span>`;
};

export const PastWonDrawDetailsTmpl = ({ ticket, draw }: TicketDraw) => html`
  <div class="page game--${ticket.get('gameClassName')}">
    ${TicketHeadTmpl(ticket, html`<p class="ticket__headline">${icon('star')} ${common.winningTicket}! ${icon('star')}</p>`)}
    <section class="card ticket">
      ${TicketTabsTmpl([common.myNumbers, common.ticketDetails])}
      ${TicketPanelTmpl(
        0,
        html`
          ${ComparedNumbersTmpl({ ticket, draw })}
          <p class="ticket__cost">${Prize({ ticket, draw })}</p>
          <p class="ticket__note">${icon('info')} <span>${t(common.ssnKeepPaperTicketsAlert)}</span></p>`,
      )}
      ${TicketPanelTmpl(1, PastTicketFactsTmpl({ ticket }))}
    </section>
    ${PastTicketActionsTmpl({ ticket })}
  </div>`;
