/*
 * Renders the page of one favourites group: a skeleton while it is read, a message if that failed,
 * and the list with its sums, filter and buttons once the group is there. A chosen game narrows
 * both the list and the sums, while the filter's options still come from the full list, so that
 * the player can switch straight to another game. Each favourite becomes a shared item row, and
 * one whose game is not known can only be deleted. Handlers find the buttons by data-qb-selector
 * and the favourite by the data-qb-wagerid around them.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { ItemTmpl } from 'site/game/common/templates/ItemTmpl';
import { PlayCountTmpl } from 'site/game/common/templates/PlayCountTmpl';
import { dollars } from 'site/game/common/utils/costLabels';
import { totalOf } from 'site/game/common/utils/gameWagers';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { type Favorite, playable } from '../utils/favoritesIn';
import type { FilledGroup } from '../utils/readGroups';
import { AddToCartText } from './AddToCartText';
import 'site/skin/favorites.css';

/** Without a group it is still being read, or that has failed. */
interface ShownGroup extends Partial<FilledGroup> {
  /**
   * Empty text means that nothing failed; together with a missing group it brings up the skeleton.
   */
  failure: string;
  /**
   * A display name, not a classname, since it is compared with the filter's options. Empty shows
   * all.
   */
  filteredGame: string;
  isUpdated: boolean;
}

/**
 * The number of games counts each row shown, but the amount sums only the playable ones. A keno
 * group gets no button to delete it.
 */
export const MyFavoriteGamesListTmpl = ({ group, favorites = [], failure, filteredGame, isUpdated }: ShownGroup) => {
  // With a filter set, favourites without a game drop out as well, because their missing name
  // matches nothing.
  const shown = favorites.filter(({ game }) => !filteredGame || game?.displayName === filteredGame);
  return html`
    <div class="page">
      ${isUpdated && html`<p class="card favorites__notice favorites__notice--good" role="status" data-qb-selector="successMsg">${icon('circle-check')} Update successful.</p>`}
      ${failure !== '' && FailedTmpl(failure)}
      ${!group && failure === '' && Shape()}
      ${
        group &&
        html`
          <div class="favorites__bar">
            <p class="favorites__sums">
              <span>Games: <b>${shown.length}</b></span>
              <span>Amount: <b data-qb-selector="groupAmount">${dollars(totalOf(playable(shown)))}</b></span>
            </p>
            ${Filter(favorites, filteredGame)}
          </div>
          <ul class="wager-list">${shown.map(Item)}</ul>
          ${!group.isKeno() && html`<button type="button" class="btn btn--text btn--block" data-qb-selector="favoritesGroupDeleteGroupButton">${icon('trash-2')} ${common.deleteGroup}</button>`}
          <div class="bottom-bar">
            <button type="button" class="btn btn--gold btn--block" data-qb-selector="addAnotherGame">${common.addAnotherGame}</button>
          </div>`
      }
    </div>`;
};

const Shape = () => html`
  <div class="wager-list" aria-busy="true">
    <span class="skeleton skeleton--title"></span>
    <span class="skeleton skeleton--card"></span>
    <span class="skeleton skeleton--card"></span>
  </div>`;

const Filter = (favorites: readonly Favorite[], filteredGame: string) => {
  // The set keeps each name once, in order of first appearance: three favourites of two games give
  // two options beside the one for all.
  const names = new Set(playable(favorites).map(({ game }) => game.displayName));
  return html`
    <select class="input-group__field" data-qb-selector="favoritesGroupViewFilter" aria-label="Games shown">
      <option value="">Show all</option>
      ${[...names].map((name) => html`<option value="${name}" ${name === filteredGame && 'selected'}>${name}</option>`)}
    </select>`;
};

const Item = (favorite: Favorite) => {
  const { id, wager, game } = favorite;
  // Where the game is not known, the wager's own gameName still names the row, so the player can
  // tell what is being deleted.
  const name = game?.displayName ?? wager.get('gameName') ?? '';
  return ItemTmpl({
    id,
    name,
    classname: game?.classname,
    detail:
      game &&
      html`<span class="favorite-group__facts">${PlayCountTmpl(wager.get('boards').length)} <span>Draws: ${wager.get('duration')}</span></span>`,
    cost: game ? Cost(favorite, name) : '',
    body: html`<div class="favorite-group__game" data-qb-wagerid="${id}">${game ? Actions(favorite, game) : DeleteButton()}</div>`,
  });
};

/**
 * The button's aria-controls has to match the id of the panel in Actions, more- and the
 * favourite's id. A wager without a price is shown as zero.
 */
const Cost = ({ id, wager }: Favorite, name: string) => html`
  <span class="favorite-group__cost">
    ${dollars(wager.get('price') ?? 0)}
    <button type="button" class="btn btn--icon" data-qb-selector="favoritesGroupGameActionsButton" aria-expanded="false" aria-controls="more-${id}" aria-label="More for ${name}">${icon('ellipsis')}</button>
  </span>`;

/**
 * Keno gets no cart button. The link to the wizard ends in /1 for a pick game, which fills the
 * route's optional step: favourite 12 of group 3 gives editwizard/3/12, the classname and then /1.
 */
const Actions = ({ id, groupId }: Favorite, { classname, isKeno, isPickGame }: GameConfig) => html`
  <div class="favorite-group__play">
    <button type="button" class="btn btn--light btn--small" data-qb-selector="quickBuy" data-qb-apptype="venuo default">${common.quickBuy}</button>
    ${!isKeno && html`<button type="button" class="btn btn--light btn--small" data-qb-selector="addToCart">${AddToCartText()}</button>`}
    <button type="button" class="btn btn--light btn--small" data-qb-selector="favoritesGroupPlayslipButton">${icon('qr-code')} ${common.Playslip}</button>
  </div>
  <div class="favorite-group__play" id="more-${id}" data-qb-selector="favoritesItemMoreActionsPanel" hidden>
    ${DeleteButton()}
    <button type="button" class="btn btn--text btn--small" data-qb-selector="favoritesGroupCopyGameButton">${common.copyGame}</button>
    <a href="#myfavorites/editwizard/${groupId}/${id}/${classname}${isPickGame && '/1'}" class="btn btn--text btn--small">${common.seeEditGameDetails}</a>
  </div>`;

/**
 * Stands in the hidden panel where the game is known and by itself where it is not. It carries no
 * id; the element around it does.
 */
const DeleteButton = () =>
  html`<button type="button" class="btn btn--text btn--small" data-qb-selector="favoritesGroupDeleteGameButton">${common.deletes}</button>`;
