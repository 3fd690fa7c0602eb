/*
 * Builds the form that searches past draws. The number inputs come from numberFields, so their
 * count, names and lengths follow the game, and the time is either a period or a month and year,
 * on two tabs. Hiding a tab's panel does not take its fields out of the form, so their values are
 * still there when the whole form is read.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { type NumberField, numberFields } from '../utils/numberFields';

const texts = common.winningNumbersSection;
/**
 * The oldest year on offer, itself included.
 */
const firstYear = 1998;
/**
 * Ordered as Date counts months, from 0. The position becomes the option's value, so January is 0
 * and December 11. Leaving out the day means the first, which exists in every month.
 */
const months = Array.from({ length: 12 }, (_, month) =>
  new Date(2000, month).toLocaleString('en-US', { month: 'long' }),
);

/** What the player may look for among past draws: numbers, and a time; in keno also one draw. */
export const WinningNumbersSearchTmpl = (game: GameConfig) => html`
  <form class="form" novalidate>
    ${game.isKeno && DrawNumber()}
    <fieldset class="input-group" data-qb-selector="group-error-container">
      <legend class="input-group__label">${titleOf(game)}:</legend>
      <div class="draw-search__numbers" data-qb-selector="searchNumbers">${numberFields(game).map(NumberInput)}</div>
    </fieldset>
    <div>
      <div class="tabs" role="tablist">
        ${Tab('winningNumbersSearchPeriod', common.periodofTime, true)}
        ${Tab('winningNumbersSearchSpecific', common.specificTime, false)}
      </div>
      <div id="winningNumbersSearchPeriod" class="draw-search__time choices" role="tabpanel" aria-labelledby="winningNumbersSearchPeriodTab">
        ${Period(7, common.sevenDays)}
        ${Period(30, common.thirtyDays)}
      </div>
      <div id="winningNumbersSearchSpecific" class="draw-search__time form__row" role="tabpanel" aria-labelledby="winningNumbersSearchSpecificTab" hidden>
        ${Choice(
          'Month',
          common.month,
          months.map((month, index) => html`<option value="${index}">${month}</option>`),
        )}
        ${Choice('Year', common.year, yearsBack())}
      </div>
    </div>
    <div class="form__row">
      <button type="button" class="btn btn--light" data-qb-selector="reset-button">${common.reset}</button>
      <button type="submit" class="btn btn--primary" data-qb-selector="search-button">${common.search}</button>
    </div>
  </form>`;

/**
 * Keno is tested first and so wins over the pick game flag.
 */
const titleOf = ({ isKeno, isPickGame }: GameConfig) => {
  if (isKeno) return texts.searchMyNumbers;
  return isPickGame ? common.drawNumbers : texts.searchWinningNumbers;
};

const DrawNumber = () => html`
  <div class="input-group">
    <label class="input-group__label" for="kenoSearchByTicketNumber">${texts.searchByDraw}:</label>
    <input class="input-group__field" id="kenoSearchByTicketNumber" name="drawNumber" inputmode="numeric" autocomplete="off" placeholder="e.g. 1283982" aria-label="Search by Ticket Number">
  </div>`;

/**
 * The length limits only how many characters can be typed. The field's range is not applied here,
 * so a value such as 99 can be typed into any two-digit field and has to be checked elsewhere.
 */
const NumberInput = ({ name, label, kind, length }: NumberField) => html`
  <span><input class="draw-search__number draw-search__number--${kind}" name="${name}" aria-label="${label}" inputmode="numeric" autocomplete="off" maxlength="${length}" data-group="${kind}"></span>`;

/**
 * The tab's id is the panel's id with `Tab` added, and the panels name that id in
 * `aria-labelledby`, so a change here must be made there too.
 */
const Tab = (panel: string, text: string, isActive: boolean) => html`
  <button type="button" id="${panel}Tab" class="tab" role="tab" aria-selected="${String(isActive)}" aria-controls="${panel}">${text}</button>`;

/**
 * The periods share one field name, so choosing 30 days clears 7. None is checked at the start.
 */
const Period = (days: number, text: string) => html`
  <label class="choice"><input type="radio" name="selection" value="${days}">${text}</label>`;

/**
 * The name serves twice: `Month` gives the id `winningNumbersSearchMonth` and, in lower case, the
 * field name `month`. The first option only repeats the label, so no month or year is chosen at
 * first.
 */
const Choice = (name: 'Month' | 'Year', label: string, options: readonly Markup[]) => html`
  <div class="input-group">
    <label class="input-group__label" for="winningNumbersSearch${name}">${label}</label>
    <select class="input-group__field" id="winningNumbersSearch${name}" name="${name.toLowerCase()}">
      <option value="">${label}</option>
      ${options}
    </select>
  </div>`;

/**
 * Newest first with both ends included, hence the plus one: in 2000 this would give 2000, 1999 and
 * 1998. The year is read on each call, so the list grows without a reload.
 */
const yearsBack = () => {
  const thisYear = new Date().getFullYear();
  return Array.from(
    { length: thisYear - firstYear + 1 },
    (_, back) => html`<option value="${thisYear - back}">${thisYear - back}</option>`,
  );
};
