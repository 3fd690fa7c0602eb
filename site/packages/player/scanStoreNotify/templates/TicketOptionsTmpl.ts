/*
 * Renders the bet type, Reve Radaz and the multiplier of a ticket as pills, in that order.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import type { TicketDraw } from '../utils/ScanStoreNotifyManager';

/** What was chosen beside the numbers. */
export const TicketOptionsTmpl = ({ ticket, draw }: TicketDraw) => {
  // An option that was not chosen is false or undefined here, and the filter keeps texts only. If
  // none is left the template gives false, not an empty wrapper.
  const options = [
    ticket.getBetType(draw),
    ticket.hasReveRadaz() && common.reveRadaz,
    ticket.hasMultiplier() && ticket.getMultiplierName(),
  ].filter((option) => typeof option === 'string');
  return (
    options.length > 0 &&
    html`<span class="ticket__options">${options.map((option) => html`<span class="pill pill--brand">${option}</span>`)}</span>`
  );
};
