/*
 * Renders the summary page in one of three states. Undefined groups give a skeleton and a disabled
 * create button; an empty list gives the empty state, whose own link replaces that button;
 * otherwise the cards are shown. Visitors who are not signed in also get a warning, but not before
 * the groups are read.
 */
import { html } from 'site/js/utils/common/html';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import type { FilledGroup } from '../utils/readGroups';
import { MyFavoriteGroupsListViewTmpl } from './MyFavoriteGroupsListViewTmpl';
import { MyFavoriteListEmptyViewTmpl } from './MyFavoriteListEmptyViewTmpl';
import 'site/skin/favorites.css';

/** Without groups they are still being read. */
export const MyFavoritesSummaryTmpl = (groups?: readonly FilledGroup[]) => html`
  <div class="page">
    <h1 class="page__title">${common.pageTitles['#myfavorites']}</h1>
    ${
      groups &&
      !session.isAuthenticated() &&
      html`<p class="card favorites__notice" data-qb-apptype="venuo default">${common.looseFavsWarning}</p>`
    }
    ${!groups && Shape()}
    ${groups && (groups.length ? MyFavoriteGroupsListViewTmpl(groups) : MyFavoriteListEmptyViewTmpl())}
    ${
      (!groups || groups.length > 0) &&
      html`
        <div class="bottom-bar">
          <button type="button" class="btn btn--gold btn--block" data-qb-selector="createFavorite" ${!groups && 'disabled'}>Create Favorite</button>
        </div>`
    }
  </div>`;

/**
 * The aria-busy attribute tells assistive technology that this part is still loading.
 */
const Shape = () => html`
  <div class="wager-list" aria-busy="true">
    <span class="skeleton skeleton--text"></span>
    <span class="skeleton skeleton--card"></span>
    <span class="skeleton skeleton--card"></span>
    <span class="skeleton skeleton--card"></span>
  </div>`;
