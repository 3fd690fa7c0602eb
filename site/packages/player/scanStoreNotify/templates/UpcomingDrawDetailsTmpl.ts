/*
 * Renders the page of a ticket for a draw that is still to come. The head shows what can be won
 * and the time left, the first tab the numbers with options and cost, the second the facts; a
 * subscription gets a card of its own below. The page is rendered once, and the running countdown
 * is left to whoever reads the time from the `data-qb-time` attribute.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { PlayedNumbersTmpl } from 'site/game/common/templates/PlayedNumbersTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { drawPlace } from '../utils/drawPlace';
import type { TicketDraw } from '../utils/ScanStoreNotifyManager';
import { getBoardsNumbers } from '../utils/ticketNumbers';
import { TicketFactsTmpl } from './TicketFactsTmpl';
import { TicketHeadTmpl } from './TicketHeadTmpl';
import { TicketOptionsTmpl } from './TicketOptionsTmpl';
import { TicketPanelTmpl, TicketTabsTmpl } from './TicketTabsTmpl';

/** What can be won: the jackpot, or what the game says of itself. */
const Prize = ({ ticket, draw }: TicketDraw) => {
  // May be undefined for an unknown game, hence the optional chaining below; then the jackpot is
  // the only thing that can appear.
  const game = gameconfigmanager.getGameConfiguration(ticket.get('gameClassName'));
  // A draw without an estimate gives NaN here. As NaN > 1 is false, the jackpot is left out just
  // as it is for 0 or 1.
  const jackpot = Number(draw.get('estimatedJackpot'));
  const amount = commonutils.currencyFormatted(jackpot, {
    grouping: true,
    words: mobileconfig.useTextForLargeEstimatedJackpots,
  });
  // The three parts do not exclude each other: a game with both a jackpot and a fixed top payout
  // would show both.
  return html`
    ${
      jackpot > 1 &&
      html`
        <p class="jackpot__label">${commonutils.formatDate(draw.getDrawTime(), 'ddd DD')} ${common.jackpot}:</p>
        <p class="jackpot__amount">${common.currencySymbol}${amount}</p>`
    }
    ${game?.isPickGame && html`<p class="jackpot__detail">${game.i18n.gameFrequency}</p>`}
    ${(game?.isKeno || game?.isAON) && html`<p class="jackpot__amount">${game.i18n.maxPayout} Daily</p>`}`;
};

/** The page may be opened after the draw, from a list that was shown before. */
const DrawTime = (draw: DrawInfoModel) =>
  draw.isDrawn()
    ? [commonutils.timeToNow(draw.getDrawTime())]
    : html`${common.nextDrawIn}: <span data-qb-selector="drawTimeCountdown1" data-qb-time="${Number(draw.getDrawTime())}"></span>`;

export const UpcomingDrawDetailsTmpl = ({ ticket, draw }: TicketDraw) => {
  // `price` may be missing from a stored wager, so the cost falls back to 0.
  const wager = ticket.attributes.wager as StoredWager;
  // The empty text stands for an unknown game. Further down it also hides the button that copies a
  // subscription, and `!!` makes sure that the condition yields false and not the empty text.
  const classname = ticket.get('gameClassName') ?? '';
  // Worked out once, since the first tab and the facts both name the draw and have to agree.
  const place = drawPlace({ ticket, draw });
  // The facts show `correlationId` as the ticket's number, whereas the popup for scanned tickets
  // shows `serialNumber`.
  return html`
    <div class="page game--${classname}">
      ${TicketHeadTmpl(
        ticket,
        html`
          ${Prize({ ticket, draw })}
          <p class="countdown">${icon('clock')} ${DrawTime(draw)}</p>`,
      )}
      <section class="card ticket">
        ${TicketTabsTmpl([common.myNumbers, common.ticketDetails])}
        ${TicketPanelTmpl(
          0,
          html`
            <p class="ticket__place">${common.draw} ${place}</p>
            <ul>${getBoardsNumbers(wager).map((numbers) => PlayedNumbersTmpl({ ...numbers, classname }))}</ul>
            ${TicketOptionsTmpl({ ticket, draw })}
            <p class="ticket__cost">
              ${common.ticketCost}: <b>${dollars(wager.price ?? 0)}</b>
              <span data-qb-selector="socialShareContainer"></span>
            </p>`,
        )}
        ${TicketPanelTmpl(1, TicketFactsTmpl({ ticket, number: wager.correlationId, draws: [common.draw, place] }))}
      </section>
      ${
        ticket.isSubscription() &&
        html`
          <section class="card">
            <h2 class="card__title">${common.ticketSubscriptionsOptions}</h2>
            <div class="ticket__actions">
              ${!!classname && html`<button type="button" class="btn btn--light" data-qb-selector="copySubscriptionBtn">${common.copySubscription}</button>`}
              <button type="button" class="btn btn--light" data-qb-selector="manageSubscriptionBtn">${common.manageSubscription}</button>
            </div>
          </section>`
      }
    </div>`;
};
