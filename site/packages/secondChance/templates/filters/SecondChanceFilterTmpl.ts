/*
 * Builds the markup of a filter for lists of draws: a bar with toggles and an empty status line
 * for a count, and two panels that start hidden. The first panel holds the games, as radios or as
 * a single button, and the caller's own choices; the second holds one button for each order. Only
 * markup comes out of it: opening the panels and reacting to a choice is up to the code that
 * renders it.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/catalog-filter.css';
import 'site/skin/second-chance.css';

export interface FilterChoice<Value extends string = string> {
  name: string;
  value: Value;
}

export interface FilterLists {
  /** Heads the choices, of which one holds. */
  title: string;
  choices: readonly FilterChoice[];
  /** The one that holds at first. */
  chosen?: string;
  /** The games to choose from in the panel; else one is chosen in a popup. */
  games?: readonly FilterChoice[];
  orders: readonly FilterChoice[];
}

/**
 * The panel's name goes into aria-controls, so it must equal the id of a panel in the same markup.
 */
const Toggle = (panel: string, text: string) => html`
  <button type="button" class="btn btn--light btn--small catalog-filter__toggle" aria-expanded="false" aria-controls="${panel}">
    ${text}${icon('chevron-down')}
  </button>`;

const Group = (title: string, content: Markup) => html`
  <fieldset><legend>${title}</legend><div class="catalog-filter__pills">${content}</div></fieldset>`;

/**
 * The default applies only when chosen is undefined and checks the first choice. A chosen value
 * that matches none of the choices leaves the group with nothing checked.
 */
const Radios = (name: string, choices: readonly FilterChoice[], chosen = choices[0]?.value) => html`
  ${choices.map(
    (choice) => html`
      <label class="catalog-filter__pill">
        <input type="radio" name="${name}" value="${choice.value}" ${choice.value === chosen && 'checked'}>${choice.name}
      </label>`,
  )}`;

const GameButton = html`
  <button type="button" class="catalog-filter__pill" data-element="gameFilterLabel">${common.AllGames}</button>`;

/**
 * Without orders the sort toggle is left out, while its panel stays in the markup, hidden and
 * empty. The first order is the one marked as pressed, so a caller has to put the order it starts
 * with first.
 */
export const SecondChanceFilterTmpl = ({ title, choices, chosen, games, orders }: FilterLists) => html`
  <div class="catalog-filter__bar second-chance__bar">
    ${Toggle('filterPanel', common.showMeResultsFor)}
    ${orders.length > 0 && Toggle('sortPanel', common.sort)}
    <p class="catalog-filter__count" role="status"></p>
  </div>
  <div class="catalog-filter__panel" id="filterPanel" hidden>
    ${Group(common.gameProgram, games ? Radios('type', games) : GameButton)}
    ${Group(title, Radios('choice', choices, chosen))}
  </div>
  <div class="catalog-filter__panel" id="sortPanel" hidden>
    <div class="catalog-filter__pills">
      ${orders.map(
        ({ name, value }, index) => html`
          <button type="button" class="catalog-filter__pill" aria-pressed="${String(index === 0)}" data-order="${value}">${name}</button>`,
      )}
    </div>
  </div>`;
