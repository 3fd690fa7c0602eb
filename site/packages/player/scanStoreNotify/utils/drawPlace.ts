import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { common } from 'site/nls/i18n';
import type { TicketDraw } from './ScanStoreNotifyManager';

/** Which of the ticket's draws it is: "1 out of 5". */
export const drawPlace = ({ ticket, draw }: TicketDraw) => {
  const { duration } = ticket.attributes.wager as StoredWager;
  const number = ticket.getDrawNumber(String(draw.get('id')));
  return duration ? `${number} ${common.outOf} ${duration}` : number;
};
