/*
 * Builds a page with a single switch, named `fingerOptIn`, which starts checked when `isEnabled`
 * is true and has the description as its label.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const MobilePreferencesTmpl = (description: string, isEnabled: boolean) => html`
  <div class="page">
    <h1 class="page__title">${common.optin.title}</h1>
    <div class="card">
      <label class="switch"><input type="checkbox" role="switch" name="fingerOptIn" ${isEnabled && 'checked'}> <span>${t(description)}</span></label>
    </div>
  </div>`;
