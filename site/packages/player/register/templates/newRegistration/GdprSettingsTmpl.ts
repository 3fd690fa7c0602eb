/*
 * Lays out the consents card and the terms; the userConsents div stays empty until
 * GdprSettingsView.fill appends the consents component to it.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { CardTmpl } from '../fields/CardTmpl';
import { TermsTmpl } from '../fields/TermsTmpl';

export const GdprSettingsTmpl = () => html`
  ${CardTmpl({
    heading: 'Consents and alert',
    fields: html`
      <p class="card__text">${t(common.lightRegistration.consentMainDescription)}</p>
      <div data-qb-selector="userConsents"></div>`,
  })}
  ${TermsTmpl()}`;
