/*
 * Signs a player in with typed or scanned credentials and offers the ways to a new password,
 * another voucher or a new account. Both kinds of credentials meet in the private #signIn: it
 * locks the ways out, asks the session, and on success remembers the name, leaves for the wanted
 * page and starts what follows in the background. A failure ends in #refuse, which unlocks the
 * popup and shows the reason. The form and the scan run side by side, so each step after a wait
 * checks that the popup is still open and the form idle.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { NativeScreenBridge } from 'site/js/native/NativeScreenBridge';
import { native } from 'site/js/native/native';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { loader } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { type Credentials, FingerprintScannerPlugin } from 'site/js/utils/plugins/FingerprintScannerPlugin';
import { keptPlayer } from 'site/js/utils/session/keptPlayer';
import { session } from 'site/js/utils/session/Session';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { FormWidget } from 'site/js/widgets/FormWidget';
import { messages } from 'site/nls/messages';
import { GroupPlayInviteManager } from 'site/packages/player/groupPlay/js/GroupPlayInviteManager';
import { LoginPopupTmpl } from 'site/packages/player/templates/LoginPopupTmpl';
import { afterSignIn } from 'site/packages/player/utils/afterSignIn';
import { asksForBiometrics, forgetBiometrics, noteFailedScan } from 'site/packages/player/utils/biometricOffer';
import { loginValidator } from 'site/packages/player/utils/loginValidator';
import { signInAsPlayer } from 'site/packages/player/utils/signInAsPlayer';

export interface LoginOptions
  extends PopupOptions<{
    /** Runs once when the player is signed in and has seen all that follows. */
    displayPopupWhenLoginComplete?: () => void;
  }> {
  /** The route to go to after the sign-in. */
  loginSuccessfulUrl?: string;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    login: LoginOptions;
  }
}

/**
 * Makes the bus check the options of this message; it may also be sent without any.
 */
declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    'popup:openLoginPopup': LoginOptions | undefined;
  }
}

/**
 * The app's name is part of each key, so that apps which share a storage keep separate names.
 */
const keys = {
  rememberMe: `${mobileconfig.appName}-rememberMe`,
  userName: `${mobileconfig.appName}-rememberedUserName`,
};

/** Where a player signs in, or goes on to a new password or a new account. */
export class LoginPopupView extends BasePopupView<LoginOptions> {
  override popupType = 'login';
  override popupName = 'login';
  /**
   * Made by createEl, so it is missing before that; its readers allow for this.
   */
  #form: FormWidget | undefined;

  /**
   * Of "#games/buyWager/1" the part "#games" stays; an address without "/buyWager" stays whole,
   * and a missing one stays missing.
   */
  constructor(options?: LoginOptions) {
    super(options);
    // A player who registers instead comes back to the wager, not to its purchase.
    navmanager.registrationSuccessfulUrl = navmanager.registrationSuccessfulUrl?.split('/buyWager')[0];
    // So does one who was invited into a group.
    GroupPlayInviteManager.setInvitationMessage(options?.createElTemplateParams?.displayPopupWhenLoginComplete);
  }

  override events() {
    return {
      'click #forgotPassword': this.openForgotPassword,
      'click #registerButton': this.register,
      'click #scanNewVoucher': this.scanNewVoucher,
      'click #useDifferentVoucher': this.useDifferentVoucher,
      'paste #password': this.prevent,
      'copy #password': this.prevent,
      'cut #password': this.prevent,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.PROGRESS_MESSAGE_CHANGE, this.showProgress)];
  }

  override getTemplate() {
    // The name is filled in only under a stored true. Anything else leaves the field empty, even
    // if a name is still stored.
    const isRemembered = store.get<boolean>(keys.rememberMe) === true;
    return LoginPopupTmpl({
      isRemembered,
      userName: isRemembered ? (store.get<string>(keys.userName) ?? '') : '',
      isVenue: mobileconfig.venuo,
    });
  }

  override createEl() {
    // First, because the form is looked up in the markup that this makes.
    super.createEl();
    this.#form = new FormWidget(this.$('form'), {
      ...loginValidator(),
      send: () => this.signIn(),
      onFailure: (error) => this.#refuse(error),
      onInvalid: () => SiteAnalyticsManager.execute('login-sign_in-error'),
    });
  }

  /**
   * While the form is sending, the popup must stay, so that the answer finds a place to be shown.
   */
  override get canBeDismissed() {
    return super.canBeDismissed && !this.#form?.isSending;
  }

  override open() {
    super.open();
    // The phone leaves the page scrolled when its keyboard goes.
    $(document).on(`focusout.${this.cid}`, () => window.scrollTo(0, 0));
    // Not awaited: the form can be used at once, and the scan is offered beside it.
    inBackground('LoginPopupView', this.signInWithBiometrics());
  }

  async signIn() {
    await this.#signIn({
      userName: String(this.#field('username').val()),
      password: String(this.#field('password').val()),
    });
  }

  /** Asks for a finger or a face where the player has chosen that; the form stays for who is not recognised. */
  async signInWithBiometrics() {
    // The player may have closed the popup during the question, and then no scan may start.
    if (!(await asksForBiometrics()) || !this.isOpen) return;
    let credentials: Credentials;
    try {
      credentials = await FingerprintScannerPlugin.doScan();
    } catch (reason) {
      // A scan that fails or is cancelled is noted without a message, as the form is still there
      // to use.
      noteFailedScan(reason);
      return;
    }
    // Checked again after the scan. The player may have closed the popup or sent the form
    // meanwhile, and a second sign-in must not run beside the first.
    if (!this.isOpen || this.#form?.isSending) return;
    // The scan does not go through the form, so the loader and the error handling are done here by
    // hand.
    loader('show');
    try {
      // The mark keeps #remember from storing the form's fields, which had no part in this
      // sign-in.
      await this.#signIn(credentials, true);
    } catch (error) {
      // What the phone has kept may be right when the platform could not be asked.
      if (error instanceof ServiceError && error.isRefusal) forgetBiometrics();
      this.#refuse(error);
    }
  }

  showProgress(caption: string) {
    loader('show', caption);
  }

  openForgotPassword(event: ViewEvent) {
    event.preventDefault();
    SiteAnalyticsManager.execute('login-forgot_password');
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'forgotPassword' });
  }

  /** Whoever does not scan after all goes home, and may still sign in. */
  async scanNewVoucher() {
    if (!this.#isOnline()) return;
    try {
      // Loaded on demand, so the code for scanning is fetched when somebody asks for it.
      const { AnonymousUtils } = await import('site/packages/venuo/anonymousVouchers/utils/AnonymousUtils');
      const end = await AnonymousUtils.scanBarcode();
      // On the home page there is nowhere to go, and any end other than a cancelled scan is left
      // alone here.
      if (end === 'cancelled' && !navutils.isHomePage()) navutils.redirect('#');
    } catch (error) {
      this.addNotification(UserError.textOf(error), 'E');
    }
  }

  useDifferentVoucher(event: ViewEvent) {
    event.preventDefault();
    // Before the closing, so that a player without a network keeps the popup and reads why in it.
    if (!this.#isOnline()) return;
    this.close();
    navutils.redirect('#userVouchersView');
  }

  register() {
    if (!this.#isOnline()) return;
    // Read before the redirect changes it: cancelling the registration leads back here, and in the
    // second branch so does the back button.
    const route = navutils.getCurrentRoute();
    navmanager.cancelButtonUrl = route;
    this.close();
    // Native screens come first, whatever gdprEnabled says; that setting chooses between the two
    // pages of the web.
    if (native.nativeScreens) {
      NativeScreenBridge.openRegistration();
    } else if (mobileconfig.gdprEnabled) {
      navmanager.backButtonUrl = route;
      navutils.redirect('#player/newRegistration');
    } else {
      navutils.redirect('#player/register');
    }
  }

  /**
   * Serves paste, copy and cut, so the password has to be typed.
   */
  prevent(event: ViewEvent) {
    event.preventDefault();
  }

  /**
   * Tells the player too when there is no network, so that callers can simply stop.
   */
  #isOnline() {
    const isOnline = commonutils.hasNetworkAccess();
    if (!isOnline) this.addNotification(messages.NO_NETWORK, 'E');
    return isOnline;
  }

  /**
   * The order carries the rules: a rejected sign-in throws before anything is remembered or
   * closed, and the caller passes the error to #refuse.
   */
  async #signIn(credentials: Credentials, isBiometric = false) {
    this.clearNotifications();
    this.#setBusy(true);
    // Set before the attempt; signInAsPlayer takes it back when a guest plays on with the voucher.
    store.set(keptPlayer.typed, true);
    await signInAsPlayer(credentials.userName, credentials.password, isBiometric);
    if (!isBiometric) this.#remember();
    this.#leave();
    const followUp = this.options.createElTemplateParams?.displayPopupWhenLoginComplete;
    // Runs after the popup has closed and is not awaited, so its errors do not count as a refused
    // sign-in.
    inBackground('LoginPopupView', afterSignIn(followUp, credentials));
  }

  /** The player stays in the popup, with the user name as typed. */
  #refuse(error: unknown) {
    SiteAnalyticsManager.execute('login-sign_in-error');
    loader('hide');
    // Undoes the lock set at the start of the attempt; without it the other ways out would stay
    // disabled.
    this.#setBusy(false);
    this.addNotification(UserError.textOf(error), 'E');
    this.#field('password').val('').trigger('focus');
  }

  /** Closes the popup over the page that the player wanted. */
  #leave() {
    // The popup's own option wins over the address that the navigation manager holds. It has to be
    // read before the reset below clears that manager.
    const target = this.options.loginSuccessfulUrl ?? navmanager.loginSuccessfulUrl;
    loader('hide');
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
    // No redirect to the page that is already open; the refresh announced above is what brings
    // such a page up to date.
    if (target && target !== navutils.getCurrentRoute()) navutils.redirect(target);
    navmanager.reset();
    this.close();
    // Player data may be missing; both consents are then reported as "no".
    const { postalCode, acceptsEmail, acceptsPromotionalEmail } = session.getPlayerData() ?? {};
    SiteAnalyticsManager.execute('login-sign_in-success', {
      postalCode,
      systemAlerts: acceptsEmail ? 'yes' : 'no',
      promoAlerts: acceptsPromotionalEmail ? 'yes' : 'no',
    });
  }

  /**
   * An empty box deletes what an earlier sign-in has stored, so the choice applies anew each time.
   */
  #remember() {
    if (this.#field('rememberMe').prop('checked')) {
      store.set(keys.rememberMe, true);
      store.set(keys.userName, this.#field('username').val());
    } else {
      store.remove(keys.rememberMe);
      store.remove(keys.userName);
    }
  }

  /**
   * Keeps the player from leaving for another page while the sign-in is under way. After a success
   * nothing unlocks the buttons, as the popup closes.
   */
  #setBusy(isBusy: boolean) {
    const waysOut = this.$('#forgotPassword, #registerButton, #scanNewVoucher, #useDifferentVoucher');
    if (isBusy) this.disableButton(waysOut);
    else this.enableButton(waysOut);
  }

  #field(name: string) {
    return this.$(`[name="${name}"]`);
  }
}
