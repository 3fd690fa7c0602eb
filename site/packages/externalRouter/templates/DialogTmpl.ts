/*
 * Builds the page that warns before the player leaves. DialogView binds its clicks to the two
 * button ids and hides the confirm button by its id, so they have to change together.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export const DialogTmpl = () => html`
  <div class="page">
    <section class="empty-state">
      <span class="empty-state__icon">${icon('external-link')}</span>
      <p class="empty-state__text">${t(common.redirectWarning)}</p>
    </section>
    <div class="bottom-bar">
      <button type="button" id="dialogConfirm" class="btn btn--primary">${common.continue}</button>
      <button type="button" id="dialogBack" class="btn btn--light">${common.back}</button>
    </div>
  </div>`;
