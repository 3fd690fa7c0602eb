/*
 * Builds the filter bar with its hidden panels for `MyTransactionFilterWidget`. The markup holds
 * the choices but not all of their state: type and game are filled in here, while the ticks of the
 * radio buttons and the text of the period are left to the widget after rendering. Names, values
 * and data attributes are what the widget's events and `#showState` look for, so they have to
 * change together.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import 'site/skin/catalog-filter.css';

const texts = common.myTransactions;

export interface HistoryFilterChoices {
  /** Empty where the history has but one type. */
  types: readonly string[];
  type: string;
  hasGames: boolean;
  hasOrders: boolean;
  game?: GameConfig;
}

/**
 * The first of each pair is the radio button's value, which the widget stores unchanged as the
 * `DateRange`.
 */
const periods = [
  ['last7Days', html`${texts.filterDateRangeLast7Days}`],
  ['last30Days', html`${texts.filterDateRangeLast30Days}`],
  ['customDate', html`${icon('calendar-days')}${texts.custom}`],
] as const;

/**
 * The widget compares the chosen value with "filterDateOldestFirst"; anything else means the
 * latest first.
 */
const orders = [
  ['filterDateLatestFirst', html`${texts.filterDateLatestFirst}`],
  ['filterDateOldestFirst', html`${texts.filterDateOldestFirst}`],
] as const;

/**
 * `panel` has to be the id of a panel in the same template, as `aria-controls` refers to it.
 */
const Toggle = (panel: string, text: string) => html`
  <button type="button" class="btn btn--light btn--small catalog-filter__toggle" aria-expanded="false" aria-controls="${panel}">
    ${text}${icon('chevron-down')}
  </button>`;

/**
 * The shared `name` makes the buttons one group, of which one at a time can be ticked, and is also
 * what the widget's click events select by.
 */
const Pills = (name: string, label: string, choices: readonly (readonly [value: string, label: Markup])[]) => html`
  <fieldset>
    <legend>${label}</legend>
    <div class="catalog-filter__pills">
      ${choices.map(([value, text]) => html`<label class="catalog-filter__pill history__choice"><input type="radio" name="${name}" value="${value}">${text}</label>`)}
    </div>
  </fieldset>`;

/**
 * Gives the content of the button without the button, because the widget also puts it into the
 * existing one after a new choice.
 */
export const ChosenGameTmpl = (game?: GameConfig) =>
  game
    ? html`<img class="history__game" src="${gameImage(game)}" alt="${game.displayName}">`
    : html`${common.AllGames}`;

/**
 * `hasOrders` decides on both the sort button and its panel, so neither appears without the other.
 */
export const MyTransactionFilterTmpl = ({ types, type, hasGames, hasOrders, game }: HistoryFilterChoices) => html`
  <div class="catalog-filter__bar">
    ${Toggle('filter-panel', common.filter)}
    ${hasOrders && Toggle('sort-panel', common.sort)}
    <p class="catalog-filter__count" data-qb="period"></p>
  </div>
  <div class="catalog-filter__panel" id="filter-panel" hidden>
    ${Pills('selection', common.showLast, periods)}
    ${
      hasGames &&
      html`
        <fieldset>
          <legend>Game</legend>
          <button type="button" class="catalog-filter__pill" data-qb-selector="showAllGamesPopup">${ChosenGameTmpl(game)}</button>
        </fieldset>`
    }
    ${
      types.length > 0 &&
      html`
        <label class="input-group">
          <span class="input-group__label">Transaction Type</span>
          <select class="input-group__field" name="transaction-option">
            ${types.map((name) => html`<option value="${name}" ${name === type && 'selected'}>${name}</option>`)}
          </select>
        </label>`
    }
  </div>
  ${hasOrders && html`<div class="catalog-filter__panel" id="sort-panel" hidden>${Pills('sort', 'Sorting Order', orders)}</div>`}`;
