/*
 * Lets a player replace the password and then leads back to the personal data. The form's rules
 * check the input, send passes both passwords to the platform, and onFailure chooses the words for
 * what went wrong. Refused input and failed requests are counted as errors in the analytics, a
 * completed change as a success.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { FormPageView } from 'site/js/views/FormPageView';
import { common } from 'site/nls/i18n';
import { ChangePasswordTmpl } from '../templates/ChangePasswordTmpl';
import { isUnanswered } from '../utils/isUnanswered';
import { savedShown } from '../utils/savedShown';

const report = (outcome: 'success' | 'error') => SiteAnalyticsManager.execute(`change_password-submit-${outcome}`);

export class ChangePasswordView extends FormPageView {
  readonly #backUrl = '#myAccount/myInfo';

  override render() {
    // The back button, the panels and the template share one address, so that every way back ends
    // on the same page.
    navmanager.backButtonUrl = this.#backUrl;
    this.renderPanels({ backUrl: this.#backUrl });
    return super.render();
  }

  override getTemplate() {
    return ChangePasswordTmpl(this.#backUrl);
  }

  /**
   * The old password only has to be filled in. Its pattern is not checked, so one that does not
   * fit today's rule can still be replaced; the pattern applies to the new one.
   */
  override formOptions() {
    return {
      armedBy: '#newPassword',
      // Input that the rules refuse counts as an error too, though no request goes out.
      onInvalid: () => report('error'),
      rules: {
        oldPassword: { required: true, trimSpaces: true },
        newPassword: {
          required: true,
          trimSpaces: true,
          regex: common.passwordRegex,
          doesNotContainUserName: true,
          notEqualTo: '#oldPassword',
        },
        confirmnewpassword: {
          required: true,
          trimSpaces: true,
          doesNotContainUserName: true,
          equalToJIT: '#newPassword',
        },
      },
      messages: {
        oldPassword: { required: common.changePwdOldReq },
        newPassword: {
          required: common.changePwdNewReq,
          regex: common.changePwdRegex,
          doesNotContainUserName: common.changePwdNewDoesNotContainUserName,
          notEqualTo: common.changePwdNewNotEqualTo,
        },
        confirmnewpassword: {
          required: common.confirmPwdReq,
          doesNotContainUserName: common.changePwdNewDoesNotContainUserName,
          equalToJIT: common.registrationConfirmPasswordEqual,
        },
      },
    };
  }

  override async send() {
    const [oldPassword = '', newPassword = ''] = ['#oldPassword', '#newPassword'].map((field) =>
      String(this.$(field).val()),
    );
    await this.during(externalservicemanager.changePassword(oldPassword, newPassword));
    // Reported as soon as the platform has agreed, before the message is shown. A failed change
    // throws above and gets here neither to the message nor to the redirect.
    report('success');
    await this.during(savedShown());
    this.redirect(this.#backUrl);
  }

  /** Not when the session has ended with it: the player is told that already. */
  override onFailure(error: unknown) {
    // Comes before the check of the session, so that a failure which ended the session is counted
    // as well.
    report('error');
    if (!session.isAuthenticated()) return;
    // Without an answer the new password may already be valid, so the player must not read that
    // the change failed. Other errors keep their own text.
    super.onFailure(isUnanswered(error) ? new UserError(common.changePwdUnconfirmed) : error);
  }
}
