/*
 * Renders the player's groups as cards beneath a short introduction. Each card has the group's
 * total, the number of its favourites and a link to its page; the buttons for playing appear only
 * if at least one favourite is playable. The card carries the group's id for the buttons inside
 * it. A keno group cannot be deleted from here.
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { totalOf } from 'site/game/common/utils/gameWagers';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { playable } from '../utils/favoritesIn';
import type { FilledGroup } from '../utils/readGroups';
import { AddToCartText } from './AddToCartText';

export const MyFavoriteGroupsListViewTmpl = (groups: readonly FilledGroup[]) => html`
  <section class="favorites__intro">
    <h2 class="card__title">${common.myFavoritesTitle}</h2>
    <p class="card__text">${common.myFavoritesHeaderContent}</p>
  </section>
  <ul class="wager-list">${groups.map(Group)}</ul>`;

const Group = ({ group, favorites }: FilledGroup) => {
  const { id, name } = group.attributes;
  // The total and the buttons for playing go by this list, the number of games by all favourites:
  // with three of which two are playable, the card says 3 Games but sums two.
  const wagers = playable(favorites);
  // A single keno favourite takes the cart button from the whole group; the playslip button stays.
  const hasKeno = wagers.some(({ game }) => game.isKeno);
  return html`
    <li class="card favorite-group" data-qb-groupid="${id}">
      <div class="favorite-group__head">
        <h3 class="card__title">${name}</h3>
        <b class="favorite-group__total">${dollars(totalOf(wagers))}</b>
        <span class="card__text">${favorites.length} Games</span>
      </div>
      ${
        wagers.length > 0 &&
        html`
          <div class="favorite-group__play">
            ${
              !hasKeno &&
              html`<button type="button" class="btn btn--light btn--small" data-qb-selector="favoritesGroupAddToCart">${AddToCartText()}</button>`
            }
            <button type="button" class="btn btn--light btn--small" data-qb-selector="favoritesGroupPlayslip">${icon('qr-code')} ${common.Playslip}</button>
          </div>`
      }
      <div class="favorite-group__more">
        <a href="#myfavorites/edit/${id}" class="btn btn--text btn--small" aria-label="${common.seeDetails} ${name}">${common.seeDetails} ${icon('chevron-right')}</a>
        ${!group.isKeno() && html`<button type="button" class="btn btn--icon" data-qb-selector="favGroupDelete" aria-label="${common.deletes} ${name}">${icon('trash-2')}</button>`}
      </div>
    </li>`;
};
