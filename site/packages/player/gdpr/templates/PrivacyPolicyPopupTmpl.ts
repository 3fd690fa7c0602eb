/*
 * Lays out the privacy policy for the popup, or a failure notice when there is no policy. The
 * notice comes without the bar at the bottom, so there is no button to accept something that could
 * not be read.
 */
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, markupOf } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/privacy-policy.css';

/** A content document. */
export interface PrivacyPolicy {
  /** Markup, written with entities. */
  content: string;
  /** An ISO text. */
  lastUpdatedTime: string;
}

const PolicyTmpl = ({ content, lastUpdatedTime }: PrivacyPolicy, hasChanged: boolean) => {
  // An empty date leaves out just the line with the date, not the notice of the change.
  const date = commonutils.formatDate(lastUpdatedTime, 'M/D/YYYY');
  // The button starts disabled and has to be enabled from outside. `markupOf` is needed because
  // the content comes with entities, which would otherwise be shown as text.
  return html`
  ${
    hasChanged &&
    html`<p><b>${common.gdpr.policyUpdated}</b>${!!date && html`<br>${common.gdpr.policyUpdateDate}: ${date}`}</p>`
  }
  <div class="document">${markupOf(content)}</div>
  <div class="bottom-bar">
    <div id="message" role="alert"></div>
    <button type="button" class="btn btn--primary btn--block" data-qb-selector="submitBtn" disabled>${common.accept}</button>
  </div>
  <span class="privacy-policy__end"></span>`;
};

/** `hasChanged` since the player has accepted it. */
export const PrivacyPolicyPopupTmpl = (policy: PrivacyPolicy | undefined, hasChanged: boolean) => html`
  <div id="privacyPolicyPopup" class="privacy-policy">
    <h1 class="page__title">${common.privacyPolicy}</h1>
    ${policy ? PolicyTmpl(policy, hasChanged) : FailedTmpl(common.unableToLoadContent)}
  </div>`;
