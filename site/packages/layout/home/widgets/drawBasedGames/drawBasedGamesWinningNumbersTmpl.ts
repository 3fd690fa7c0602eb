import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { BallRowTmpl } from 'site/js/templates/BallRowTmpl';
import { formatDate } from 'site/js/utils/common/dates';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

const rowClass = 'lotto-numbers lotto-numbers--sm';
const dateOf = (draw?: DrawInfoModel) =>
  draw?.getCloseTime() ? formatDate(draw.getCloseTime(), common.dateFormats.nextDrawDateMainCarousel) : '';

/** The numbers of a pick game come as one text of digits. */
const PickDraw = (draw?: DrawInfoModel) => {
  const [digits] = draw?.getPrimaryNumbers() ?? [];
  const name = draw?.get('name') ?? 'MIDDAY';
  return html`
    <div class="game-tile__draw" role="group" aria-label="${name.toLowerCase()}">
      <span>${name === 'EVENING' ? 'Evening' : 'Midday'}: <b>${dateOf(draw)}</b></span>
      ${digits ? BallRowTmpl({ primary: [...digits].map(Number), rowClass }) : html`<span>${common.resultsPending}</span>`}
    </div>`;
};

const Balls = (game: GameConfig, primary: readonly string[], secondary: readonly string[] | null) =>
  BallRowTmpl({ primary, secondary: secondary ?? [], classname: game.classname, rowClass });

export interface LatestResults {
  game: GameConfig;
  /** Newest first. */
  draws: readonly DrawInfoModel[];
}

/** The numbers last drawn in a game. */
export const drawBasedGamesWinningNumbersTmpl = ({ game, draws }: LatestResults) => {
  const [latest, previous] = draws;
  if (game.isPickGame)
    return html`${PickDraw(latest)}${latest?.getPrimaryNumbers()?.[0] !== undefined && PickDraw(previous)}`;
  if (game.isKeno) return html`<span>${game.i18n.multiplierLabel}</span><b>${game.i18n.topPrize}</b>`;

  const numbers = latest?.getPrimaryNumbers();
  const doublePlay = game.isPowerball ? latest?.getDoublePlayPrimaryNumbers() : null;
  const multiplier = latest?.getMultiplier();
  return html`
    <div class="game-tile__draw">
      <span>Latest Draw Results: <b>${dateOf(latest)}</b></span>
      ${numbers ? Balls(game, numbers, latest?.getSecondaryNumbers() ?? null) : html`<span>${common.resultsPending}</span>`}
      ${
        multiplier !== undefined &&
        game.i18n.megaplier !== undefined &&
        html`<span>${doublePlay && html`Powerball - `}${game.i18n.megaplier}: <b>${Number.parseInt(String(multiplier), 10)}x</b></span>`
      }
    </div>
    ${
      doublePlay &&
      html`<div class="game-tile__draw"><span>Double Play</span>${Balls(game, doublePlay, latest?.getDoublePlaySecondaryNumbers() ?? null)}</div>`
    }`;
};
