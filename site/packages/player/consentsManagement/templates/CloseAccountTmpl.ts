/*
 * Markup of the page that offers two ways to close an account, keeping the data or deleting it.
 * The data-qb values "close" and "deleteAndClose" are what CloseAccountView binds its clicks to,
 * so they have to change together.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

const { gdpr } = common;

export const CloseAccountTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${gdpr.closeAccount}</h1>
    <section class="document">
      <h2>${gdpr.weAreSadToSeeYouGo}</h2>
      ${t(gdpr.closeAccountMessage)}
    </section>
    <section class="card">
      <h2 class="card__title">${gdpr.closeAccount}</h2>
      <p>${gdpr.closeYourAccountBoxBody}</p>
      <button type="button" class="btn btn--light" data-qb="close">${gdpr.requestClosure}</button>
    </section>
    <section class="card">
      <h2 class="card__title">${gdpr.deleteAndClose}</h2>
      <p>${gdpr.deleteAndCloseBody}</p>
      <button type="button" class="btn btn--danger" data-qb="deleteAndClose">${gdpr.deleteAndCloseBtnCaption}</button>
    </section>
  </div>`;
