import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { DrawnBallsTmpl } from 'site/game/common/templates/DrawnBallsTmpl';
import { DatedDrawTmpl } from 'site/game/common/templates/secondWinningNumbersTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import 'site/skin/past-draw.css';

/** A game with what was drawn last, and the way to its past draws. */
export const WinningNumbersTmpl = (game: GameConfig, draw?: DrawInfoModel) => html`
  <li>
    <a class="list__row" href="#game/${game.classname}/winningNumbers" data-qb-selector="winningNumbers">
      <img class="past-draw__logo" src="${gameImage(game)}" alt="${game.displayName}">
      <span class="past-draw game--${game.classname}">${LastDraw(game, draw)}</span>
      <span class="sr-only">${common.goToDrawDetails}</span>
      ${icon('chevron-right')}
    </a>
  </li>`;

const LastDraw = (game: GameConfig, draw?: DrawInfoModel) => {
  // Drawn every few minutes: the last numbers would be old at once.
  if (game.isKeno) return html`<span class="past-draw__line">${common.viewWinningNumbers}</span>`;
  return game.isAON && draw ? NamedDraw(game, draw) : DatedDrawTmpl(game, draw);
};

/** Of several draws a day, each has its name. */
const NamedDraw = (game: GameConfig, draw: DrawInfoModel) => {
  const date = commonutils.formatDate(draw.getCloseTime(), common.dateFormats.gamesDateInsideWinningNumber);
  const name = draw.get('name') ?? '';
  return html`
    <span class="past-draw__line">${date}</span>
    <span class="past-draw__line">${date} - ${icon(/^(morning|midday)$/i.test(name) ? 'sun' : 'moon', name)} ${name}</span>
    ${DrawnBallsTmpl(game, draw)}`;
};
