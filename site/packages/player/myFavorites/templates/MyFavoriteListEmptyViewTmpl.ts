/*
 * Renders what stands in place of the groups when there are none. Its link passes the text 'null'
 * as the group and 'new' as the flow.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const MyFavoriteListEmptyViewTmpl = () => html`
  <section class="empty-state">
    <span class="empty-state__icon">${icon('heart')}</span>
    <h2 class="empty-state__title">${common.emptyFavoritesTitle}</h2>
    <p class="empty-state__text">${common.emptyFavoritesContent}</p>
    <a href="#myfavorites/showGames/null/new" class="btn btn--gold btn--block">${icon('plus')} ${common.addFavoriteCapital}</a>
  </section>`;
