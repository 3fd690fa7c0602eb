import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { freeTicket, matchKey, prizesOf } from 'site/game/common/utils/prizesOf';
import type { TicketDraw } from './ScanStoreNotifyManager';
import { getPlayerNumbers } from './ticketNumbers';

/** A kept ticket names amounts only: what else a play has won shows in its hits. */
export const hasWonFreeTicket = ({ ticket, draw }: TicketDraw) => {
  if (!ticket.isEvaluated(draw) || ticket.isWinner(draw)) return false;
  if (!prizesOf(draw).regular.some(({ match }) => matchKey(match) === freeTicket.key)) return false;
  return getPlayerNumbers(draw, ticket.attributes.wager as StoredWager).some(({ primarySelections }) => {
    const hits = primarySelections.filter(({ isWinNumber }) => isWinNumber).length;
    return `${hits}/${primarySelections.length}` === freeTicket.match;
  });
};
