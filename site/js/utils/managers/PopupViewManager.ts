import { mobileapp } from 'site/js/bootstrap/namespace';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { AlertPopupView, AlertPopupViewLoginImprovements } from 'site/js/views/AlertPopupView';
import type { BasePopupView, PopupClasses, PopupRequest } from 'site/js/views/BasePopupView';
import { ConfirmPopupView } from 'site/js/views/ConfirmPopupView';
import { transitionmanager } from './TransitionManager';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** A popup that holds an element with the id `skipPopupId` stays. */
    'popup:forceCurrentToClose': { skipPopupId?: string } | undefined;
  }
}

// biome-ignore lint/suspicious/noExplicitAny: each popup is made with the options of its own request
type PopupClass = new (options: any) => BasePopupView<any>;

/** Popups that may have to be on screen at once. */
const ready = {
  alert: AlertPopupView,
  info: AlertPopupView,
  alertLoginImprovements: AlertPopupViewLoginImprovements,
  confirm: ConfirmPopupView,
} satisfies Partial<Record<keyof PopupClasses, PopupClass>>;

type Ready = keyof typeof ready;
const isReady = (name: keyof PopupClasses): name is Ready => name in ready;

/** Popups of features, loaded when first asked for. */
const loaded: Record<Exclude<keyof PopupClasses, Ready>, () => Promise<PopupClass>> = {
  update: async () => (await import('site/packages/forceUpdate/views/UpdatePopupView')).UpdatePopupView,
  migration: async () => (await import('site/packages/layout/home/views/MigrationPopupView')).MigrationPopupView,
  login: async () => (await import('site/packages/player/views/LoginPopupView')).LoginPopupView,
  termsAndConditions: async () => (await import('site/packages/player/views/TandcPopupView')).TandcPopupView,
  dataAccuracy: async () => (await import('site/packages/player/views/DataAccuracyPopupView')).DataAccuracyPopupView,
  logout: async () => (await import('site/packages/player/views/LogoutPopupView')).LogoutPopupView,
  toolTip: async () => (await import('site/packages/player/views/ToolTipPopupView')).ToolTipPopupView,
  infoTooltip: async () =>
    (await import('site/packages/player/register/views/InfoTooltipPopupView')).InfoTooltipPopupView,
  upgradeProfile: async () =>
    (await import('site/packages/player/register/views/newUpgrade/UpgradeProfilePopupView')).UpgradeProfilePopupView,
  playerUpgradeToken: async () =>
    (await import('site/packages/player/views/PlayerUpgradeTokenPopupView')).PlayerUpgradeTokenPopupView,
  addPaymentSource: async () =>
    (await import('site/game/common/views/AddPaymentSourcePopupView')).AddPaymentSourcePopupView,
  lottoBetSlip: async () => (await import('site/game/common/views/LottoBetSlipPopupView')).LottoBetSlipPopupView,
  recentPlay: async () => (await import('site/game/common/views/PlayRecentPlayPopupView')).PlayRecentPlayPopupView,
  drawsPicker: async () => (await import('site/game/flows/common/views/DrawsPickerPopupView')).DrawsPickerPopupView,
  reveRadazContent: async () =>
    (await import('site/game/flows/common/views/ReveRadazContentPopupView')).ReveRadazContentPopupView,
  payTableOdds: async () => (await import('site/game/flows/common/views/PayTableOddPopupView')).PayTableOddPopupView,
  recentWinners: async () =>
    (await import('site/game/flows/common/views/RecentWinnersPopupView')).RecentWinnersPopupView,
  unknownWagerRetry: async () =>
    (await import('site/game/flows/common/views/UnknownWagerRetryPopupView')).UnknownWagerRetryPopupView,
  qCode: async () => (await import('site/game/flows/common/views/ShowQCodePopupView')).ShowQCodePopupView,
  qCodeCarousel: async () =>
    (await import('site/game/flows/common/views/ShowQCodeCarouselPopupView')).ShowQCodeCarouselPopupView,
  gamesPanel: async () => (await import('site/packages/layout/menu/views/gamesPanelView')).GamesPanelView,
  howToPlay: async () => (await import('site/game/flows/common/views/HowToPlayCarouselPopup')).HowToPlayCarouselPopup,
  sessionExpiration: async () =>
    (await import('site/packages/player/views/SessionExpirationPopupView')).SessionExpirationPopupView,
  sessionLimitsExceeded: async () =>
    (await import('site/packages/player/views/SessionLimitsExceededPopupView')).SessionLimitsExceededPopupView,
};

/** Opens the popups that are asked for over the bus, one at a time. */
class PopupViewManager {
  #isOpening = false;

  registerEvents() {
    console.log('[PopupViewManager] registering events ...');
    messagebus.subscribe(EVENTS.OPEN_POPUP, this, this.openPopup);
    messagebus.subscribe(EVENTS.OPEN_LOGIN_POPUP, this, (options) =>
      this.openPopup({ popupClass: 'login', ...options }),
    );
    messagebus.subscribe(EVENTS.OPEN_TERMS_AND_CONDITIONS_POPUP, this, (options) =>
      this.openPopup({ popupClass: 'termsAndConditions', ...options }),
    );
    messagebus.subscribe(EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP, this, (options) =>
      this.openPopup({ popupClass: 'upgradeProfile', ...options }),
    );
    messagebus.subscribe(EVENTS.OPEN_LOGOUT_POPUP, this, () => this.openPopup({ popupClass: 'logout' }));
    messagebus.subscribe(EVENTS.OPEN_TOOL_TIP_POPUP, this, (tip) => this.openPopup({ popupClass: 'toolTip', ...tip }));
    messagebus.subscribe(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE, this, this.forceCurrentPopupToClose);
  }

  getCurrentPopup() {
    return mobileapp.currentPopup;
  }

  isPopupOpen() {
    return this.getCurrentPopup() !== undefined;
  }

  /** A request that comes while another popup is being opened is dropped. */
  openPopup(request: PopupRequest) {
    if (this.#isOpening || this.getCurrentPopup()?.required) {
      console.log(
        '[PopupViewManager] there is another popup being opened right now, skipping this popup open request.',
      );
      return;
    }
    this.#open(request).catch((error) => {
      // A broken alert could only tell of itself.
      if (isReady(request.popupClass)) console.error('[PopupViewManager] the popup could not be opened', error);
      else globalmessagenotifier.showError(error);
    });
  }

  forceCurrentPopupToClose({ skipPopupId }: { skipPopupId?: string } = {}) {
    const popup = this.getCurrentPopup();
    if (!popup || popup.required || (skipPopupId && popup.el.querySelector(`#${CSS.escape(skipPopupId)}`))) return;
    console.log('[PopupViewManager] popup still open, forcing current popup to close');
    popup.close();
  }

  /** Waits only where there is something to wait for: an alert is on screen when this returns. */
  async #open(request: PopupRequest) {
    this.#isOpening = true;
    try {
      const { popupClass, forceClose = true, ...options } = request;
      if (forceClose) this.forceCurrentPopupToClose();
      for (let open = this.getCurrentPopup(); open; open = this.getCurrentPopup()) await open.popupRemoved;

      const Popup: PopupClass = isReady(popupClass) ? ready[popupClass] : await loaded[popupClass]();
      const popup = new Popup(options);
      if (popup.beforeOpen) await popup.beforeOpen();
      popup.createEl();
      const pageInPlace = transitionmanager.waitForPageTransition();
      if (pageInPlace) await pageInPlace;
      popup.open();
    } finally {
      this.#isOpening = false;
    }
  }
}

export const popupviewmanager = new PopupViewManager();
