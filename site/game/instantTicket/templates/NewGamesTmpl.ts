/*
 * Draws the strip of new games in two steps: a section with three placeholder tiles first, then
 * picture buttons for the games, which carry the game id that a tap is traced by.
 */
import { type TicketCard, ticketPlaceholder } from 'site/js/templates/TicketCatalogTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/** The strip keeps its place while the games are on their way. */
export const NewGamesTmpl = () => html`
  <section data-qb="new-games">
    <div class="section-head"><h2 class="section-head__title">${icon('star')} ${common.newGames}</h2></div>
    <div class="strip" data-qb="new-games-list">
      ${Array.from({ length: 3 }, () => html`<span class="skeleton skeleton--tile"></span>`)}
    </div>
  </section>`;

/**
 * An empty list gives no buttons. The image has an empty alt because the button's aria-label
 * already names the game.
 */
export const NewGameCardsTmpl = (games: readonly TicketCard[]) => html`
  ${games.map(
    ({ gameId, picture, label }) => html`
      <button type="button" class="picture-tile" data-game-id="${gameId}" aria-label="${label}">
        <img src="${picture}" data-placeholder="${ticketPlaceholder}" alt="">
      </button>`,
  )}`;
