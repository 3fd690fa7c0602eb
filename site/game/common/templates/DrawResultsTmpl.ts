import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { drawDate } from 'site/game/common/utils/gameDraws';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export interface LatestResults {
  game: GameConfig;
  /** Newest first. */
  draws: readonly DrawInfoModel[];
}

/** The numbers last drawn in a game, below a heading of the page. */
export const DrawResultsTmpl = ({ game, draws: [latest, previous] }: LatestResults) =>
  game.isPickGame ? [PickDraw(latest), previous && PickDraw(previous)] : DrawnNumbers(game, latest);

const DrawnNumbers = (game: GameConfig, draw?: DrawInfoModel) => {
  const { classname, displayName, isPowerball, i18n } = game;
  const primary = draw?.getPrimaryNumbers();
  if (!draw || !primary?.length) return html`<p class="draw-results">${common.resultsPending}</p>`;
  const multiplier = draw.getMultiplier();
  const doublePlay = isPowerball ? draw.getDoublePlayPrimaryNumbers() : null;
  return html`
    <div class="draw-results">
      ${BallRowTmpl({ primary, secondary: draw.getSecondaryNumbers() ?? [], classname })}
      ${
        multiplier !== undefined &&
        i18n.megaplier !== undefined &&
        html`<p>${isPowerball && `${displayName} - `}${i18n.megaplier}: <b>${Number.parseInt(String(multiplier), 10)}x</b></p>`
      }
      ${
        doublePlay &&
        html`
          <p>Double Play</p>
          ${BallRowTmpl({ primary: doublePlay, secondary: draw.getDoublePlaySecondaryNumbers() ?? [], classname, rowClass: 'balls--sm' })}`
      }
    </div>`;
};

/** Pick games are drawn twice a day; their numbers come as one text of digits. */
const PickDraw = (draw?: DrawInfoModel) => {
  const [digits] = draw?.getPrimaryNumbers() ?? [];
  return html`
    <div class="draw-results">
      <p>${draw?.get('name') === 'EVENING' ? 'Evening' : 'Midday'}: <b>${drawDate(draw)}</b></p>
      ${digits ? BallRowTmpl({ primary: [...digits] }) : html`<p>${common.resultsPending}</p>`}
    </div>`;
};
