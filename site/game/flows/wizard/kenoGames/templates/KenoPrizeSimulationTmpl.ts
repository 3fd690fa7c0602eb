/*
 * Lays out the prize simulation: a pill for each pay table, the amounts, a place for the odds and
 * the button that goes on. The odds place starts as a skeleton, which the view replaces once it
 * has a matching row. Spot pills come from the loaded odds, so a render before these arrive shows
 * none.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import type { KenoOddsRow } from 'site/game/keno/utils/readKenoOdds';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { AmountPillsTmpl, PillsTmpl } from './PillsTmpl';

/**
 * The view passes itself as this, so its own fields have to keep these names and types.
 */
export interface PrizeSimulation {
  gameConfig: GameConfig;
  odds: readonly KenoOddsRow[];
  /** How many numbers are played, as the pay table writes it. */
  numberOfSpots?: string;
  /** Cents per draw. */
  stake: number;
}

/** What a play of so many numbers, for so much, could win. */
export const KenoPrizeSimulationTmpl = (simulation: PrizeSimulation) => html`
  <div class="page">
    <fieldset class="option">
      <legend class="option__label">${common.numberOfSpots}</legend>
      <div class="choices choices--five option__choice">
        ${PillsTmpl({ name: 'numberOfSpots', values: simulation.odds.map(({ spots }) => spots), chosen: simulation.numberOfSpots })}
      </div>
    </fieldset>
    <fieldset class="option">
      <legend class="option__label">${common.keno.amountPerDraw}:</legend>
      <div class="choices choices--four option__choice" data-qb-selector="amounts">${AmountsTmpl(simulation)}</div>
    </fieldset>
    <section class="card" data-qb-selector="oddsTable" aria-live="polite">
      <span class="skeleton skeleton--title"></span>
      <span class="skeleton skeleton--text"></span>
    </section>
    <div class="bottom-bar">
      <button type="button" class="btn btn--gold btn--block" data-qb-selector="submitBtn">${common.choose}</button>
    </div>
  </div>`;

/**
 * Stands apart so that the view can redraw the amounts alone after the popup. Six pills are shown:
 * with $1 to $6 as the first amounts, a chosen $25 takes the place of $6.
 */
export const AmountsTmpl = ({ gameConfig, stake }: Pick<PrizeSimulation, 'gameConfig' | 'stake'>) => html`
  ${AmountPillsTmpl({ game: gameConfig, name: 'amountPerDraw', count: 6, chosen: stake })}
  <button type="button" class="choice" data-qb-selector="showAmountPerDrawPicker" aria-haspopup="dialog" aria-label="${common.selectAmountPlayDraw}">...</button>`;
