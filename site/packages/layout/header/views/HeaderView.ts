import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { PlayslipHolderManager } from 'site/game/flows/playslipHolder/utils/PlayslipHolderManager';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { isAndroid } from 'site/js/native/platform';
import type { Markup } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import { BasePanelView, type PanelSettings } from 'site/js/views/BasePanelView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { HeaderTmpl } from 'site/packages/layout/header/templates/HeaderTmpl';
import { SiteMaintenanceManager } from 'site/packages/maintenance/utils/SiteMaintenanceManager';
import { NetworkConnectionManager } from 'site/packages/networkConnection/utils/NetworkConnectionManager';

declare module 'site/js/views/BasePanelView' {
  /** What a page wants of the header. */
  interface PanelSettings {
    title?: string | Markup;
    /** Shows the back button, which leads there unless a place to return to has been noted. */
    backUrl?: string;
    hideBackButton?: boolean;
    /** Shows the menu button. */
    showNav?: boolean;
    hideHeader?: boolean;
    /** False hides the cart button, true the playslip button. */
    showShoppingCart?: boolean;
    hideShoppingCartButton?: boolean;
    hideHeaderPlayslipHolderButton?: boolean;
    hidePlayerInfo?: boolean;
    hideHeaderBalanceSection?: boolean;
    hideheaderWinningAmtSection?: boolean;
    /** Hides everything that tells of the player. */
    hideUserbar?: boolean;
    /** False hides the sign-in button. */
    showLogin?: boolean;
    /** Shows the close button, which runs it. */
    headerCancelFunction?: () => void;
    /** Shows the close button, which leads to `headerCancelButtonUrl` or home. */
    showHeaderCancelButton?: boolean;
    headerCancelButtonUrl?: string;
    /** Shows "cancel", which runs it; `true` leads home. */
    headerFlowCancel?: (() => void) | true;
    /** Handlers of what the page has put into the title. */
    customEvents?: { selector: string; eventType: string; handler: (event: ViewEvent) => void }[];
    /** Asked before the player goes back while a wager is being built. */
    backConfirmMessage?: string;
    homeBackConfirmMessage?: string;
    preBackCallback?: () => void;
  }
}

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** Without a number the header counts the playslips. */
    HEADER_UPDATE_CART_ITEM_COUNT: number | undefined;
  }
}

const refreshTime = 5000;
/** A press of the device's back button that also moves the page was a swipe. */
const swipeTime = 150;

/** The bar at the top, drawn anew for each page. The rules for going back stand here too. */
export class HeaderView extends BasePanelView {
  #settings: PanelSettings = {};
  #cartItemCount = 0;
  #isRefreshing = false;
  #drawn = '';

  constructor() {
    super({ el: document.querySelector<HTMLElement>('#header') ?? undefined });
    messagebus.subscribe(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, this, this.updateCartItems);
    messagebus.subscribe(EVENTS.DRAW_GAME_REFRESH_PAGE, this, this.redraw);
    messagebus.subscribe(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this, this.redraw);
    messagebus.subscribe(EVENTS.NATIVE_REGISTRATION_SUCCESSFUL, this, this.loginAfterNativeRegistration);
    this.render();
    if (!mobileconfig.convenience) this.updateCartItems();
  }

  override events() {
    return {
      'click #slideNavButton': this.openMenu,
      'click #headerBackButton': this.defaultHeaderBack,
      'click #header-center-logo': this.goHome,
      'click [data-qb-selector="headerPlayer"]': this.openAccount,
      'click [data-qb-selector="headerBalance"]': this.openPayments,
      'click [data-qb-selector="headerWinningAmtSection"]': this.openWallet,
      'click [data-qb-selector="refreshButton"]': this.refreshAccount,
      'click [data-qb="loginModal"]': this.openLogin,
      'click #headerCancelButton': this.cancel,
      'click [data-qb-selector="headerFlowCancel"]': this.cancelFlow,
      'click #headerPlayslipHolderButton': this.openPlayslips,
      'click #headerCartButton': this.openCart,
    };
  }

  override update(settings?: PanelSettings): this {
    if (settings) this.#settings = settings;
    if (mobileconfig.convenience) this.#cartItemCount = PlayslipHolderManager.getCount();
    this.render();
    this.#listenToDeviceBack();
    return this;
  }

  override render(): this {
    const settings = this.#settings;
    const markup = HeaderTmpl({
      settings,
      player: mobileconfig.allowLogin && session.isAuthenticated() ? session.getPlayerData() : null,
      voucherLogin: session.anonymousVoucherLogin,
      cartItemCount: this.#cartItemCount,
      isRefreshing: this.#isRefreshing,
    });
    this.$el.css('display', settings.hideHeader ? 'none' : '');
    // Most pages want it as it is.
    if (String(markup) === this.#drawn && !settings.customEvents) return this;
    this.#drawn = String(markup);

    const focused = this.el.contains(document.activeElement) ? document.activeElement?.id : undefined;
    this.renderTemplate(markup);
    for (const { selector, eventType, handler } of settings.customEvents ?? []) this.$(selector).on(eventType, handler);
    // A page that is being opened takes the focus itself.
    if (focused && !transitionmanager.waitForPageTransition()) document.getElementById(focused)?.focus();
    return this;
  }

  /** Playslips are counted: they stay on the phone when a player leaves. Without a number the platform's cart is asked. */
  updateCartItems(told?: number) {
    const count = mobileconfig.convenience ? PlayslipHolderManager.getCount() : told;
    if (count === undefined) {
      const counted = quietly(() => cart.count());
      inBackground(
        'HeaderView',
        counted.then((number) => this.updateCartItems(number)),
      );
      return;
    }
    this.#cartItemCount = count;
    this.render();
  }

  openMenu() {
    navmanager.backButtonUrl = navutils.getCurrentRoute();
    navutils.redirect('#menu');
  }

  openAccount() {
    navutils.redirect(session.anonymousVoucherLogin ? '#player/managelimits/2' : '#myAccount');
  }

  openPayments() {
    navutils.redirect('#player/managePayments');
  }

  openWallet() {
    navutils.redirect('#player/walletbalance');
  }

  openLogin() {
    SiteAnalyticsManager.execute('login-please_log_in');
    messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, { loginSuccessfulUrl: '#' });
  }

  openPlayslips() {
    if (!this.#confirmBack('#playslipHolder')) navutils.redirect('#playslipHolder');
  }

  /** Playslips belong to a player: whoever has some on the phone signs in first. */
  openCart() {
    if (this.#confirmBack(cart.page)) return;
    if (!mobileconfig.convenience) navutils.redirect(cart.page);
    else if (PlayslipHolderManager.getCount() > 0) redirectSignedIn('#playslipHolder');
    else navutils.redirect('#playslipHolder');
  }

  cancel() {
    const { headerCancelFunction, headerCancelButtonUrl = '#' } = this.#settings;
    if (headerCancelFunction) headerCancelFunction();
    else navutils.redirect(headerCancelButtonUrl);
  }

  cancelFlow() {
    const { headerFlowCancel } = this.#settings;
    if (typeof headerFlowCancel === 'function') headerFlowCancel();
    else navutils.redirect('#');
  }

  refreshAccount() {
    if (this.#isRefreshing) return;
    this.#isRefreshing = true;
    this.render();
    messagebus.publish(EVENTS.REFRESH_USER_ACCOUNT);
    setTimeout(() => {
      this.#isRefreshing = false;
      this.update();
    }, refreshTime);
  }

  /** What the header's and the device's back button do. */
  defaultHeaderBack() {
    if (mobileapp.currentPopup) {
      mobileapp.currentPopup.dismiss();
      return;
    }
    if (mobileapp.disablePageDiv.is(':visible') || mobileapp.disablebackbutton) return;
    if (this.#settings.preBackCallback) this.#settings.preBackCallback();
    else mobileapp.offset = undefined;
    if (!this.#confirmBack()) this.#goBack();
  }

  /** From the later steps of a wizard the way home gives up the wager, so the player is asked. */
  goHome(event: Event) {
    event.preventDefault();
    if (!/\/wizard\/[234]|\/voucher\/.+\/wizard\/1/.test(navutils.getCurrentRoute())) {
      navutils.redirect('#');
      return;
    }
    const { backConfirmMessage, homeBackConfirmMessage } = this.#settings;
    void this.#askToLeave(backConfirmMessage || homeBackConfirmMessage || mobileapp.backConfirmMessage, '#');
  }

  async loginAfterNativeRegistration({ username = '', password = '' }) {
    try {
      await session.login(username, password);
      navutils.redirect('#');
    } catch {
      const message = common.messagePlayerRegistrationRegisterSuccessfulLoginError;
      globalmessagenotifier.showAlert(message, common.failureCallbackGenericTitle, '#');
    }
  }

  redraw() {
    this.update();
  }

  /** Whether the player has to be asked first, because a wager would be lost. */
  #confirmBack(target?: string): boolean {
    const message = this.#settings.backConfirmMessage || mobileapp.backConfirmMessage;
    if (!message || !wagermanager.getWagerModel().get('rows')?.length) return false;
    void this.#askToLeave(message, target);
    return true;
  }

  /** What is being built is given up then; a playslip or an item of the cart that it would have replaced stays. */
  async #askToLeave(body: string | undefined, target?: string) {
    const data = {
      header: common.leavePage,
      body,
      confirmButtonLabel: common.ok,
      confirmButtonType: 'danger',
    } as const;
    if (!(await ask('confirm', { data }))) return;
    wagermanager.deleteWagerModel();
    wagermanager.deleteSubscriptionModel();
    this.#goBack(target);
  }

  #goBack(target?: string) {
    if (mobileapp.disablePageDiv.is(':visible')) return;
    const destination = target || navmanager.backButtonUrl || this.#settings.backUrl || '#';
    navmanager.reset();
    mobileapp.direction = 'right';
    navutils.redirect(destination);
  }

  /** In the namespace "header", so that a popup that must not be left can take it away. */
  #listenToDeviceBack() {
    $(document).off('backbutton.header');
    if (!isAndroid() || SiteMaintenanceManager.isMaintenanceMode) return;
    $(document).on('backbutton.header', () => {
      if (navutils.isHomePage() || NetworkConnectionManager.isNoNetworkConnectionModeInProgress()) {
        if (mobileapp.currentPopup) mobileapp.currentPopup.dismiss();
        else if (!mobileapp.disablebackbutton) native.app?.exitApp();
        return;
      }
      const position = window.scrollY;
      setTimeout(() => {
        if (window.scrollY === position) this.defaultHeaderBack();
      }, swipeTime);
    });
  }
}
