/*
 * Draws the strip of scratch games, one picture button for each game and a last tile that leads to
 * the same page as the strip's link. The buttons carry the game's id in `data-id`, by which
 * `instantTicketsWidget` finds the game again.
 */
import type { InstantTicketRevealSummary } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { InstantTicketGameUrlResolver } from 'site/game/instantTicket/utils/InstantTicketGameUrlResolver';
import { ticketPlaceholder } from 'site/js/templates/TicketCatalogTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { MoreTile, StripWidgetTmpl } from '../../templates/StripWidgetTmpl';

const route = '#game/instantTicket/home';

/**
 * The button's `aria-label` gives the name of the game, which is why the picture's `alt` can stay
 * empty.
 */
const Game = (game: InstantTicketRevealSummary) => html`
  <button type="button" class="picture-tile" data-qb="carousel-widget-item" data-id="${game.get('gameId')}" aria-label="${game.get('gameName')}. ${common.ariaLabel.clickForMoreInfo}">
    <img src="${InstantTicketGameUrlResolver.getLogoImage(game)}" data-placeholder="${ticketPlaceholder}" data-qb-selection="landing-pg-instant-ticket" alt="">
  </button>`;

/**
 * The closing tile doesn't depend on the games, so an empty list still gives a strip with one
 * tile.
 */
export const instantTicketsWidgetTmpl = ({ games }: { games: readonly InstantTicketRevealSummary[] }) =>
  StripWidgetTmpl({
    id: 'instantTicketsCarousel',
    title: common.scratchGames,
    link: { route, text: common.viewAll },
    tiles: [
      ...games.map(Game),
      MoreTile({ route, label: `${common.scratchGames}. ${common.ariaLabel.clickForMoreInfo}` }),
    ],
  });
