/*
 * Draws the strip of the player's coming draws, a link for each ticket or a single tile that says
 * there are none. The countdown is written without a text, with just the draw's time in
 * `data-qb-time`; the rest is left to the countdowns that `myTicketsWidget` starts after drawing.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import { StripWidgetTmpl } from '../../templates/StripWidgetTmpl';
import 'site/skin/upcoming-ticket.css';

/** A draw that a stored ticket takes part in. */
export interface UpcomingTicket {
  wager: { id?: string; gameName?: string | null; gameClassName?: string };
  /** `drawTime` by the phone's clock. */
  draw: { id?: string; drawTime: number | 'N/A' };
}

/**
 * The draw's id comes before the ticket's in the route: draw 12 and wager 34 give
 * `#myTickets/upcoming/12/34`. Without a class name `gameImage` is asked for an empty name and not
 * for `undefined`.
 */
const Ticket = ({ wager, draw }: UpcomingTicket) => html`
  <a class="upcoming-ticket" href="#myTickets/upcoming/${draw.id}/${wager.id}" data-qb="carousel-widget-item">
    <span class="sr-only">${common.ariaLabel.myTicket} ${wager.gameName}</span>
    <img class="upcoming-ticket__logo" src="${gameImage(wager.gameClassName ?? '')}" alt="">
    <span class="upcoming-ticket__label">${common.drawsIn}:</span>
    <b class="upcoming-ticket__time" data-qb-selector="drawTimeCountdown" data-qb-time="${draw.drawTime}"></b>
  </a>`;

/**
 * It carries the same `data-qb` as a ticket, so `carouselTagline` finds a first tile here as well.
 */
const NoTickets = () => html`
  <p class="upcoming-ticket" data-qb="carousel-widget-item">
    ${icon('tickets')}
    <b>${common.ssnWidgetNoTickets}</b>
    <span class="upcoming-ticket__label">${common.ssnWidgetBuyScan}</span>
  </p>`;

export const myTicketsWidgetTmpl = ({ tickets }: { tickets: readonly UpcomingTicket[] }) =>
  StripWidgetTmpl({
    id: 'myTicketsCarousel',
    title: common.myTickets,
    tagline: common.yourUpcomingDraws,
    link: { route: '#myTickets', text: common.seeAll },
    tiles: tickets.length ? tickets.map(Ticket) : [NoTickets()],
  });
