import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { secondWinningNumbersTmpl } from 'site/game/common/templates/secondWinningNumbersTmpl';
import { html } from 'site/js/utils/common/html';
import { gameImage } from 'site/skin/images';

/** Keno's draws have no page of their own. */
export const WinningNumbersKenoListTmpl = (game: GameConfig, draw: DrawInfoModel) => html`
  <li>
    <div class="list__row">
      <img class="past-draw__logo past-draw__logo--corner" src="${gameImage(game)}" alt="">
      ${secondWinningNumbersTmpl(game, draw)}
    </div>
  </li>`;
