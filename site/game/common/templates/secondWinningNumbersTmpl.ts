/*
 * Renders one draw's results as markup, a date line followed by the drawn balls. Keno branches off
 * at once to a layout with its draw number, multiplier and extras. The other games pass through
 * DatedDrawTmpl, which chooses the date line by kind of game, and get a second dated row when
 * there are Double Play balls. The small helpers above it tolerate a missing draw; the Keno ones
 * need a real one.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { drawDate } from 'site/game/common/utils/gameDraws';
import { BallTmpl } from 'site/js/templates/BallRowTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { DoublePlayBallsTmpl, DrawnBallsTmpl } from './DrawnBallsTmpl';
import 'site/skin/past-draw.css';

const { formatDate } = commonutils;

/** "MIDDAY" or "Midday" are told apart from the evening's draw only. */
const pickName = (draw?: DrawInfoModel) => (draw?.get('name') === 'MIDDAY' ? 'Midday' : 'Evening');

/**
 * Without a draw or a closing time this is an empty text, and Dated still renders its line around
 * it.
 */
const fullDate = (draw?: DrawInfoModel) => {
  const time = draw?.getCloseTime();
  return time ? formatDate(time, common.dateFormats.gamesDateInsideWinningNumber) : '';
};

/** "Sat, Dec 19, 2026 - Power Play 3X", with what follows the date set apart. */
const Dated = (draw?: DrawInfoModel, mark?: string) => html`
  <span class="past-draw__line">${fullDate(draw)}${mark !== undefined && html`<span class="sr-only"> - </span><span class="pill pill--game">${mark}</span>`}</span>`;

/**
 * Needs both a multiplier on the draw and a label in the game's texts: "Power Play" with "3" gives
 * "Power Play 3X". Otherwise the undefined result makes Dated leave out the separator and the
 * pill.
 */
const multiplierOf = ({ i18n }: GameConfig, draw?: DrawInfoModel) => {
  const multiplier = draw?.getMultiplier();
  return multiplier && i18n.megaplier ? `${i18n.megaplier} ${Number(multiplier)}X` : undefined;
};

/** The numbers of a draw below its date. Only text and balls, so that it may stand in a button. */
export const DatedDrawTmpl = (game: GameConfig, draw?: DrawInfoModel) => html`
  ${game.isPickGame ? html`<span class="past-draw__line">${pickName(draw)}: ${drawDate(draw)}</span>` : Dated(draw, multiplierOf(game, draw))}
  ${DrawnBallsTmpl(game, draw)}`;

/** All that was drawn at one time. */
export const secondWinningNumbersTmpl = (game: GameConfig, draw: DrawInfoModel) => {
  if (game.isKeno) return KenoDraw(game, draw);
  // A falsy result drops the second row altogether; otherwise the same date is repeated, marked
  // "Double Play" in place of the multiplier.
  const doublePlay = DoublePlayBallsTmpl(game, draw);
  return html`
    <span class="past-draw game--${game.classname}">
      ${DatedDrawTmpl(game, draw)}
      ${doublePlay && [Dated(draw, 'Double Play'), doublePlay]}
    </span>`;
};

const kenoDate = (draw: DrawInfoModel) => {
  const time = draw.getCloseTime();
  const half = formatDate(time, 'a') === 'pm' ? 'p.m.' : 'a.m.';
  return `${formatDate(time, common.dateFormats.gamesDateInsideWinningNumberKeno)} ${half}`;
};

const KenoDraw = (game: GameConfig, draw: DrawInfoModel) => {
  const multiplier = Number(draw.getMultiplier());
  // A missing number becomes NaN, which fails the comparison with 1 just as 0 does, so both show
  // the text for none instead of a ball.
  const Extra = (name: string, number?: string) => html`
    <span>${name}: ${Number(number) >= 1 ? BallTmpl(Number(number), game.classname) : html`<b>${common.none}</b>`}</span>`;
  return html`
    <span class="past-draw">
      <span class="past-draw__line">${kenoDate(draw)}</span>
      <span class="past-draw__line">Draw #: <b>${draw.get('id')}</b></span>
      ${DrawnBallsTmpl(game, draw)}
      <span class="past-draw__extras">
        <span>${common.multiplier}: <b>${multiplier >= 1 ? multiplier : common.none}</b></span>
        ${Extra('Trevix', draw.getTrevix())}
        ${Extra('Double Trevix', draw.getDoubleTrevix())}
      </span>
    </span>`;
};
