import { DrawResultsTmpl, type LatestResults } from 'site/game/common/templates/DrawResultsTmpl';
import { drawDate } from 'site/game/common/utils/gameDraws';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** The latest winning numbers of a game. */
export const GamePageBalls = ({ game, draws }: LatestResults) => html`
  <h2>${common.winningNumbers}: ${!game.isPickGame && drawDate(draws[0])}</h2>
  ${DrawResultsTmpl({ game, draws })}`;
