/*
 * Takes popup requests from the message bus and brings one popup at a time to the screen. Each
 * request first passes a decision: open now, wait for another popup, or be dropped. Opening then
 * closes the current popup, gets the class, builds the element and waits for a running page
 * transition. Because these steps may be asynchronous, the popup under way is kept in `#opening`,
 * and its right to that place is checked again before it is shown. A request that loses its place
 * is either cancelled or put through the same decision again.
 */
import Backbone from 'backbone';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { AlertPopupView, AlertPopupViewLoginImprovements } from 'site/js/views/AlertPopupView';
import type { BasePopupView, PopupClasses, PopupRequest } from 'site/js/views/BasePopupView';
import { ConfirmPopupView } from 'site/js/views/ConfirmPopupView';
import { transitionmanager } from './TransitionManager';

/**
 * Adds the payload type of the closing message to the bus, so that publishers and the handler here
 * are checked against it.
 */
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
/**
 * Narrows the name so that the compiler accepts it as a key of `ready` on one side and of `loaded`
 * on the other.
 */
const isReady = (name: keyof PopupClasses): name is Ready => name in ready;

/** Popups of features, loaded when first asked for; each is all that its file exports. */
const loaded: Record<Exclude<keyof PopupClasses, Ready>, () => Promise<Record<string, PopupClass>>> = {
  // The record's type demands an entry for each name that is not in `ready`, so a new popup name
  // without one does not compile. Each path is written out in its own `import()`, which lets a
  // bundler find the file.
  accountUpgraded: () => import('site/packages/player/register/views/newUpgrade/AccountUpgradedPopupView'),
  addPaymentSource: () => import('site/game/common/views/AddPaymentSourcePopupView'),
  ageVerification: () => import('site/packages/barcodeScanner/views/AgeVerificationPopupView'),
  allGames: () => import('site/game/common/views/AllGamesPopupView'),
  blackoutTime: () => import('site/packages/player/notificationPreferences/views/BlackoutTimePopupView'),
  biometricOffer: () => import('site/packages/player/views/EnableFingerpringLoginPopupView'),
  choice: () => import('site/js/views/ChoicePopupView'),
  closeAccount: () => import('site/packages/player/consentsManagement/views/ConfirmCloseAccountPopupView'),
  dataAccuracy: () => import('site/packages/player/views/DataAccuracyPopupView'),
  dateRange: () => import('site/js/views/DateRangePopupView'),
  drawsPicker: () => import('site/game/flows/common/views/DrawsPickerPopupView'),
  favoriteGroupName: () => import('site/packages/player/myFavorites/views/MyFavoriteGroupNamePopupView'),
  firstLaunch: () => import('site/packages/layout/home/widgets/firstLaunch/FirstLaunchPopupView'),
  einstantGame: () => import('site/game/einstants/views/EinstantPopupView'),
  einstantGameDetails: () => import('site/game/einstants/views/EinstantGameDetailsPopupView'),
  einstantParameter: () => import('site/game/einstants/einstantsTestPage/views/AddParameterPopupView'),
  einstantPlayAgain: () => import('site/game/einstants/views/EInstantBuyReceiptPopupView'),
  einstantSpots: () => import('site/game/einstants/views/EinstantSpotsPopupView'),
  fullWelcome: () => import('site/packages/player/register/views/newRegistration/WelcomeFullRegistrationPopupView'),
  gameOver: () => import('site/packages/player/session/views/GameOverPopupView'),
  gamesPanel: () => import('site/packages/layout/menu/views/gamesPanelView'),
  forgotPassword: () => import('site/packages/player/forgotPassword/views/ResetPasswordEmailPopupView'),
  giftReview: () => import('site/packages/player/gavrels/views/SentGiftReviewPopupView'),
  giftSent: () => import('site/packages/player/gavrels/views/SentGiftConfirmationPopupView'),
  giftThankYou: () => import('site/packages/player/gavrels/views/ThankYouPopupView'),
  groupAvatar: () => import('site/packages/player/groupPlay/views/AvatarPickerPopupView'),
  groupInvitation: () => import('site/packages/player/groupPlay/views/ReceivedInvitationPopupView'),
  groupReview: () => import('site/packages/player/groupPlay/views/GroupPlayReviewPopupView'),
  groupSuccess: () => import('site/packages/player/groupPlay/views/GroupPlaySuccessPopupView'),
  howToPlay: () => import('site/game/flows/common/views/HowToPlayCarouselPopup'),
  identityScanner: () => import('site/packages/player/register/views/IdScannerPopupView'),
  infoTooltip: () => import('site/packages/player/register/views/InfoTooltipPopupView'),
  instantTicketDetails: () => import('site/game/instantTicket/views/InstantTicketDetailPopupView'),
  instantTicketPin: () => import('site/packages/barcodeScanner/views/InstantTicketPinPopupView'),
  lightWelcome: () => import('site/packages/player/register/views/newRegistration/WelcomeBasePopupView'),
  login: () => import('site/packages/player/views/LoginPopupView'),
  logout: () => import('site/packages/player/views/LogoutPopupView'),
  lottoBetSlip: () => import('site/game/common/views/LottoBetSlipPopupView'),
  manualTicketEntry: () => import('site/packages/barcodeScanner/views/BarcodeScannerManualPopupView'),
  migration: () => import('site/packages/layout/home/views/MigrationPopupView'),
  mobileCarrier: () => import('site/packages/player/register/views/MobileCarrierPopupView'),
  mobileOptIn: () => import('site/game/common/views/MobileOptInPopupView'),
  payTableOdds: () => import('site/game/flows/common/views/PayTableOddPopupView'),
  playerClub: () => import('site/packages/player/register/views/newRegistration/PlayerClupPopupView'),
  playFavorites: () => import('site/packages/player/myFavorites/views/PlayFavoritesPopupView'),
  playNow: () => import('site/packages/layout/home/widgets/drawBasedGames/PlayNowPopupView'),
  playerUpgradeToken: () => import('site/packages/player/views/PlayerUpgradeTokenPopupView'),
  privacyPolicy: () => import('site/packages/player/gdpr/views/PrivacyPolicyPopupView'),
  promotionDetails: () => import('site/packages/Promotions/views/PromotionsDetailPopupView'),
  purchaseConfirmation: () => import('site/game/flows/shoppingCart/views/ShoppingCartConfirmationPopupView'),
  qCode: () => import('site/game/flows/common/views/ShowQCodePopupView'),
  qCodeCarousel: () => import('site/game/flows/common/views/ShowQCodeCarouselPopupView'),
  receivedGift: () => import('site/packages/player/gavrels/views/RecivedGiftNotificationPopupView'),
  recentPlay: () => import('site/game/common/views/PlayRecentPlayPopupView'),
  recentWinners: () => import('site/game/flows/common/views/RecentWinnersPopupView'),
  saveMyTickets: () => import('site/packages/player/scanStoreNotify/views/SaveMyTicketPopupView'),
  retailLocator: () => import('site/packages/retailLocator/views/RetailLocatorPopupView'),
  scanTicket: () => import('site/packages/player/scanStoreNotify/views/ScanTicketPopupView'),
  scannedIdentity: () => import('site/packages/player/register/views/IdScannerResultsPopupView'),
  secondChanceWinners: () => import('site/packages/secondChance/views/SecondChanceAllWinnersPopupView'),
  selectAmount: () => import('site/packages/layout/home/widgets/feelingLucky/SelectAmountPopupView'),
  renameDevice: () => import('site/packages/player/devicesManager/views/RenameDevicePopupView'),
  securityQuestion: () => import('site/packages/player/register/views/SecurityQuestionPopupPickerView'),
  sessionExpiration: () => import('site/packages/player/views/SessionExpirationPopupView'),
  sessionLimitsExceeded: () => import('site/packages/player/views/SessionLimitsExceededPopupView'),
  submissionResults: () => import('site/packages/secondChance/views/SecondChanceSubmitResultsPopupView'),
  submitTicket: () => import('site/packages/secondChance/views/SecondChanceSubmitPopupView'),
  subscriptionDetails: () => import('site/packages/subscriptions/views/SubscriptionDetailsPopupView'),
  termsAndConditions: () => import('site/packages/player/views/TandcPopupView'),
  termsContent: () => import('site/packages/player/views/TermsAndConditionsContentPopupView'),
  ticketScanner: () => import('site/packages/barcodeScanner/views/BarcodeScannerPopupView'),
  ticketSecondChance: () => import('site/packages/player/scanStoreNotify/views/SecondChancePopupView'),
  toolTip: () => import('site/packages/player/views/ToolTipPopupView'),
  unknownWagerRetry: () => import('site/game/flows/common/views/UnknownWagerRetryPopupView'),
  update: () => import('site/packages/forceUpdate/views/UpdatePopupView'),
  updateConsent: () => import('site/packages/player/consentsManagement/views/UpdateConsentPopupView'),
  upgradeProfile: () => import('site/packages/player/register/views/newUpgrade/UpgradeProfilePopupView'),
  voucherBigBalance: () => import('site/packages/venuo/anonymousVouchers/views/AnonymousBigBalancePopup'),
  voucherDetails: () => import('site/packages/player/rewards/vouchers/views/VoucherDetailsPopupView'),
  voucherScanned: () => import('site/packages/venuo/anonymousVouchers/views/AnonymousVoucherScanCallbackPopupView'),
  voucherSmallBalance: () => import('site/packages/venuo/anonymousVouchers/views/AnonymousSmallBalancePopup'),
  voucherValidation: () => import('site/packages/player/rewards/vouchers/views/VoucherValidationDetailsPopupView'),
  wagerWin: () => import('site/packages/barcodeScanner/views/wagerWinPopupView'),
};

const load = async (name: keyof typeof loaded): Promise<PopupClass> => {
  // Takes the first export. A module lists its exports in alphabetical order, so a second one
  // beside the class could be picked in its place.
  const [Popup] = Object.values(await loaded[name]());
  if (!Popup) throw new Error(`The file of the popup "${name}" exports none.`);
  return Popup;
};

/** A popup on its way to the screen. */
interface Opening {
  /**
   * Keeps its claim to the screen even when the page changes.
   */
  required?: boolean;
  /** Another that is asked for meanwhile goes first. */
  givesWay: boolean;
  /** The fragment of the page on which it was asked for. */
  page: string;
  /**
   * Resolves when the attempt is over, whether the popup opened, lost its place or failed. It
   * never rejects, so waiting requests need no error handling.
   */
  ended: Promise<void>;
}

/** Opens the popups that are asked for over the bus, one at a time. */
class PopupViewManager {
  /**
   * The latest attempt. Attempts are compared by identity, so an older one can tell that it has
   * been overtaken.
   */
  #opening: Opening | undefined;

  registerEvents() {
    console.log('[PopupViewManager] registering events ...');
    messagebus.subscribe(EVENTS.OPEN_POPUP, this, this.openPopup);
    // In this and the similar subscriptions the payload is spread last, so a `popupClass` in it
    // would win over the one given here.
    messagebus.subscribe(
      EVENTS.OPEN_LOGIN_POPUP,
      this,
      named({ openLogin: (options) => this.openPopup({ popupClass: 'login', ...options }) }),
    );
    messagebus.subscribe(
      EVENTS.OPEN_TERMS_AND_CONDITIONS_POPUP,
      this,
      named({ openTerms: (options) => this.openPopup({ popupClass: 'termsAndConditions', ...options }) }),
    );
    messagebus.subscribe(
      EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP,
      this,
      named({ openUpgrade: (options) => this.openPopup({ popupClass: 'upgradeProfile', ...options }) }),
    );
    messagebus.subscribe(
      EVENTS.OPEN_SCANNER,
      this,
      named({ openScanner: (options) => this.openPopup({ popupClass: 'ticketScanner', ...options }) }),
    );
    messagebus.subscribe(
      EVENTS.OPEN_LOGOUT_POPUP,
      this,
      named({ openLogout: () => this.openPopup({ popupClass: 'logout' }) }),
    );
    messagebus.subscribe(
      EVENTS.OPEN_TOOL_TIP_POPUP,
      this,
      named({ openToolTip: (tip) => this.openPopup({ popupClass: 'toolTip', ...tip }) }),
    );
    messagebus.subscribe(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE, this, this.forceCurrentPopupToClose);
    // Keeps a pending popup alive when its page is merely passed through.
    messagebus.subscribe(EVENTS.NAVIGATION_LEADS_ON, this, this.handOn);
  }

  getCurrentPopup() {
    // This class only reads the field; it neither sets nor clears it.
    return mobileapp.currentPopup;
  }

  isPopupOpen() {
    return this.getCurrentPopup() !== undefined;
  }

  /** A request that comes while another popup is being opened is dropped, unless the popup is required or may wait. */
  openPopup(request: PopupRequest) {
    const current = this.getCurrentPopup();
    // Only an explicit `false` makes a request patient; leaving `forceClose` out means that it may
    // close the current popup.
    const mayWait = request.forceClose === false;
    // An attempt whose page has been left counts as none, so it blocks nobody.
    const opening = this.#isWanted(this.#opening) ? this.#opening : undefined;
    // An ordinary request overtakes a patient attempt, but a second patient one queues behind it.
    const isHeldUp = mayWait || !opening?.givesWay;
    // The promise to wait for, or a falsy value when the way is free. An alert asked for over an
    // ordinary popup finds nothing to wait for and replaces it; over a required popup it gets
    // `popupRemoved`. A patient request gets `popupRemoved` in both cases.
    const busy = (isHeldUp && opening?.ended) || ((mayWait || current?.required) && current?.popupRemoved);
    if (!busy) {
      void this.#open(request);
    } else if (request.required || mayWait) {
      // Goes through the whole decision again, since another request may have taken the place in
      // the meantime.
      void busy.then(() => this.openPopup(request));
    } else {
      console.log(
        '[PopupViewManager] there is another popup being opened right now, skipping this popup open request.',
      );
      // A dropped request still gets its answer, so that its caller can go on.
      request.cancelCallback?.();
    }
  }

  forceCurrentPopupToClose({ skipPopupId }: { skipPopupId?: string } = {}) {
    const popup = this.getCurrentPopup();
    // The id is escaped because it may hold characters that mean something in a selector.
    if (!popup || popup.required || (skipPopupId && popup.el.querySelector(`#${CSS.escape(skipPopupId)}`))) return;
    console.log('[PopupViewManager] popup still open, forcing current popup to close');
    popup.close();
  }

  /** Waits only where there is something to wait for: an alert is on screen when this returns. */
  async #open(request: PopupRequest) {
    // `popupClass` and `forceClose` serve only the manager. The rest, including `required` and the
    // callbacks, goes to the popup.
    const { popupClass, forceClose = true, ...options } = request;
    let end = () => {};
    // The executor runs at once, so `end` is the real resolver before anything below can need it.
    const ended = new Promise<void>((resolve) => {
      end = resolve;
    });
    const opening = { required: request.required, givesWay: !forceClose, page: Backbone.history.fragment, ended };
    // Claimed before the current popup is closed: closing can run that popup's `cancelCallback`,
    // and a request made from there must find this attempt under way.
    this.#opening = opening;
    let popup: BasePopupView | undefined;
    let failure: unknown;
    try {
      this.forceCurrentPopupToClose();
      // Asks again after every wait, as yet another popup may have opened by then. With none open
      // the loop does not wait at all.
      for (let open = this.getCurrentPopup(); open?.isOpen; open = this.getCurrentPopup()) await open.popupRemoved;

      // Without an `await` for the ready classes, an alert stays synchronous.
      const Popup = isReady(popupClass) ? ready[popupClass] : await load(popupClass);
      popup = new Popup(options);
      if (popup.beforeOpen) await popup.beforeOpen();
      popup.createEl();
      const pageInPlace = transitionmanager.waitForPageTransition();
      // Even awaiting `undefined` would put off the rest of the method, hence the check.
      if (pageInPlace) await pageInPlace;
      // During the waits above the player may have changed the page, or another request may have
      // overtaken this one.
      if (this.#isWanted(opening)) {
        popup.open();
        return;
      }
      console.log('[PopupViewManager] the player has left the page that asked for the popup');
    } catch (error) {
      popup?.close(false);
      // An error counts only while the popup is still wanted; nobody is told about one that had
      // lost its place anyway.
      if (this.#isWanted(opening)) failure = error;
    } finally {
      // An overtaken attempt must not clear the place of its successor.
      if (this.#opening === opening) this.#opening = undefined;
      // Runs on each way out, also after the `return` above. Requests that wait on `ended` then
      // find the place free.
      end();
    }
    // A patient request that lost its place starts over, now tied to the page that is current. One
    // that failed does not, or it could fail forever.
    if (!forceClose && !failure) {
      this.openPopup(request);
      return;
    }
    // Reached when the page was left or the opening failed, but not after a successful opening.
    request.cancelCallback?.();
    if (!failure) return;
    // A broken alert could only tell of itself.
    if (isReady(popupClass)) console.error('[PopupViewManager] the popup could not be opened', failure);
    else globalmessagenotifier.showError(failure);
  }

  /** The place of one that was asked for on a page that the player has left is free. */
  #isWanted(opening: Opening | undefined): opening is Opening {
    if (!opening || opening !== this.#opening) return false;
    // Compares with the page of the request, so coming back to that page before the check makes
    // the popup wanted again.
    return opening.required || opening.page === Backbone.history.fragment;
  }

  /** A page that only leads on hands its popup to the next one. */
  handOn(route: string) {
    // Has to run before the fragment changes, because afterwards the popup no longer counts as
    // wanted. `getFragment` strips the leading "#", so "#menu" becomes "menu" and can equal
    // `Backbone.history.fragment`.
    if (this.#isWanted(this.#opening)) this.#opening.page = Backbone.history.getFragment(route);
  }
}

/**
 * One shared instance, since two would not know of each other's `#opening`. It hears no request
 * until `registerEvents()` has run.
 */
export const popupviewmanager = new PopupViewManager();
