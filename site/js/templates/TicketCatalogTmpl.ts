/*
 * Draws the catalogue page of tickets and the single cards for its list. The page comes first,
 * with skeleton tiles in the list and the text for no results hidden; cards are list items too, so
 * they can take the place of the skeletons.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { image } from 'site/skin/images';

export interface TicketCard {
  gameId: string;
  picture: string;
  /** What screen readers say: the picture has the name in it. */
  label: string;
  /** As it is shown. */
  price?: string;
}

/**
 * Worked out once when the module loads, and used by the details template as well.
 */
export const ticketPlaceholder = image('instant-ticket-placeholder-sq');

/**
 * The image has an empty `alt` because the button's label already names the ticket.
 */
export const TicketCardTmpl = ({ gameId, picture, label, price }: TicketCard) => html`
  <li>
    <button type="button" class="picture-tile" data-game-id="${gameId}" aria-label="${label}">
      <img src="${picture}" data-placeholder="${ticketPlaceholder}" alt="" loading="lazy">
      ${price !== undefined && html`<span class="picture-tile__ribbon">${price}</span>`}
    </button>
  </li>`;

interface TicketCatalog {
  title: string;
  noResults: string;
  /** Stands above the list. */
  head?: Markup;
}

export const TicketCatalogTmpl = ({ title, noResults, head }: TicketCatalog) => html`
  <div class="page">
    <h1 class="page__title">${title}</h1>
    <div id="filterPanel"></div>
    ${head}
    <ul class="game-grid" data-qb="catalog-list">
      ${Array.from({ length: 4 }, () => html`<li class="skeleton skeleton--tile"></li>`)}
    </ul>
    <p class="empty-state empty-state--part" data-qb="catalog-empty" hidden>${noResults}</p>
  </div>`;
