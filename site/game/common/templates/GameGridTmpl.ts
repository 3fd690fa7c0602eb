import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { gameImage } from 'site/skin/images';

/** One tile for each game; whoever shows them opens the game that is tapped. */
export const GameGridTmpl = (games: readonly GameConfig[], modifier = '') => html`
  <ul class="game-grid ${modifier}">
    ${games.map(
      (game) => html`
        <li>
          <button type="button" class="game-grid__tile" data-qb-selector="launchGame" data-game-name="${game.classname}">
            <span class="sr-only">${game.displayName}</span>
            <img src="${gameImage(game)}" alt="">
          </button>
        </li>`,
    )}
  </ul>`;
