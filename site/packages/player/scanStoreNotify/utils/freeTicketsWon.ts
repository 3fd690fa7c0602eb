import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { freeTicket, matchKey, prizesOf } from 'site/game/common/utils/prizesOf';
import type { TicketDraw } from './ScanStoreNotifyManager';
import { getPlayerNumbers } from './ticketNumbers';

/** How many plays have won one. A kept ticket names amounts only: what else a play has won shows in its hits. */
export const freeTicketsWon = ({ ticket, draw }: TicketDraw) => {
  if (!ticket.isEvaluated(draw)) return 0;
  if (!prizesOf(draw).regular.some(({ match }) => matchKey(match) === freeTicket.key)) return 0;
  return getPlayerNumbers(draw, ticket.attributes.wager as StoredWager).filter(({ primarySelections }) => {
    const hits = primarySelections.filter(({ isWinNumber }) => isWinNumber).length;
    return `${hits}/${primarySelections.length}` === freeTicket.match;
  }).length;
};
