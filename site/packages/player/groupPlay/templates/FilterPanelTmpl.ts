/*
 * Draws the filters for a list of groups, filled in from the present filter: games, names, and
 * then either a switch or a price range. The panel starts hidden and its toggle says so with
 * aria-expanded, so whoever opens it has to change both. The chosenFilters span is left empty for
 * a script to fill.
 */
import type { GroupFilter } from 'site/externalServices/qb/js/models/GroupsCollection';
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import 'site/skin/catalog-filter.css';
import 'site/skin/group.css';

const texts = common.groupPlay;

/**
 * A screen reader reads the hint in aria-label instead of the visible label. The name doubles as
 * the selector, so renaming a field changes both.
 */
const Field = (name: string, label: string, hint: string, value = '', inputmode: 'text' | 'decimal' = 'text') => html`
  <label class="input-group">
    <span class="input-group__label">${label}</span>
    <input class="input-group__field" type="text" inputmode="${inputmode}" name="${name}" data-qb-selector="${name}" value="${value}"
      aria-label="${hint}" autocomplete="off" autocorrect="off" spellcheck="false" enterkeyhint="search">
  </label>`;

/**
 * The filter holds cents, the field shows dollars: 1250 becomes "12.5", without a padded zero. A
 * missing price or a 0 leaves the field empty.
 */
const inDollars = (cents: GroupFilter['minPrice']) => (cents ? String(Number(cents) / 100) : '');

interface FilterPanel {
  filter: GroupFilter;
  games: readonly GameConfig[];
  /** Of the groups that the player is in. */
  isMine: boolean;
}

/**
 * A game counts as chosen by its apiName, unlike in the form for a new group, which goes by
 * classname. For the player's own groups the switch is on only if availability is exactly false,
 * so an unset filter leaves it off.
 */
export const FilterPanelTmpl = ({ filter, games, isMine }: FilterPanel) => html`
  <div class="catalog-filter__bar">
    <button type="button" class="btn btn--light btn--small catalog-filter__toggle" data-qb-selector="filter-panel-toggle" aria-expanded="false" aria-controls="groupFilters">
      ${texts.filterLabel} <span data-qb-selector="chosenFilters"></span>${icon('chevron-down')}
    </button>
  </div>
  <form class="catalog-filter__panel" id="groupFilters" data-qb-selector="filter-panel" novalidate hidden>
    <fieldset>
      <legend>${texts.games}</legend>
      <div class="group-games">
        ${games.map(
          (game) => html`
            <button type="button" class="group-games__game" data-qb-selector="gameName" data-value="${game.apiName}" aria-pressed="${String(game.apiName === filter.activity)}">
              <img src="${gameImage(game)}" alt="${texts.playGame} ${game.displayName}">
            </button>`,
        )}
      </div>
    </fieldset>
    <div class="form__row">
      ${Field('captainName', 'Captain Name', texts.enterCaptainName, String(filter.leaderName ?? ''))}
      ${Field('memberName', 'Member Name', texts.enterMemberName, String(filter.memberName ?? ''))}
    </div>
    ${
      isMine
        ? html`
          <label class="switch">
            <input type="checkbox" role="switch" data-qb-selector="activeInactive" ${filter.availability === false && 'checked'}> ${texts.showDeactivatedGroup}
          </label>`
        : html`
          <fieldset>
            <legend>${texts.joiningCost}</legend>
            <div class="form__row">
              ${Field('priceFrom', 'From', texts.minCost, inDollars(filter.minPrice), 'decimal')}
              ${Field('priceTo', 'To', texts.maxCost, inDollars(filter.maxPrice), 'decimal')}
            </div>
          </fieldset>`
    }
  </form>`;
