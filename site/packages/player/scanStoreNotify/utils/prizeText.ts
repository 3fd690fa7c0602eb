/*
 * Joins the money and the free tickets won into one text, which is empty when both are zero.
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { common } from 'site/nls/i18n';

/** "$7.00", "Free Ticket", or both: "$7.00 + 2 × Free Ticket". */
export const prizeText = (cents: number, freeTickets: number) => {
  const tickets = freeTickets > 1 ? `${freeTickets} × ${common.freeTicket}` : common.freeTicket;
  return [...(cents ? [dollars(cents)] : []), ...(freeTickets ? [tickets] : [])].join(' + ');
};
