/*
 * Draws one past draw as a list entry that is a single button to its details. The index is written
 * to the button, so the click handler can find the draw again, provided it looks in the list that
 * was rendered, in the same order.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { secondWinningNumbersTmpl } from 'site/game/common/templates/secondWinningNumbersTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';

export const WinningNumbersListTmpl = (game: GameConfig, draw: DrawInfoModel, index: number) => html`
  <li>
    <button type="button" class="list__row" data-qb-selector="getMore" data-index="${index}">
      <img class="past-draw__logo" src="${gameImage(game)}" alt="">
      ${secondWinningNumbersTmpl(game, draw)}
      <span class="sr-only">${common.goToDrawDetails}</span>
      ${icon('chevron-right')}
    </button>
  </li>`;
