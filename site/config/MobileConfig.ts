import { deployment } from 'deployment';
import * as filters from './catalogFilters';
import { cms } from './contentEndpoints';

const { hosts, pages, accounts } = deployment;

/** A page of the players club; offline all of them are one local page. */
const clubPage = (path: string) => (pages.club.endsWith('.html') ? pages.club : pages.club + path);

/**
 * How the app behaves: the built-in defaults. One record, shared, read when needed and never stored;
 * times in milliseconds, money in cents.
 */
export const mobileconfig = {
  allowWagering: false,
  allowShoppingCart: true,
  allowFavorites: false,
  allowEInstants: true,
  allowRGSEInstants: false,
  allowDataAccuracy: false,
  allowLogin: true,
  allowTMX: false,
  allowSSN: false,
  allowAllInstantTickets: false,
  allowRewards: true,
  allowGroupPlay: true,
  allowGavrels: false,
  allowTriggers: true,
  allowFeelingLucky: false,
  allowMultiWagerQRCode: false,
  allowGenerateVirtualCardIfSelfExcluded: true,
  allowNickNameUpdate: false,
  allowContentOverride: true,
  allowPushNotifications: false,
  gdprEnabled: true,
  enableSocialSharing: true,
  enableFingerprint: true,
  enableFingerprintLoginBackup: false,
  enableApplePay: true,
  enableKelvra: false,
  enableFeatureTour: false,
  enableWagerIdempotencyWizardCheck: false,
  enableBleTestpage: false,
  multipleEinstantsCheckout: false,
  useNativePageTransitions: true,
  useCustomViewTab: true,
  useTextForLargeEstimatedJackpots: true,
  usePocket: false,
  redirectToEIHome: false,
  scanStoreEnabled: false,
  ageVerificationEnabled: true,
  secondChanceAgeVerificationEnabled: true,
  disableAppWhenNoNetworkConnection: true,
  kenoTrainingMode: false,
  androidAccessBackgroundLocation: true,
  ticketSecurity: { enableDBG: false, enableInstantTickets: false },

  appMode: 'baseline' as 'baseline' | 'einstants' | 'barcodeScanner',
  /** Wagers become playslips on the phone, shown to a terminal as QR codes. */
  convenience: true,
  venuo: false,
  showVenuoFirstLaunchInstructions: false,
  loginNewFlow: true,
  wagerPurchaseProtocol: 'BLE',
  terminalWagerMode: false,
  blePeripheralMode: true,
  barcodeScannerSDK: 'SCANBOT',
  pindlePhase: 2,
  pindleFolder: 'pindle2',
  aggregatoGameSystem: '',
  debugMode: false,

  authenticatedUserPermissions: ['Edit', 'View', 'Logged'],
  anonymousUserPermissions: ['View'],
  registrationLevels: { ANONYMOUS: 'anonymous', LIGHT: 'light', FULL: 'full' },
  lightRegistrationLevel: 5,
  fullRegistrationLevel: 2,
  siteId: deployment.siteId,
  clientId: accounts.clientId,
  clientIdV4: accounts.clientIdV4,
  'x-site-id': Number(deployment.siteId),
  'x-display-type': 'Mobile',
  registrationLanguages: [{ code: 'en_US', displayName: 'English (United States)' }],
  appName: 'RADidedaDez',
  wagerLimitsType: {
    purchase: {
      daily: 'Reserve Daily Game',
      weekly: 'Reserve Weekly Game',
      monthly: 'Reserve Monthly Game',
      dailyMax: 'Reserve Daily Game Max',
      weeklyMax: 'Reserve Weekly Game Max',
      monthlyMax: 'Reserve Monthly Game Max',
    },
    deposit: {
      daily: 'Daily Deposit',
      weekly: 'Weekly Deposit',
      monthly: 'Monthly Deposit',
      dailyMax: 'Max Daily Deposit',
      weeklyMax: 'Max Weekly Deposit',
      monthlyMax: 'Max Monthly Deposit',
    },
  },

  maximumShoppingCartItems: 50,
  maximumFavoriteGroups: 10,
  kenoGroupId: '1',
  kenoGroupName: 'KENO GROUP',
  emptyFavoritesName: ['Empty', ''],
  maximumRecentGameToShow: 4,
  maxEinstantsInCarousel: 6,
  maxEinstantsInLobbyCarousel: 6,
  homeInstantCarouselMaxLimit: 5,
  sideMenuMaxElems: 5,
  einstantsRecentGamesCount: '2',
  eInstantsWinnersCount: '1',
  secondChanceMaxTickets: 10,
  invitationMaxLimit: 5,
  secondChanceRecentEntriesRetryLimit: 10,
  secondChanceRecentEntriesCallbackTimeout: 1000,
  numberOFGroupMembers: [...Array.from({ length: 25 }, (_, index) => index + 1), 50, 75, 100],
  bigBalanceThreshold: 100,
  gameOverThreshold: 50,
  appRatePopupWinsValue: 4,
  shakeSensitivity: 30,
  transactionPollingStartingDelay: 500,
  maintenanceModePollingTime: 20_000,
  noNetworkConnectionModePollingTime: 20_000,
  ajaxTimeout: { default: 20_000, registration: 30_000 },
  delayForHidingLoader: 400,
  delayForDisplayingSuccessMessage: 300,
  apiCacheTTL: {
    eInstantsCatalogApi: 300_000,
    instantTicketsCatalogApi: 300_000,
    promotionsCatalogApi: 300_000,
    drawGames: 60_000,
    drawGamesStatistics: 300_000,
    subscriptionParameters: 3_600_000,
  },
  bleAdvertisementTimeout: 10_000,
  bleAcknowledementTimout: 10_000,
  zoomLevel: 8,
  map: deployment.map,
  scanStorePushNotificationTypes: ['SCANSTORE_LOW_TIER_WIN', 'SCANSTORE_HIGH_TIER_WIN', 'SCANSTORE_NON_WIN'],

  ...filters,

  /** Kinds of ticket bar codes, told apart by their length: the first that fits. */
  barcodes: [
    { type: 'DRAW_GAME', length: 20, formatter: formatDrawTicket },
    { type: 'INSTANT_GAME', length: 26 },
    { type: 'INSTANT_GAME', length: 25 },
    { type: 'INSTANT_GAME', length: 22 },
    { type: 'INSTANT_GAME', length: 14 },
  ] as { type: 'DRAW_GAME' | 'INSTANT_GAME'; length: number; formatter?: (digits: string) => string }[],
  secondChanceGames: ['fantasy5', 'lotto', 'slp', 'scratchers'],

  analytics: {
    /** Hours west of UTC; without it, times are the device's own. */
    timeZoneOffset: 6 as number | undefined,
    GAnalytics: { disabled: false, account: accounts.webAnalytics },
    GoogleTagManager: { disabled: true },
    GAnalyticsSDK: { disabled: true, account: accounts.nativeAnalytics },
    FirebaseAnalytics: { disabled: false },
    /** Applied in turn to a page's address before it is reported, so that ids of records stay here. */
    urlReplacementPatterns: {
      manageAccounts: { regex: '(.*)(manage(?:Payments|winnings)/\\w+/)([0-9]+)', replacement: '$1$2id' },
      depositAmount: { regex: '(.*)(player/depositAmount/)(.+)', replacement: '$1$2id' },
      resetPassword: { regex: '(.*)(player/resetPassword/\\w+/)(.+)', replacement: '$1$2id' },
      historyEntry: { regex: '(.*)(player/mytransactions/\\w+/(?:voucherD|d)etail/)(.+)', replacement: '$1$2id' },
      playerCard: { regex: '(.*)(managepersonalinfo/virtualCard/)(.+)', replacement: '$1$2id' },
      message: { regex: '(.*)(player/messages/\\w+/)(.+)', replacement: '$1$2id' },
      group: { regex: '(.*)(player/groupPlay/)([0-9][^/]*)', replacement: '$1$2id' },
      ticket: { regex: '(.*)(myTickets/(?!tab/)[\\w-]+/)(.+)', replacement: '$1$2id' },
      playslip: { regex: '(.*)(playslip/barcode/\\w+/)(.+)', replacement: '$1$2id' },
      editFavorite: { regex: '(.*)(myfavorites/\\w+/)([0-9]+(?:/[0-9]+)?)', replacement: '$1$2id' },
    },
  },

  update: {
    enabled: true,
    android: { versionUrl: `${cms.baseUrl}/qvs-cms-content/updates/android-version.json` },
    ios: { versionUrl: `${cms.baseUrl}/qvs-cms-content/updates/ios-version.json` },
  },

  PushNotifications: {
    IOS: { badge: 'true', sound: 'true', alert: 'true' },
  },

  ...hosts,
  rgsEinstanceHost: `${hosts.rgsEinstanceHostExact}/api/`,
  cashierURL: pages.cashierURL,
  cashierSystemId: accounts.cashierSystemId,
  cashierRedirectorBase: pages.cashierRedirectorBase,
  merchant: accounts.applePayMerchant,
  secondChanceHowItWorkURL: pages.secondChanceHowItWorkURL,
  logoutURL: pages.logoutURL,
  directionsURL: pages.directions,
  vovUrlRedirect: clubPage('/api/player/authredirect'),
  vovUrlRewardsHistory: clubPage('/rewardshistory'),
  vovUrlMyRewards: clubPage('/myrewards'),
  vovUrlTicketHistory: clubPage('/webcode/claimed'),
  vovUrlPointsHistory: clubPage('/points/history'),
  vovUrlDrawingPoints: clubPage('/landing.php?spage=drawing_landing'),
  vovUrlDigitalStore: clubPage('/landing.php?spage=digital_landing'),
  vovUrlCouponsPrizes: clubPage('/couponApp.do?FromInit=app'),
  vovUrlPromotionsHistory: clubPage('/drawings'),
  vovUrlOrderHistory: clubPage('/users/orders.php'),
  vovUrlWinnersMap: clubPage('/retailers/retailerMap.jsp?FromInit=app'),
  vovUrlScanticket: clubPage('/scanticket'),

  /** The built-in platform answers instead of the servers. Read once, when the app starts. */
  externalServiceManagerMockEnabled: deployment.externalServiceManagerMockEnabled,
  mockResponseTime: 250,
  pushNotificationsMockEnabled: false,
  /** Failures that the built-in platform is to answer with, by name. */
  dynamicMockLoader: {} as Record<string, boolean | string | undefined>,
  debugManager: false,

  cms,

  rgsMode: false,
  disableEinstantsWagering: false,
  disableNoNetworkOnTestPage: false,
};

Object.assign(mobileconfig, deployment.settings);

/** "96970170188811185020" reads 9697-017018881-118502; a last digit other than 0 stays with the last group. */
function formatDrawTicket(digits: string) {
  return `${digits.slice(0, 4)}-${digits.slice(4, 13)}-${digits.slice(13, 20)}`.replace(/0$/, '');
}
