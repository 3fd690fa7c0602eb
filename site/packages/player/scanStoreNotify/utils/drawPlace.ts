import { common } from 'site/nls/i18n';
import type { TicketDraw } from './ScanStoreNotifyManager';

/** Which of the ticket's draws it is: "1 out of 5". */
export const drawPlace = ({ ticket, draw }: TicketDraw) =>
  `${ticket.getDrawNumber(String(draw.get('id')))} ${common.outOf} ${ticket.getDrawCount()}`;
