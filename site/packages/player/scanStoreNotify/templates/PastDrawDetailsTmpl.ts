/*
 * Draws the parts of a ticket's page for a past draw: the winning numbers with the player's below
 * them, the facts of the ticket, and buttons for using its numbers again. Which numbers are hits
 * is worked out in ticketNumbers; here they are only marked. All three templates take the ticket,
 * and the comparison its draw as well.
 */
import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { PlayedNumbersTmpl } from 'site/game/common/templates/PlayedNumbersTmpl';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { drawPlace } from '../utils/drawPlace';
import type { TicketDraw } from '../utils/ScanStoreNotifyManager';
import { getPlayerNumbers, getWinningNumbers, type PlayedNumber } from '../utils/ticketNumbers';
import { TicketFactsTmpl } from './TicketFactsTmpl';

/**
 * A hit is wrapped in a mark element and another number stays plain: of 7 as a hit and 12 as a
 * miss, only 7 is marked.
 */
const faces = (numbers: readonly PlayedNumber[]) =>
  numbers.map(({ value, isWinNumber }) => (isWinNumber ? html`<mark>${value}</mark>` : value));

/** The numbers that were drawn, and below them the player's with their hits. */
export const ComparedNumbersTmpl = ({ ticket, draw }: TicketDraw) => {
  // The cast checks nothing, so these templates must be given tickets that have a wager.
  const wager = ticket.attributes.wager as StoredWager;
  // The class name can be missing, as the actions below allow for; the numbers are drawn even
  // then.
  const classname = ticket.get('gameClassName') ?? '';
  const drawn = getWinningNumbers(draw);
  const date = commonutils.formatDate(draw.getDrawTime(), 'ddd, DD MMM');
  // Without a date the heading is the shorter one. A draw with no primary numbers yet shows that
  // its results are pending, though the player's numbers still follow. The row class turns on the
  // count: 10 primary numbers get balls--sm, 11 get balls--ten.
  return html`
    <h2 class="ticket__subtitle">${date ? html`${common.winningNumbersOf} <b>${date}</b>` : html`${common.winningNumbers}`}</h2>
    <p class="ticket__place">${common.draw} ${drawPlace({ ticket, draw })}</p>
    <div class="draw-results">
      ${
        drawn.primary.length
          ? BallRowTmpl({ ...drawn, classname, rowClass: drawn.primary.length > 10 ? 'balls--ten' : 'balls--sm' })
          : html`<p>${common.resultsPending}</p>`
      }
      <p>${ticket.getMultiplierName()}: <b>${ticket.hasMultiplier() ? common.yes : common.no}</b></p>
    </div>
    <h2 class="ticket__subtitle">${common.myNumbers}</h2>
    <ul class="ticket__boards">
      ${getPlayerNumbers(draw, wager).map(({ primarySelections, secondarySelections, quickPick }) =>
        PlayedNumbersTmpl({
          primary: faces(primarySelections),
          secondary: faces(secondarySelections),
          classname,
          isQuickPick: quickPick,
        }),
      )}
    </ul>`;
};

export const PastTicketFactsTmpl = ({ ticket }: Pick<TicketDraw, 'ticket'>) => {
  // Read straight from the wager, so a ticket without one would throw here.
  const { correlationId } = ticket.attributes.wager as StoredWager;
  return TicketFactsTmpl({ ticket, number: correlationId, draws: [common.numberOfDraws, ticket.getDrawCount()] });
};

/** What can be done with the same numbers; nothing where the game is not on sale here. */
export const PastTicketActionsTmpl = ({ ticket }: Pick<TicketDraw, 'ticket'>) =>
  ticket.get('gameClassName') !== undefined &&
  html`
    <div class="ticket__actions">
      <button type="button" class="btn btn--light" data-qb-selector="addToCart">${common.addToCart}</button>
      <button type="button" class="btn btn--light" data-qb-selector="showPlayslip">${icon('qr-code')} ${common.Playslip}</button>
      <button type="button" class="btn btn--gold" data-qb-selector="reBuyNow">${common.reBuyNow}</button>
    </div>`;
