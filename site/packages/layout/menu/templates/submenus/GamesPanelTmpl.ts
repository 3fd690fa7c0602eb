import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';
import 'site/skin/menu.css';

const isShown = ({ classname, showInCarouselWidget, showInLandingPage }: GameConfig) =>
  showInCarouselWidget && showInLandingPage && !(mobileconfig.convenience && classname === 'einstants');

/** One tile for each draw game. */
export const GamesPanelTmpl = ({ games }: { games: readonly GameConfig[] }) => html`
  <nav class="menu" aria-label="${common.menuNavDrawGames}">
    <ul class="game-grid">
      ${games.filter(isShown).map(
        (game) => html`
          <li>
            <button type="button" class="game-grid__tile" data-qb-selector="launchGame" data-game-name="${game.classname}">
              <span class="sr-only">${game.displayName}</span>
              <img src="${gameImage(game)}" alt="">
            </button>
          </li>`,
      )}
    </ul>
  </nav>`;
