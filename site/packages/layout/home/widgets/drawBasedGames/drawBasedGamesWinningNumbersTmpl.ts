import { DrawResultsTmpl, type LatestResults } from 'site/game/common/templates/DrawResultsTmpl';
import { drawDate } from 'site/game/common/utils/gameDraws';
import { html } from 'site/js/utils/common/html';

/** The numbers last drawn in a game; of keno, drawn every few minutes, what can be won. */
export const drawBasedGamesWinningNumbersTmpl = ({ game, draws }: LatestResults) =>
  game.isKeno
    ? html`<p>${game.i18n.multiplierLabel}</p><b class="game-tile__prize">${game.i18n.topPrize}</b>`
    : html`
      ${!game.isPickGame && html`<p>Latest Draw Results: <b>${drawDate(draws[0])}</b></p>`}
      ${DrawResultsTmpl({ game, draws })}`;
