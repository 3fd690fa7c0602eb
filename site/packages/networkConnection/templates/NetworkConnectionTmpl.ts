/*
 * Draws the no-network page from markup, translated texts and a picture that is inlined into the
 * bundle.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
// Part of the code: it cannot be fetched when it is needed.
import noConnection from 'site/skin/images/no-connection.svg?inline';

/**
 * The view binds its click handler to the button's `data-qb-selector` value, so both must be
 * renamed together.
 */
export const NetworkConnectionTmpl = () => html`
  <section class="empty-state">
    <img class="empty-state__picture" src="${noConnection}" alt="No Internet connection" width="200" height="160">
    <h1 class="empty-state__title">${t(common.noInternetConnection.heading)}</h1>
    <p class="empty-state__text">${t(common.noInternetConnection.body)}</p>
    <button type="button" class="btn btn--primary btn--block" data-qb-selector="reload">Reload</button>
  </section>`;
