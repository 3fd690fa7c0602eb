/*
 * Chooses the layout by the kind of game: pick games show up to two draws with their dates, other
 * games the newest draw with its multiplier and Double Play. Without a draw the first block still
 * appears, and `DrawnBallsTmpl` puts the pending text in it.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { drawDate } from 'site/game/common/utils/gameDraws';
import { html } from 'site/js/utils/common/html';
import { DoublePlayBallsTmpl, DrawnBallsTmpl } from './DrawnBallsTmpl';

export interface LatestResults {
  game: GameConfig;
  /** Newest first. */
  draws: readonly DrawInfoModel[];
}

/** The numbers last drawn in a game, below a heading of the page. */
export const DrawResultsTmpl = ({ game, draws: [latest, previous] }: LatestResults) =>
  game.isPickGame ? [PickDraw(game, latest), previous && PickDraw(game, previous)] : DrawnNumbers(game, latest);

const DrawnNumbers = (game: GameConfig, draw?: DrawInfoModel) => {
  const { displayName, isPowerball, i18n } = game;
  // Stays undefined without a draw, which drops the line. Otherwise the leading number counts:
  // "3X" is parsed to 3 and shown as "3x".
  const multiplier = draw?.getMultiplier();
  // Null unless the game is Powerball and the draw has such numbers; the heading then goes too.
  const doublePlay = DoublePlayBallsTmpl(game, draw, 'balls--sm');
  return html`
    <div class="draw-results">
      ${DrawnBallsTmpl(game, draw)}
      ${
        multiplier !== undefined &&
        i18n.megaplier !== undefined &&
        html`<p>${isPowerball && `${displayName} - `}${i18n.megaplier}: <b>${Number.parseInt(String(multiplier), 10)}x</b></p>`
      }
      ${doublePlay && html`<p>Double Play</p>${doublePlay}`}
    </div>`;
};

/** Pick games are drawn twice a day. */
const PickDraw = (game: GameConfig, draw?: DrawInfoModel) => html`
  <div class="draw-results">
    <p>${draw?.get('name') === 'EVENING' ? 'Evening' : 'Midday'}: <b>${drawDate(draw)}</b></p>
    ${DrawnBallsTmpl(game, draw)}
  </div>`;
