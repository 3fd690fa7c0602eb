import { navutils } from 'site/js/utils/common/NavigationUtils';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import type { WelcomePopupContent } from '../../js/WelcomePopupContent';
import { WelcomePopupTmpl } from '../../templates/newRegistration/WelcomePopupTmpl';

export interface WelcomeOptions extends PopupOptionsWith<{ firstName?: string; contentModel?: WelcomePopupContent }> {
  /** The main button was tapped; runs before its link is followed. */
  onAnswer?: (answer: true) => void;
  /** Runs on the page to which the second button leads, where it may open a popup. */
  onSubButtonCallback?: () => void;
  /** Runs once, however the popup closes. */
  onClose?: () => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    lightWelcome: WelcomeOptions;
  }
}

/** Greets a player, in the words of a content document, and offers what to do next. This one is for a light account. */
export class WelcomeBasePopupView extends BasePopupView<WelcomeOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'click [data-qb-selector="contentButton"]': this.followContent,
      'click [data-qb-selector="subButton"]': this.followSub,
      'click [data-qb-selector="closeButton"]': this.closePopup,
    };
  }

  override getTemplate() {
    const { firstName = '', contentModel = {} } = this.options.createElTemplateParams;
    return WelcomePopupTmpl({ sign: 'circle-check', greeting: `${common.welcome} ${firstName}`, contentModel });
  }

  override close(cancelled?: boolean) {
    if (!this.isOpen) return;
    super.close(cancelled);
    this.options.onClose?.();
  }

  followContent({ currentTarget }: ViewEvent) {
    // The player has chosen where to go: what the opener does for who only closes the popup is left out.
    this.close(false);
    this.options.onAnswer?.(true);
    navutils.redirect(currentTarget.dataset.href);
  }

  followSub({ currentTarget }: ViewEvent) {
    this.close(false);
    navutils.redirect(currentTarget.dataset.href);
    this.options.onSubButtonCallback?.();
  }
}
