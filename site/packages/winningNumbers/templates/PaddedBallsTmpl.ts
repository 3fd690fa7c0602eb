/*
 * Renders a draw's primary and then its secondary numbers in one span, for the list of draws and
 * the details alike.
 */
import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';

/** Games with high numbers write the low ones with a zero: "07". */
export const PaddedBallsTmpl = (game: GameConfig, draw: DrawInfoModel) => {
  // At width 1 a 7 stays "7".
  const width = game.isPickGame || game.isKeno || game.isAON ? 1 : 2;
  return html`
    <span class="balls ${game.isKeno && 'balls--ten'}">
      ${draw.getFormattedWinningPrimaryNumbers(width, game)}${draw.getFormattedWinningSecondaryNumbers(width, game.classname)}
    </span>`;
};
