/*
 * Renders tickets under the days of their draws, for the lists of upcoming and of past draws
 * alike. The caller hands over the days, a function that makes a row from an entry, and the text
 * for an empty list; that function in turn calls `TicketRowTmpl` with its own content and route.
 */
import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import { gameNameOf } from '../utils/gameNameOf';
import type { DrawDay, TicketDraw } from '../utils/ScanStoreNotifyManager';
import 'site/skin/my-tickets.css';

interface TicketRow extends TicketDraw {
  /** The page of the ticket; a row without one cannot be tapped. */
  route?: string;
  /**
   * Stands below the name of the game, inside the tappable part if there is a route.
   */
  content: Markup;
}

export const TicketRowTmpl = ({ ticket, draw, route, content }: TicketRow) => {
  const wager = ticket.attributes.wager as StoredWager;
  const row = html`
    <img class="list__picture" src="${gameImage(ticket.get('gameClassName') ?? '')}" alt="">
    <span class="list__main"><b class="list__title">${gameNameOf(wager)}</b>${content}</span>`;
  // Without a route the row is a plain `div`, with neither link nor chevron nor the ids in its
  // data attributes.
  if (!route) return html`<li><div class="list__row my-tickets__row">${row}</div></li>`;
  // A ticket can take part in several draws, so its link needs the id of the draw as well as that
  // of the wager, in this order: `#myTickets/past-won/7/w`.
  const { id } = draw.attributes;
  return html`
    <li>
      <a href="#myTickets/${route}/${id}/${wager.id}" class="list__row my-tickets__row" data-qb-wager="${wager.id}" data-qb-draw="${id}">
        ${row}${icon('chevron-right')}
      </a>
    </li>`;
};

/** Draws under their days, if these are named; without any a first ticket can be scanned. */
export const TicketDaysTmpl = (days: readonly DrawDay[], row: (entry: TicketDraw) => Markup, emptyText: string) =>
  days.length
    ? html`${days.map(
        ({ prettyDayName, list }) => html`
          <section class="${prettyDayName ? '' : 'my-tickets__rest'}">
            ${prettyDayName ? html`<h2 class="my-tickets__day">${prettyDayName}</h2>` : null}
            <ul class="list">${list.map(row)}</ul>
          </section>`,
      )}`
    : html`
      <section class="empty-state empty-state--part">
        <span class="empty-state__icon">${icon('tickets')}</span>
        <h2 class="empty-state__title">${emptyText}</h2>
        <button type="button" class="btn btn--gold" data-qb-selector="scanMyTicketBtn">${icon('scan-barcode')} ${common.barcodeScannerBtnCaption}</button>
      </section>`;
