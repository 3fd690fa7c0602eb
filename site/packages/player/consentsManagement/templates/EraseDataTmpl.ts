/*
 * Markup of the page for withdrawing all consents, with an explanation and one button that
 * EraseDataView finds by its data-qb value.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

const { gdpr } = common;

export const EraseDataTmpl = () => html`
  <div class="page">
    <h1 class="page__title">${gdpr.eraseData}</h1>
    <section class="document">${t(gdpr.eraseDataMessage)}</section>
    <button type="button" class="btn btn--danger btn--block" data-qb="requestDeletion">${gdpr.requestDeletion}</button>
  </div>`;
