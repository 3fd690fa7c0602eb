/*
 * Shows the chance to win and the prize for each number of matches, for one pay table row at one
 * stake.
 */
import { type KenoOddsRow, prizeFor } from 'site/game/keno/utils/readKenoOdds';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/prizes.css';

export const KenoPrizeSimulationTableTmpl = (row: KenoOddsRow, stake: number) => {
  // '1:3.86' splits into '1' and '3.86', which the heading rounds to 4. The row's matches and
  // winningValues then pair up by position, and a match without a value passes an empty text to
  // prizeFor.
  const [wins = '', plays = ''] = row.overAllWinning.split(':');
  return html`
    <h2 class="card__title" data-qb-selector="kenoPrizeSimulationOdds">${t(common.keno.chanceToWin, wins, Math.round(Number(plays)))}</h2>
    <table class="prizes">
      <thead><tr><th scope="col">${common.keno.match}</th><th scope="col">Win</th></tr></thead>
      <tbody data-qb-selector="kenoPrizeSimulationTableBody">
        ${row.matches.map(
          (match, level) => html`
            <tr><th scope="row">${match}</th><td>${common.currencySymbol}${prizeFor(row.winningValues[level] ?? '', stake)}</td></tr>`,
        )}
      </tbody>
    </table>`;
};
