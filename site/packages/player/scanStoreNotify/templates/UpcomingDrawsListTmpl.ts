/*
 * Renders the list of draws still to come. The shared day list calls back for every entry, and the
 * row shows the time of the draw, the number of plays, the price, the time of day and the chosen
 * options. All rows lead to the same kind of page, so the route is fixed.
 */
import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type IconName, icon } from 'site/skin/icons';
import type { DrawDay, TicketDraw } from '../utils/ScanStoreNotifyManager';
import { TicketDaysTmpl, TicketRowTmpl } from './TicketDaysTmpl';
import { TicketOptionsTmpl } from './TicketOptionsTmpl';

/**
 * `name` is compared with the lower-case name of a draw, so it has to be written in lower case.
 */
const times: { name: string; sign: IconName; text: string }[] = [
  { name: 'morning', sign: 'sun', text: common.drawTypeMorning },
  { name: 'midday', sign: 'sun', text: common.drawTypeMidday },
  { name: 'evening', sign: 'moon', text: common.drawTypeEvening },
  { name: 'night', sign: 'moon', text: common.nightDraw },
];

const UpcomingTicket = ({ ticket, draw }: TicketDraw) => {
  const { boards, price } = ticket.attributes.wager as StoredWager;
  // `EVENING` becomes `evening` and gets the moon. A draw without a name, or with one that is not
  // in the table, gets no pill.
  const time = times.find(({ name }) => name === draw.get('name')?.toLowerCase());
  return TicketRowTmpl({
    ticket,
    draw,
    route: 'upcoming',
    content: html`
      <span class="my-tickets__time">${icon('clock')} ${common.drawsIn}: <b data-qb-time="${Number(draw.getDrawTime())}"></b></span>
      <span class="list__detail">${common.plays}: ${boards.length}, <span class="my-tickets__price">${common.ticketPrice}: ${dollars(price ?? 0)}</span></span>
      ${time && html`<span class="pill">${icon(time.sign)} ${time.text}</span>`}
      ${TicketOptionsTmpl({ ticket, draw })}`,
  });
};

export const UpcomingDrawsListTmpl = (days: readonly DrawDay[]) =>
  TicketDaysTmpl(days, UpcomingTicket, common.noUpcomingDraw);
