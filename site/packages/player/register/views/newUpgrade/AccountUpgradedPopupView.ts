/*
 * Shows the welcome template with a check sign and a fixed greeting, so a first name passed in the
 * options is not used. Buttons, closing and callbacks come from WelcomeBasePopupView.
 */
import { common } from 'site/nls/i18n';
import { WelcomePopupTmpl } from '../../templates/newRegistration/WelcomePopupTmpl';
import { WelcomeBasePopupView, type WelcomeOptions } from '../newRegistration/WelcomeBasePopupView';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    accountUpgraded: WelcomeOptions;
  }
}

/** Tells a player who may use everything from now on. */
export class AccountUpgradedPopupView extends WelcomeBasePopupView {
  override getTemplate() {
    const { contentModel = {} } = this.options.createElTemplateParams;
    return WelcomePopupTmpl({ sign: 'circle-check', greeting: common.accountUpgraded, contentModel });
  }
}
