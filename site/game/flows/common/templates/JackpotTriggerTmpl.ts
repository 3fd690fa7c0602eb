/*
 * Builds the form for a jackpot trigger: the smallest jackpot to play for, the number of plays,
 * and a multiplier if the game has one. Levels come in cents and are turned into the unit of the
 * field, so that they and `amount` count alike. The places for plays, cost and total are left
 * empty here, to be filled once the form is on the page.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { MultiplierTmpl } from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepThreeTmpl';
import { AddPlaysTmpl } from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepTwoTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { ThresholdTmpl, TriggerTmpl } from './TriggerTmpl';
import 'site/skin/add-plays.css';

export interface JackpotLevel {
  name: string;
  /** Cents. */
  value: number;
}

/** What the field for the amount counts. */
export interface JackpotUnit {
  /**
   * The levels are divided by this, so it must not be 0: with 100000000 a level of 2500000000
   * becomes 25.
   */
  cents: number;
  label: string;
}

interface JackpotTriggerData {
  game: GameConfig;
  levels: readonly JackpotLevel[];
  unit: JackpotUnit;
  isEnabled: boolean;
  /** In units. */
  amount?: number;
  /**
   * Has no effect unless the game itself has a multiplier.
   */
  hasMultiplier?: boolean;
}

const texts = common.triggers;

/**
 * The step numbers 1 and 2 are written into the texts, so a step put in between means changing
 * them by hand.
 */
export const JackpotTriggerTmpl = ({ game, levels, unit, isEnabled, amount, hasMultiplier }: JackpotTriggerData) =>
  TriggerTmpl({
    question: texts.doYouWantToEnableJackpotTriggers,
    isEnabled,
    content: html`
      ${ThresholdTmpl({
        instruction: `1 ${texts.selectMinimumJackpot}`,
        levels: levels.map(({ name, value }) => ({ name, amount: value / unit.cents })),
        field: 'minJackpotAmount',
        label: unit.label,
        amount,
      })}
      <div class="option">
        <p class="option__label">2 ${common.numberOfPlays}: <span data-qb-selector="numOfPlays"></span></p>
        <p data-qb-selector="costPerDraw"></p>
        <ul class="trigger__plays" data-qb-selector="wager-tickets"></ul>
        <p class="sr-only" data-qb-selector="addedPlay" aria-live="polite"></p>
        <div class="trigger__add" data-qb-selector="choiceContainerButtons">${AddPlaysTmpl()}</div>
        <div><input type="hidden" name="numOfPlaysInput"></div>
      </div>
      ${game.hasMultiplier && MultiplierTmpl(game, hasMultiplier)}`,
    total: html`<p class="bottom-bar__total">${common.total} <b><output data-qb-selector="total"></output></b></p>`,
  });
