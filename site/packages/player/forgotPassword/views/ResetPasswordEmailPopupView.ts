/*
 * Asks for an e-mail address in a popup and requests the reset mail. FormWidget checks the form by
 * the shared rules and calls sendMail; an error thrown there comes back through onFailure and is
 * shown inside the popup.
 */
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { BasePopupView } from 'site/js/views/BasePopupView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { ResetPasswordEmailPopupTmpl } from '../templates/ResetPasswordEmailPopupTmpl';
import { ForgotPasswordValidator } from '../utils/passwordRules';
import { sendPasswordMail, tellMailSent } from '../utils/sendPasswordMail';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    forgotPassword: PopupOptions;
  }
}

/** Asks where the mail goes that leads to a new password. */
export class ResetPasswordEmailPopupView extends BasePopupView {
  override popupType = 'plain-white';

  override getTemplate() {
    return ResetPasswordEmailPopupTmpl();
  }

  override createEl() {
    super.createEl();
    new FormWidget(this.$('form'), {
      ...ForgotPasswordValidator(),
      showsWhetherValid: true,
      send: () => this.sendMail(),
      // An alert would take the popup's place, and the address with it.
      onFailure: (error) => this.addNotification(UserError.textOf(error), 'E'),
      onInvalid: () => SiteAnalyticsManager.execute('login-forgot_username-submit_error'),
    });
  }

  async sendMail() {
    // Removes the notice of an earlier attempt before the new one starts.
    this.clearNotifications();
    await sendPasswordMail(String(this.$('#forgotPasswordEmail').val()));
    // The player may have closed the popup while the request ran; then there is no redirect and no
    // message.
    if (!this.isOpen) return;
    // This popup closes first, because tellMailSent opens another.
    this.close();
    tellMailSent();
  }
}
