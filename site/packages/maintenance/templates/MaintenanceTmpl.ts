/*
 * Draws the maintenance notice, an icon above a title and two paragraphs, from translated texts
 * alone and without any data.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const MaintenanceTmpl = () => html`
  <section class="empty-state">
    <span class="empty-state__icon">${icon('wrench')}</span>
    <h1 class="empty-state__title">${t(common.maintenanceTitle)}</h1>
    <p class="empty-state__text">${t(common.maintenanceMsg1)}</p>
    <p class="empty-state__text">${t(common.maintenanceMsg2)}</p>
  </section>`;
