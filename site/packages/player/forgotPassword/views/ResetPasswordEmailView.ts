/*
 * Takes an e-mail address, looks up its security question and leads on to the page that asks it.
 * The form is checked by the shared rules before send does the lookup; errors from send reach
 * onFailure, which records them and leaves the display to the base class.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { EmailFieldTmpl } from '../templates/EmailFieldTmpl';
import { ResetPasswordPageTmpl } from '../templates/ResetPasswordPageTmpl';
import { ForgotPasswordValidator } from '../utils/passwordRules';
import { ResetPasswordView } from './ResetPasswordView';

/** Finds the player's security question by the e-mail address. */
export class ResetPasswordEmailView extends ResetPasswordView {
  override getTemplate() {
    return ResetPasswordPageTmpl(common.resetPasswordHeaderTip, EmailFieldTmpl());
  }

  override formOptions() {
    const onInvalid = () => SiteAnalyticsManager.execute('login-forgot_username-submit_error');
    return { ...ForgotPasswordValidator(), onInvalid };
  }

  override async send() {
    const email = String(this.$('#forgotPasswordEmail').val());
    const { model } = await this.during(externalservicemanager.getSecurityQuestions(email, 'email'));
    // Only the first question is used. An empty list falls back to an empty object, so id is
    // undefined and the next line stops with a message.
    const { id, question } = model.models[0]?.attributes ?? {};
    if (id === undefined) throw new UserError(common.securityQuestionNotFound);
    SiteAnalyticsManager.execute('login-forgot_username-submit_success');
    // Each part is encoded because it becomes one segment of the route; a slash inside it would
    // otherwise split it. A missing question becomes an empty segment.
    this.redirect(
      `#player/resetPassword/question/${[id, question, email].map((part) => encodeURIComponent(part ?? '')).join('/')}`,
    );
  }

  override onFailure(error: unknown) {
    SiteAnalyticsManager.execute('login-forgot_password-submit_error');
    super.onFailure(error);
  }
}
