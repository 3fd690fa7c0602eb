/*
 * Markup of the popup that shows the next wording of a consent and lets the player accept it. The
 * message names the consent by the short description of its latest version, or else by its name.
 */
import type { ConsentModel } from 'site/externalServices/qb/js/models/ConsentModel';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, markupOf, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { bodyOf } from './ConsentsComponentTmpl';

const { gdpr } = common;

export const UpdateConsentPopupTmpl = (consent: ConsentModel) => {
  const { name, lastUpdateTime } = consent.attributes;
  // A lastUpdateTime of 0 leaves the date line out. The body goes through markupOf because bodyOf
  // has put <br> tags in it.
  return html`
    <div class="popup__dialog">
      <h3 class="popup__title">${gdpr.updateConsent}</h3>
      <p>${t(gdpr.termsHaveChangedMessage, consent.getLatestVersion().shortDescription || name)}</p>
      ${!!lastUpdateTime && html`<p class="list__detail">${common.updated}: ${commonutils.formatDate(lastUpdateTime, common.dateFormats.genericDateFormat)}</p>`}
      <h4 class="card__title">${common.allow} ${name}</h4>
      <div class="popup__text">${markupOf(bodyOf(consent.getNextVersion()))}</div>
      <div class="popup__actions">
        <button type="button" class="btn btn--primary btn--block" data-qb="updateConsent">${gdpr.updateConsent}</button>
      </div>
    </div>`;
};
