/*
 * Renders the page where the player picks a favourites group for one game. Until the groups are
 * there it shows a skeleton; then it offers the named groups of the game's kind and, where there
 * is room, a button for a new one. Each group's button carries the id and name of its group, so
 * that a handler can read the choice from the markup.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { FavoriteGroupModel } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { gameImage } from 'site/skin/images';
import 'site/skin/favorites.css';

interface GroupChoice {
  game: GameConfig;
  /** Not there while they are read. */
  groups?: readonly FavoriteGroupModel[];
  isCopy?: boolean;
}

export const CopyFavoriteGamesTmpl = ({ game, groups, isCopy }: GroupChoice) => {
  const named = groups?.filter((group) => !group.isFree()) ?? [];
  // Keno goes only with keno. Boolean turns a missing isKeno into false, which strict equality can
  // then match.
  const offered = named.filter((group) => group.isKeno() === Boolean(game.isKeno));
  // Counted before the split by kind, so a named keno group uses up a place too.
  const areAllTaken = named.length === mobileconfig.maximumFavoriteGroups;
  // Undefined groups give no button beside the skeleton. A keno game loses it as soon as one keno
  // group is offered.
  const canCreate = groups && !areAllTaken && !(game.isKeno && offered.length);
  return html`
    <div class="page">
      <header class="favorites__head">
        <img src="${gameImage(game)}" alt="${game.displayName}">
        <h1 class="page__title">${isCopy || areAllTaken ? 'Copy Game to a Group' : common.createNewFavorite}</h1>
      </header>
      ${!groups && html`<span class="skeleton skeleton--card" aria-busy="true"></span>`}
      ${
        canCreate &&
        html`<button type="button" class="btn btn--primary btn--block" data-qb-selector="createNewGroupButton">${icon('plus')} ${common.createNewGroupButton}</button>`
      }
      ${offered.length > 0 && html`<ul class="list">${offered.map(Group)}</ul>`}
    </div>`;
};

const Group = ({ attributes: { id, name } }: FavoriteGroupModel) => html`
  <li>
    <button type="button" class="list__row" data-qb-selector="addToGroup" data-group-id="${id}" data-group-name="${name}">
      <span class="list__icon">${icon('heart')}</span>
      <span class="list__main"><span class="list__title">${name}</span></span>
      ${icon('chevron-right')}
    </button>
  </li>`;
