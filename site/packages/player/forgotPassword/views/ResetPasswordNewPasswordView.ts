/*
 * Sets a new password with the token from the route. handlePageChange keeps the token, the form
 * collects the password twice, and send passes the password and token to the service. Success
 * shows a message and leads to the start page; onFailure decides whether the player may try again
 * here or is led to the sign-in.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { FieldTmpl } from 'site/js/templates/FieldTmpl';
import { html } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { isUnanswered } from 'site/packages/player/utils/isUnanswered';
import { ResetPasswordPageTmpl } from '../templates/ResetPasswordPageTmpl';
import { ResetPasswordValidator } from '../utils/passwordRules';
import { ResetPasswordView } from './ResetPasswordView';

/**
 * Reads the code from the JSON body of a failed reply. An error without a request or a JSON body
 * gives undefined instead of throwing.
 */
const codeOf = (error: unknown) =>
  (error as { request?: { responseJSON?: { code?: string } } } | undefined)?.request?.responseJSON?.code;

/** Where the link in the mail leads. */
export class ResetPasswordNewPasswordView extends ResetPasswordView {
  #token = '';

  /**
   * The token is stored first, because send reads it from the field when the form goes out.
   */
  handlePageChange(token: string) {
    this.#token = token;
    return this.changePage();
  }

  override getTemplate() {
    const password = { type: 'password', autocomplete: 'new-password' } as const;
    const fields = html`
      ${FieldTmpl({ ...password, name: 'password', label: common.passwordStar })}
      ${FieldTmpl({ ...password, name: 'confirmPassword', label: common.confirmPasswordStar, isLast: true })}`;
    return ResetPasswordPageTmpl(common.resetPasswordTip, fields);
  }

  override formOptions() {
    return ResetPasswordValidator();
  }

  override async send() {
    await this.during(externalservicemanager.resetPassword(String(this.$('#password').val()), this.#token));
    SiteAnalyticsManager.execute('reset_password-submit-success');
    this.showInfo(common.passwordChanged, common.successCallbackGenericTitle, '#');
  }

  /**
   * An unanswered request and an old password both lead away to the sign-in. Other errors, such as
   * the code INCORRECT_DATA, go to the base class and cause no redirect.
   */
  override onFailure(error: unknown) {
    SiteAnalyticsManager.execute('reset_password-submit-error');
    // The link in the mail may be used up.
    if (isUnanswered(error)) this.#leadToSignIn(common.changePwdUnconfirmed);
    // The player knows the password after all.
    else if (codeOf(error) === 'PASSWORD_OLD_EQUAL_TO_NEW') this.#leadToSignIn(UserError.textOf(error));
    else super.onFailure(error);
  }

  #leadToSignIn(reason: string) {
    // Handed over uncalled, so that the login popup does not open on top of the alert right away.
    const signIn = () => messagebus.publish(EVENTS.OPEN_LOGIN_POPUP);
    this.showAlert(reason, common.failureCallbackGenericTitle, '#', signIn);
  }
}
