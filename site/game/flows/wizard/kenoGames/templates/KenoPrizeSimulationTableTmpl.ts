import type { KenoOddsRow } from 'site/game/keno/utils/readKenoOdds';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/prizes.css';

/** What a text like "$1,000" wins for each dollar, at this stake in cents. */
const prizeFor = (winningValue: string, stake: number) => {
  const dollars = winningValue.replace(/\D/g, '');
  return dollars && commonutils.currencyCentsToDollarsFormatted(Number(dollars) * stake, { decimals: 0 });
};

export const KenoPrizeSimulationTableTmpl = (row: KenoOddsRow, stake: number) => {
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
