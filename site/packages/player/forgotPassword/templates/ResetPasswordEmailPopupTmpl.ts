/*
 * Lays out the popup that asks for the e-mail address. The empty message element has the alert
 * role, so a text put there later is announced. With novalidate, the browser's own checks stay out
 * of the way.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { EmailFieldTmpl } from './EmailFieldTmpl';

export const ResetPasswordEmailPopupTmpl = () => html`
  <form class="popup__dialog form" novalidate>
    <h2 class="popup__title">${common.forgotYourPassword}</h2>
    <div id="message" role="alert"></div>
    <p>${common.forgotPasswordBody}</p>
    <p>${common.forgotPasswordNote}</p>
    ${EmailFieldTmpl()}
    <p class="input-group__hint">${t(common.forgotPasswordImportant)}</p>
    <button type="submit" class="btn btn--primary btn--block">${common.Confirm}</button>
  </form>`;
