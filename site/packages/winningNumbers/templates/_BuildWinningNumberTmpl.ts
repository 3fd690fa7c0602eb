/*
 * Renders one row in a game's list of past draws. A draw without winning numbers is a plain line
 * with its date and a notice, while the others are buttons that lead to the details. Below the
 * balls, Keno shows the draw's id and multiplier, and other games show a multiplier where there is
 * one.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { PaddedBallsTmpl } from './PaddedBallsTmpl';
import 'site/skin/past-draw.css';

const { winningNumbersDateFormat, winningNumbersDateFormatKeno } = common.dateFormats;

/** One draw of the list. */
export const _BuildWinningNumberTmpl = (game: GameConfig, draw: DrawInfoModel, index: number) => {
  const date = commonutils.formatDate(
    draw.getCloseTime(),
    game.isKeno ? winningNumbersDateFormatKeno : winningNumbersDateFormat,
  );
  if (!draw.hasWinningNumbers()) {
    return html`
      <li><div class="list__row"><span class="past-draw"><span class="past-draw__line">${date}</span>${t(common.notAvailable)}</span></div></li>`;
  }
  const name = draw.get('name');
  // The view listens for clicks on `viewDetails` and opens "#" followed by `data-url`, so neither
  // can change here alone.
  return html`
    <li>
      <button type="button" class="list__row viewDetails" data-url="game/${game.classname}/winNumView/Details" data-index="${index}">
        <span class="past-draw">
          <span class="past-draw__line">${date}${name && ` ${name}`}</span>
          ${PaddedBallsTmpl(game, draw)}
          ${game.isKeno ? KenoExtras(draw) : Multiplier(game, draw)}
        </span>
        <span class="sr-only">${common.goToDrawDetails}</span>
        ${icon('chevron-right')}
      </button>
    </li>`;
};

const KenoExtras = (draw: DrawInfoModel) => {
  // A missing multiplier becomes 0 or NaN, and neither is above 1, so it reads as none, just as a
  // multiplier of 1 does. "3" gives X3.
  const multiplier = Number(draw.getMultiplier());
  return html`
    <span class="past-draw__line">${common.draw}<b>${draw.get('id')}</b></span>
    <span>${common.keno.winNumHistoryMultiplier} ${multiplier > 1 ? `X${multiplier}` : common.none}</span>`;
};

/**
 * Needs both the game's own word for it and a value in the draw, or the line is left out.
 */
const Multiplier = ({ i18n }: GameConfig, draw: DrawInfoModel) =>
  i18n.megaplier && draw.getMultiplier() ? html`<span>${i18n.megaplier}® X${draw.getMultiplier()}</span>` : null;
