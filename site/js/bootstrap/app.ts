/*
 * Starts the app and wires it to the device, the message bus and the packages. `initialize` sets
 * up the shared record and the listeners first, then content, routers, games and packages, and
 * publishes APP_INITIALIZE_AFTER. Its handler leads through `ensureAppStarted` to APP_START, where
 * `onAppStart` starts the route history. Work that needs plugins waits in `whenPluginsAreThere`,
 * and some later work hangs on timers. Coming back from the background goes through
 * `onDeviceResume`, which relies on `mobileapp.state` to tell whether the start has happened.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { startProfiling } from 'site/game/common/utils/ModelDecoratorFactory';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { NativeScreenBridge } from 'site/js/native/NativeScreenBridge';
import { native, whenPluginsAreThere } from 'site/js/native/native';
import { isIos, isPhone, platform } from 'site/js/native/platform';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { inBackground } from 'site/js/utils/common/inBackground';
import { frameDrawn } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { readText } from 'site/js/utils/common/records';
import { store } from 'site/js/utils/common/store';
import { UserActionsLearner } from 'site/js/utils/common/UserActionsLearner';
import { locationservice } from 'site/js/utils/geo/GeoLocationService';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { DeviceBlackList } from 'site/js/utils/plugins/DeviceBlackList';
import { PageSessionTimer } from 'site/js/utils/session/PageSessionTimer';
import { sessiontimer } from 'site/js/utils/session/SessionTimer';
import { common } from 'site/nls/i18n';
import { messages } from 'site/nls/messages';
import { appconfigurationcontentoverrider } from 'site/packages/cms/js/AppConfigurationContentOverrider';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { updatemanager } from 'site/packages/forceUpdate/utils/UpdateManager';
import { AjaxInit } from './AjaxInit';
import { AppHistory } from './AppHistory';
import { dispatchExternalUrl, dispatchPendingUrl, subscribeDeepLinks } from './deepLinks';
import { watchDocuments } from './documents';
import { startGameKit } from './gameKit';
import { type MobileApp, mobileapp } from './namespace';
import { PackageInit } from './PackageInit';
import { Panels } from './Panels';
import { AppRouter } from './router';
import type { StartOptions } from './StartOptions';
import { applyStoredTextZoom, applyTextZoom, watchOrientation } from './screen';
import { signInAgain } from './signInAgain';
import { ValidatorInit } from './ValidatorInit';

declare module './namespace' {
  interface SharedModels {
    ageVerified?: boolean;
  }
  interface MobileApp {
    /**
     * Unset until APP_INITIALIZE_AFTER is handled; `ensureAppStarted` publishes APP_START unless
     * it reads 'appStart'.
     */
    state?: 'appInitilzeAfter' | 'appStart';
    routers: { AppRouter?: AppRouter };
    /** The ticket that was checked last. */
    playerClub: { code: string; type: string };
    lang: string;
    i18n: { common: typeof common; ktsmessages: typeof messages };
    mobileConfig: typeof mobileconfig;
    platform: string;
    isMobile: boolean;
    isLandscape: boolean;
    /** What the device may be asked for, by its own name. */
    features: Record<string, string>;
    keno: { fromKenoNextDraw: boolean };
    canHandleNotification?: boolean;
  }
}

/**
 * One object serves the start and each logout, so a ticket has to be stored by replacing
 * `playerClub`, not by writing into it.
 */
const noTicket = { code: '', type: '' };
/**
 * Turned into a record in which each name is its own value, so `features.sms` is 'sms'.
 */
const features = ['barcodescanner', 'jumio', 'misnap', 'retaillocator', 'bluetooth', 'sms'];
/**
 * Key of a stored entry that `prepareContent` removes on each start.
 */
const scannerContent = 'site/packages/cms/mock/en/1.0.0/barcodeScannerContent.json';

/** Brings the app from the empty start page to its first screen. */
export const initialize = () => {
  watchDocuments();
  silenceLog();
  setSharedRecord();
  listenToDevice();
  // The handlers have to be there before the first publish below; APP_INITIALIZE_AFTER without its
  // handler would leave the route history unstarted.
  listenToBus();
  messagebus.publish(EVENTS.APP_INITIALIZE_BEFORE);

  // On a phone the position waits for `uncover`, a second or more after the start.
  if (!isPhone()) inBackground('app', locationservice.start());
  if (isIos()) mobileconfig.blePeripheralMode = false;
  prepareContent();
  popupviewmanager.registerEvents();
  UserActionsLearner.initialize();
  AjaxInit.initialize();
  startGameKit();
  ValidatorInit.initialize();

  // Routers, games and packages get this one object, and with it the same panels.
  const options = startRouters();
  // The answer is not used here: the start goes on without a network too.
  checkNetwork();
  startGames(options);
  startPackages(options);
  adaptToScreen();

  // The first page is drawn inside this publish.
  messagebus.publish(EVENTS.APP_INITIALIZE_AFTER);
  signInAgain();
  // The link comes after the first page, so that the first route does not replace what it opens.
  dispatchPendingUrl();
  inBackground('app', overrideTexts());
  setTimeout(fetchAhead, 1000);
};

const overrideTexts = async () => {
  // Lets a frame be drawn first, so the override does not hold up the first page.
  await frameDrawn();
  if (!mobileconfig.allowContentOverride) return;
  messagebus.publish(EVENTS.APP_CONFIG_OVERRIDE_I18N);
  messagebus.publish(EVENTS.APP_CONFIG_OVERRIDE_KTS_MESSAGES);
};

/** What the first page does not need waits until that is on screen. */
const fetchAhead = () => {
  if (mobileconfig.appMode === 'baseline') externalcontentmanager.preload();
  // A phone checks in `onAppInitializeAfter` and on resume instead.
  if (!isPhone()) inBackground('app', checkForUpdate());
};

/**
 * Outside debug mode the console methods are replaced for the whole page, so a line such as the
 * one in `checkNetwork` shows up in debug mode alone.
 */
const silenceLog = () => {
  if (mobileconfig.debugMode) return;
  const nothing = () => undefined;
  for (const name of ['log', 'info', 'debug', 'trace', 'warn', 'error', 'group', 'groupEnd', 'table'] as const) {
    console[name] = nothing;
  }
};

const setSharedRecord = () => {
  // Merges into the existing record, so fields that are not listed, such as `registration`, stay.
  // `satisfies` checks names and types without asking for all fields.
  Object.assign(mobileapp, {
    playerClub: noTicket,
    lang: navigator.language || 'en',
    i18n: { common, ktsmessages: messages },
    mobileConfig: mobileconfig,
    platform: platform(),
    isMobile: isPhone(),
    isLandscape: true,
    features: Object.fromEntries(features.map((name) => [name, name])),
    keno: { fromKenoNextDraw: false },
  } satisfies Partial<MobileApp>);
};

/** The player's way back, or a link, leaves the popup together with the page under it. */
const closePopupWithPage = () => {
  if (navutils.isLeavingPage()) messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
};

const listenToDevice = () => {
  // The shell's own screens report to `mobileapp.nativeScreenBridge.processMessage(…)`.
  mobileapp.nativeScreenBridge = NativeScreenBridge;
  // The global is the same object that the modules import, so both sides see each other's changes.
  globalThis.mobileapp = mobileapp;
  // Heard before the route history, which then shows the page.
  window.addEventListener('hashchange', closePopupWithPage);
  document.addEventListener('click', navutils.followLink);
  if (isPhone()) listenToPhone();
};

const listenToBus = () => {
  // As a handler it gets its redirect from the message; `leaveSelfExcluded` resets the navigation
  // first and passes '#'.
  const tellSelfExcluded = (redirectUrl?: string) =>
    globalmessagenotifier.showAlert(common.selfExcludedPlayerMessage, common.selfExcludedPlayerTitle, redirectUrl);
  const leaveSelfExcluded = () => {
    navmanager.reset();
    tellSelfExcluded('#');
  };
  messagebus.subscribe(EVENTS.SELF_EXCLUDED_PLAYER, mobileapp, named({ leaveSelfExcluded }));
  messagebus.subscribe(EVENTS.SELF_EXCLUDED_PLAYER_NO_RELOAD, mobileapp, named({ tellSelfExcluded }));
  subscribeDeepLinks();
  messagebus.subscribe(EVENTS.APP_INITIALIZE_AFTER, mobileapp, named({ onAppInitializeAfter }));
  messagebus.subscribe(EVENTS.APP_START, mobileapp, named({ onAppStart }));
  messagebus.subscribe(EVENTS.GET_FEATURES, mobileapp, named({ answerFeatures }));
  messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, mobileapp, named({ forgetPlayer }));
};

/** What pages share of what a player has begun. */
const forgetPlayer = () => {
  wagermanager.clear();
  StateManager.resetAll();
  mobileapp.playerClub = noTicket;
  mobileapp.registration.referToken = undefined;
};

/** Without the list no feature is offered that the device may not be able to run. */
const answerFeatures = (names: string[]) =>
  whenPluginsAreThere(() => {
    for (const name of names) {
      // One message goes out per name, in the order in which the lookups end, so a listener has to
      // go by `name`.
      const answer = (isAvailable: boolean) => messagebus.publish(EVENTS.FEATURE_AVAILABILITY, { name, isAvailable });
      DeviceBlackList.isFeatureAvailableForDevice(name).then(answer, () => answer(false));
    }
  });

const prepareContent = () => {
  if (mobileconfig.appMode === 'baseline') {
    externalcontentmanager.flushCache();
    externalcontentmanager.verifyCache();
  }
  store.remove(scannerContent);
  if (mobileconfig.allowContentOverride) appconfigurationcontentoverrider.register();
};

const startRouters = (): StartOptions => {
  // Has to precede the router: Backbone routers register their routes with whatever
  // `Backbone.history` holds when they are made. It is started later, in `onAppStart`.
  Backbone.history = new AppHistory();
  const options = { panels: Panels.init() };
  const router = new AppRouter(options);
  mobileapp.routers = { AppRouter: router };
  router.setDefaultRoute();
  return options;
};

/** Without network the no-network mode starts. */
const checkNetwork = () => {
  if (commonutils.hasNetworkAccess()) return true;
  console.log('[app] No internet connection');
  messagebus.publish(EVENTS.NETWORK_NO_CONNECTION_MODE_ON);
  return false;
};

const startGames = (options: StartOptions) => {
  // Runs now, and again whenever the topic is published, with the same options each time.
  const start = () => gameflowconfigmanager.initialize(options);
  messagebus.subscribe(EVENTS.APP_INITIALIZE_GAMES, mobileapp, named({ startGames: start }));
  start();
};

const startPackages = (options: StartOptions) => {
  const start = () => PackageInit.initialize(options);
  messagebus.subscribe(EVENTS.APP_INITIALIZE_PACKAGES, mobileapp, named({ startPackages: start }));
  start();
};

const adaptToScreen = () => {
  watchOrientation();
  applyStoredTextZoom();
};

const checkForUpdate = async () => {
  if (mobileconfig.update.enabled) await quietly(() => updatemanager.checkForUpdate());
};

const onAppInitializeAfter = () => {
  mobileapp.state = 'appInitilzeAfter';
  ensureAppStarted();
  if (isPhone()) inBackground('app', checkForUpdate());
};

const ensureAppStarted = () => {
  // Also reached on resume, where the state is normally 'appStart' and just the text zoom is read
  // again. Backbone's history throws when it is started twice, which this check prevents.
  if (mobileapp.state !== 'appStart') messagebus.publish(EVENTS.APP_START);
  whenPluginsAreThere(() => {
    native.textZoom?.get(applyTextZoom);
    native.textZoom?.usePreferredTextZoom(false);
  });
};

const onAppStart = () => {
  // Set before the history starts, so that a call of `ensureAppStarted` during the first page does
  // not publish APP_START again.
  mobileapp.state = 'appStart';
  whenPluginsAreThere(() => SiteAnalyticsManager.setup());
  Backbone.history.start();
  whenPluginsAreThere(usePlugins);
  if (isPhone()) setTimeout(() => whenPluginsAreThere(uncover), 1000);
  mobileapp.canHandleNotification = true;
  if (mobileconfig.allowPushNotifications) whenPluginsAreThere(() => inBackground('app', listenToPushes()));
  messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
  // Without a delay, yet after the running code: `initialize` gets to its end before the link is
  // followed.
  setTimeout(dispatchColdStartUrl);
};

/** Its code is loaded only where messages may come. */
const listenToPushes = async () => {
  // The simulation is started before the other module is loaded, and `startPushes` runs in both
  // cases.
  if (mobileconfig.pushNotificationsMockEnabled) {
    const { simulatePushes } = await import('site/packages/pushnotifications/js/mock/MockPushPlugin');
    simulatePushes();
  }
  const { startPushes } = await import('site/packages/pushnotifications/start');
  await startPushes();
};

const dispatchColdStartUrl = () => {
  dispatchExternalUrl(globalThis.coldStartUrl);
  // Cleared so that the link is followed once.
  globalThis.coldStartUrl = undefined;
};

const followShortcut = async () => {
  // Leaves before the import, so a device without the plugin does not load the module.
  if (!native.voiceShortcuts) return;
  const { VoiceCommandsManager } = await import('site/packages/voiceCommandsManager/VoiceCommandsManager');
  await VoiceCommandsManager.getActivatedShortcut();
};

/** The first page is on screen by now: the player may be asked for the position. */
const uncover = () => {
  inBackground('app', locationservice.start());
  native.splashScreen?.hide();
};

const usePlugins = () => {
  const { inAppBrowser, threatMetrix } = native;
  inBackground('app', followShortcut());
  if (mobileconfig.allowTMX && threatMetrix) startProfiling(threatMetrix, organisationOfProfiles());
  // The web view has no windows of its own.
  if (inAppBrowser) {
    // Called through the plugin object, which keeps its `this`; callers of `window.open` need no
    // change.
    Object.assign(window, { open: (...page: Parameters<typeof inAppBrowser.open>) => inAppBrowser.open(...page) });
  }
};

/** For whom the phone judges the device's risk. */
const organisationOfProfiles = () => {
  const { threatMetrixContent } = mobileconfig.cms.endPoints;
  return quietly(() => externalcontentmanager.getContent(threatMetrixContent, ([{ orgId }]) => readText(orgId)));
};

const listenToPhone = () => {
  const onKeyboard = (isOpen: boolean) => {
    $(document.body).toggleClass('keyboard-open', isOpen);
    // On iOS the status bar is hidden while the keyboard is open, but it is left alone while there
    // is a popup.
    if (isIos() && !mobileapp.currentPopup) native.statusBar?.[isOpen ? 'hide' : 'show']();
    messagebus.publish(isOpen ? EVENTS.KEYBOARD_DID_SHOW : EVENTS.KEYBOARD_DID_HIDE);
  };
  window.addEventListener('keyboardDidShow', () => onKeyboard(true));
  window.addEventListener('keyboardDidHide', () => {
    if (isIos()) window.scrollTo(0, 0);
    onKeyboard(false);
  });
  // Browsers may treat touch listeners on the body as passive and ignore `preventDefault`;
  // `passive: false` rules that out.
  if (isIos()) document.body.addEventListener('touchmove', keepPageStill, { passive: false });
  document.addEventListener('resume', onDeviceResume);
  document.addEventListener('pause', onDevicePause);
};

/** With the keyboard open iOS moves the page under a popup, unless the popup itself has something to scroll. */
const keepPageStill = (event: TouchEvent) => {
  const popup = (event.target as Element).closest('[data-qb="popupHeight"]');
  // A popup with 900 pixels of content in a height of 600 scrolls, so its touches go through; with
  // 600 in 600 they are stopped while the keyboard is open.
  const scrolls = popup !== null && popup.scrollHeight > popup.clientHeight;
  if (!scrolls && document.body.matches('.keyboard-open.popup-open')) event.preventDefault();
};

/** What depends on the time that the app was away. */
const onDeviceResume = () => {
  // The session check and a waiting link come before the network check, so they run offline too;
  // the steps after it are skipped without a connection.
  sessiontimer._check();
  dispatchPendingUrl();
  if (!checkNetwork()) return;
  ensureAppStarted();
  inBackground('app', followShortcut());
  inBackground('app', checkForUpdate());
  externalcontentmanager.verifyCache();
  externalcontentmanager.preload();
  if (mobileconfig.allowContentOverride) inBackground('app', appconfigurationcontentoverrider.forceContentRefresh());
};

/**
 * The message is posted after this handler has returned, and to this window's own origin alone.
 */
const onDevicePause = () => {
  PageSessionTimer.onPause();
  // An open instant game closes on it.
  setTimeout(() => window.postMessage({ message: 'close' }, window.location.origin));
};
