import type { CmsEndpoint } from 'site/config/contentEndpoints';
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { openHeldPage, saveAcceptance } from 'site/packages/player/utils/acceptance';
import { type PrivacyPolicy, PrivacyPolicyPopupTmpl } from '../templates/PrivacyPolicyPopupTmpl';
import { policyOf } from '../utils/policyOf';

interface PrivacyPolicyOptions extends PopupOptions {
  /** Which one to show; without it the player's own, which has changed. */
  privacyPolicyUrl?: CmsEndpoint;
  /** Goes on from there; without it the page does that was held back. */
  onAnswer?: (accepted: true) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    privacyPolicy: PrivacyPolicyOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    privacyPolicy: true;
  }
}

/** So near to its end, in pixels, the text counts as read. */
const endMargin = 4;

const { FULL, LIGHT } = mobileconfig.registrationLevels;

const ownPolicy = () => {
  const { fullPrivacyPolicy, lightPrivacyPolicy } = mobileconfig.cms.endPoints;
  return session.hasRegistrationLevelName(FULL) ? fullPrivacyPolicy : lightPrivacyPolicy;
};

/** A policy to be read to its end and accepted. Its close control declines: without a `cancelCallback` the player is signed out. */
export class PrivacyPolicyPopupView extends BasePopupView<PrivacyPolicyOptions> {
  override popupType = 'plain-white';
  override popupName = 'privacyPolicy';
  /** None where it cannot be read. */
  #policy?: PrivacyPolicy;
  #hasAccepted = false;
  #end?: IntersectionObserver;

  override events() {
    return {
      'click [data-qb-selector="submitBtn"]': this.submit,
      'click [data-qb-selector="tryAgain"]': this.tryAgain,
    };
  }

  override async beforeOpen() {
    const { privacyPolicyUrl } = this.options;
    try {
      this.#policy = await externalcontentmanager.getContent(privacyPolicyUrl ?? ownPolicy(), policyOf, true);
    } catch {
      console.log('[PrivacyPolicyPopupView] the policy cannot be read');
    }
  }

  override getTemplate() {
    return PrivacyPolicyPopupTmpl(this.#policy, !this.options.privacyPolicyUrl);
  }

  override open() {
    super.open();
    this.#watchEnd();
    native.accessibility?.isScreenReaderRunning((isRunning) => isRunning && this.#allowAccepting());
  }

  override close(cancelled?: boolean) {
    this.#end?.disconnect();
    super.close(cancelled);
  }

  /** Escape and the device's back button only put it off. */
  override dismiss() {
    this.close();
  }

  override closePopup() {
    const declines = this.#policy && !this.#hasAccepted && !this.options.cancelCallback && session.isAuthenticated();
    this.close();
    if (declines) void this.#decline();
  }

  async tryAgain() {
    await this.beforeOpen();
    this.createEl();
    this.#watchEnd();
  }

  async submit() {
    this.#hasAccepted = true;
    this.clearNotifications();
    const button = this.$('[data-qb-selector="submitBtn"]');
    this.disableButton(button);
    try {
      if (this.#isSaved) await saveAcceptance();
    } catch (error) {
      this.enableButton(button);
      this.addNotification(UserError.textOf(error), 'E');
      return;
    }
    this.close(false);
    if (this.options.onAnswer) this.options.onAnswer(true);
    else openHeldPage();
  }

  /** Who has no account of their own yet accepts it with what the opener sends. */
  get #isSaved() {
    const hasAccount = session.hasRegistrationLevelName(LIGHT) || session.hasRegistrationLevelName(FULL);
    return session.isAuthenticated() && (hasAccount || !this.options.onAnswer);
  }

  #allowAccepting() {
    this.#end?.disconnect();
    this.enableButton(this.$('[data-qb-selector="submitBtn"]'));
  }

  #watchEnd() {
    const end = this.$('.privacy-policy__end')[0];
    if (!end) return;
    // On a busy phone one call tells of several changes.
    const onScroll = (changes: IntersectionObserverEntry[]) => {
      if (changes.some(({ isIntersecting }) => isIntersecting)) this.#allowAccepting();
    };
    this.#end = new IntersectionObserver(onScroll, {
      root: this.el.closest('.popup__scroll'),
      rootMargin: `${endMargin}px`,
    });
    this.#end.observe(end);
  }

  async #decline() {
    await session.logout();
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    const wayOn = navutils.isHomePage() ? undefined : '#';
    this.showAlert(common.tandcPopupDeclineAlert, common.failureCallbackGenericTitle, wayOn);
  }
}
