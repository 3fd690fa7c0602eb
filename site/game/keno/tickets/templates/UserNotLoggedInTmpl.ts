/*
 * Renders the notice for a player who is not logged in, with a login button that is found by its
 * selector.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const UserNotLoggedInTmpl = () => html`
  <section class="empty-state empty-state--part">
    <p class="empty-state__text">${common.notLoggedinMessage}</p>
    <button type="button" class="btn btn--primary" data-qb-selector="loginButton">${common.notLoggedinButton}</button>
  </section>`;
