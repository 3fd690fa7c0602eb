/*
 * Shows the welcome template without a sign, so the logo stands above the greeting. The buttons,
 * closing and callbacks come from WelcomeBasePopupView.
 */
import { common } from 'site/nls/i18n';
import { WelcomePopupTmpl } from '../../templates/newRegistration/WelcomePopupTmpl';
import { WelcomeBasePopupView, type WelcomeOptions } from './WelcomeBasePopupView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    fullWelcome: WelcomeOptions;
  }
}

/** Greets who has just registered. */
export class WelcomeFullRegistrationPopupView extends WelcomeBasePopupView {
  override getTemplate() {
    const { firstName = '', contentModel = {} } = this.options.createElTemplateParams;
    return WelcomePopupTmpl({ greeting: `${common.welcome} ${firstName}`, contentModel });
  }
}
