/*
 * Builds the tab with a game's overall chance and its prize tables. The figures come from
 * `overallChance` and `oddsInformation`; each entry of the latter becomes one table with its own
 * price.
 */
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { config } from '../config';
import { type Odds, oddsInformation, overallChance } from '../utils/oddsInformation';
import 'site/skin/prizes.css';

/**
 * One config switch picks both the third heading and the third cell (`left` or `odds`), so the two
 * must change together. `spots` is compared with null, so a 0 would still be printed.
 */
const TableTmpl = ({ spots, price, rows }: Odds, prizeTitle: string) => html`
  ${spots !== null && html`<p>Pick <b>${spots}</b></p>`}
  <table class="prizes">
    <caption>Price: <b>${price}</b></caption>
    <thead>
      <tr><th>${common.prizeDivision}</th><th>${prizeTitle}</th><th>${config.displayRemainingPrizes ? 'Approximate Prizes Remaining' : common.odds}</th></tr>
    </thead>
    <tbody>
      ${rows.map(
        ({ division, prize, left, odds }) =>
          html`<tr><th>${division}</th><td>${prize}</td><td>${config.displayRemainingPrizes ? left : odds}</td></tr>`,
      )}
    </tbody>
  </table>`;

export const EinstantOddAndPrizeTabContent = (game: EinstantGame, prizeTitle = 'Prize Value') => {
  const chance = overallChance(game);
  return html`${chance !== '' && html`<p>${chance}</p>`}${oddsInformation(game).map((odds) => TableTmpl(odds, prizeTitle))}`;
};
