import { DrawResultsTmpl, type LatestResults } from 'site/game/common/templates/DrawResultsTmpl';
import { drawDate } from 'site/game/common/utils/gameDraws';
import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** In their place until they are there. */
export const LoadingBalls = () => html`<div aria-busy="true">${DotsTmpl()}</div>`;

/** The latest winning numbers of a game. */
export const GamePageBalls = ({ game, draws }: LatestResults) => html`
  <h2>${common.winningNumbers}: ${!game.isPickGame && drawDate(draws[0])}</h2>
  ${DrawResultsTmpl({ game, draws })}`;
