/*
 * Renders the popup of games as a grid of tiles, with a separate link for the instant games. Its
 * `recentGames` section starts empty and has to be filled later.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { GameGridTmpl } from './GameGridTmpl';

/**
 * Left out of the grid by `classname`. Of the two, `einstants` comes back as the link below it, if
 * it is among the games.
 */
const withoutDraws = ['instantTicket', 'einstants'];

export const AllGamesPopupTmpl = ({ games }: { games: readonly GameConfig[] }) => html`
  <div id="allGamesPopup" class="popup__dialog">
    <h2 class="popup__title">${common.AllGames}</h2>
    ${GameGridTmpl(games.filter(({ classname }) => !withoutDraws.includes(classname)))}
    ${
      games.some(({ classname }) => classname === 'einstants') &&
      html`
        <a href="#game/einstants/home" class="btn btn--light btn--block" data-qb-selector="launchGame" data-game-name="einstants" data-qb-apptype="venuo default">
          ${icon('star')} ${common.instantWinGames}
        </a>`
    }
    <section class="popup__dialog" data-qb-selector="recentGames"></section>
  </div>`;

/**
 * Rendered apart from the popup, with the smaller tiles.
 */
export const RecentGamesTmpl = (games: readonly GameConfig[]) => html`
  <h3 class="popup__title">${common.recentlyPlayed}</h3>
  ${GameGridTmpl(games, 'game-grid--small')}`;
