/**
 * All that the app and the shell of a phone expect of each other. Types only, and nothing is imported: a shell in
 * TypeScript needs no other file of the app. The position comes from the web view's own `navigator.geolocation`. Links
 * such as "tel:" and "mailto:" are followed in the web view: the shell leaves them to the system.
 */

type Done = () => void;
type Failed<Reason = unknown> = (reason?: Reason) => void;

declare global {
  /**
   * Set by the shell before the page, or at the latest right before "deviceready", with all that is used at the start.
   * The app looks a plugin up whenever it uses it: it may be a getter, or be set anew later.
   */
  var nativePlugins: NativePlugins | undefined;

  /** The link that has opened the app. Set by the shell before the page; the app takes it away. */
  var coldStartUrl: string | undefined;

  /** Called by the shell with a link that comes while the app is on screen. Set by the app when it starts. */
  var handleOpenURL: ((url: string) => void) | undefined;

  interface Storage {
    /** In the session storage: the link that brings the app back. Set by the shell before "resume"; the app takes it away. */
    externalUrl?: string;
  }

  /** Set by the app. */
  var mobileapp:
    | {
        readonly nativeScreenBridge: {
          /** Called by the shell when a player has registered on its own screen; `account` is JSON with `username` and `password`. */
          processMessage(event: 'NATIVE_REGISTRATION_SUCCESSFUL', account?: string): void;
        };
      }
    | undefined;

  /** Sent by the shell. */
  interface DocumentEventMap {
    /** The plugins are there. Once for each page, when it has loaded: the app may load its page anew. */
    deviceready: Event;
    /** The app goes to the background. */
    pause: Event;
    /** The app is on screen again. */
    resume: Event;
    /** Android's way back was taken. The shell itself does nothing then: the app leaves the page, or ends by `app.exitApp`. */
    backbutton: Event;
  }

  /** Sent by the shell. */
  interface WindowEventMap {
    /** The keyboard covers a part of the page. */
    keyboardDidShow: Event;
    /** The whole page is free again. */
    keyboardDidHide: Event;
  }
}

/** What the phone can do. Without a plugin the app does without, or tells the player. */
export interface NativePlugins {
  /** Tells of the phone. */
  device?: {
    /** "Android" or "iOS". */
    readonly platform: string;
    /** Of the system, such as "13". */
    readonly version: string;
    readonly model: string;
    readonly uuid?: string;
  };
  /** Tells of the network, at any time; its type is "none" where there is none. */
  connection?: { readonly type: string };
  app?: {
    /** Ends the app. */
    exitApp(): void;
  };
  /**
   * Asks for Android's permissions, by names such as "android.permission.CAMERA". The shell declares them:
   * - CAMERA, ACCESS_COARSE_LOCATION, ACCESS_FINE_LOCATION
   * - ACCESS_BACKGROUND_LOCATION, which the app asks for on Android 10 only
   * - up to Android 11: BLUETOOTH and BLUETOOTH_ADMIN, which need no question
   * - up to Android 12: WRITE_EXTERNAL_STORAGE
   * - from Android 12 on: BLUETOOTH_SCAN, BLUETOOTH_CONNECT, BLUETOOTH_ADVERTISE
   * - from Android 13 on: POST_NOTIFICATIONS
   *
   * It also declares that its search by Bluetooth tells no position: from Android 12 on the app asks for none before it
   * searches.
   */
  permissions?: {
    /** Asks for all of them at once, and tells whether all are granted; those that were before need no question. */
    requestPermissions(names: string[], done: (answer: { hasPermission: boolean }) => void, failed: Failed): void;
    /** Tells without a question. Where this is missing the app asks again. */
    checkPermission?(name: string, done: (answer: { hasPermission: boolean }) => void, failed: Failed): void;
  };

  /** The picture that covers the page while it loads. */
  splashScreen?: { hide(): void };
  /** The system's own bar above the page. */
  statusBar?: {
    show(): void;
    hide(): void;
    /** Dark text, for a light header. */
    styleDefault(): void;
    styleLightContent(): void;
  };
  /** Tells in percent how large the player wants text. */
  textZoom?: {
    get(answer: (percent?: number) => void): void;
    /** Whether the web view itself enlarges text. */
    usePreferredTextZoom(use: boolean): void;
  };
  /** Tells whether the page is read aloud. */
  accessibility?: { isScreenReaderRunning(answer: (isRunning: boolean) => void): void };
  /** Sets how bright the screen is, from 0 to 1. */
  brightness?: {
    getBrightness(done: (level: number) => void, failed: Failed): void;
    setBrightness(level: number, done: Done, failed: Failed): void;
  };
  /** Has the old page slide away as a picture while the new one is put in place; by name ("slide", "fade"). */
  pageTransitions?: Record<string, ((options: TransitionOptions, done: Done, failed: Failed) => void) | undefined>;
  /** Closes the keyboard. */
  keyboard?: { hide(): void };
  /** Opens the system's own date picker. No page asks for it so far. */
  datePicker?: { android: AndroidDatePicker } | { ios: IosDatePicker };
  /** Tells when the phone is shaken. */
  shake?: {
    /** A new watch takes the place of the one before. */
    startWatch(onShake: Done, sensitivity: number, onError: Failed): void;
    stopWatch(): void;
  };

  /** Hands on the web's links that belong to the app, each by the name of its kind; `handleOpenURL` takes them too. */
  universalLinks?: { subscribe(kind: LinkKind, handler: (event: { url: string }) => void): void };
  /** The system's browser, shown over the app. */
  browserView?: {
    isAvailable(answer: (available: boolean) => void, failed: Failed): void;
    /** `done` is called for each event. */
    show(options: { url: string }, done: (result: { event: OverlayEvent }) => void, failed: Failed): void;
    hide(done?: Done, failed?: Done): void;
    /** Has to come before `warmUp`. */
    connectToService?(done: Done, failed: Failed): void;
    warmUp?(done: Done, failed: Failed): void;
  };
  /** Opens what would need a window of its own. */
  inAppBrowser?: {
    /**
     * With the target "_blank" it shows a web page inside the app. With "_system" it leaves the address to the system,
     * which may open a store. The option "location=no" hides the page's address.
     */
    open(url: string, target: string, options?: string): InAppBrowser;
  };
  /** Opens a mail for the player to write. */
  emailComposer?: { open(mail: { to: string[] }): void };
  /** Opens the share sheet. */
  socialSharing?: {
    /** `files` are addresses on the web or on the phone. */
    shareWithOptions(
      options: { message: string; subject: string; files?: string[] },
      done: (result: { completed: boolean; app?: string }) => void,
      failed: (reason: string) => void,
    ): void;
  };
  /** Has the player pick somebody from the address book. */
  contacts?: { pickContact(answer: (contact: Contact) => void, cancelled: Failed): void };
  /** Keeps the spoken commands of an iPhone. */
  voiceShortcuts?: {
    /** Has the player say the phrase. */
    present(shortcut: Shortcut, done: Done, failed: Failed): void;
    /** Gives the one that opened the app, and takes it away: it is acted on once. `options` is an empty record. */
    getActivatedShortcut(options: object, done: (shortcut?: Pick<Shortcut, 'userInfo'>) => void): void;
  };

  /** Registers an Android phone for push messages. */
  androidPush?: {
    /** Answers with the token, alone or in a record. */
    getToken(answer: (answer?: string | { registrationId?: string }) => void): void;
    onNotification(handler: (payload: PushPayload) => void): void;
  };
  /** Registers an iPhone for push messages, and asks the player for them. */
  iosPush?: {
    init(options: { ios: object }): IosPushRegistration;
    setApplicationIconBadgeNumber(done: Done, failed: Failed, count: number): void;
  };

  /** Looks for Bluetooth devices and talks to them. */
  bleCentral?: BleCentral;
  /** Offers a cart to a retailer's terminal, on Android. */
  blePeripheralAndroid?: BlePeripheralAndroid;
  /** The same on iOS. */
  blePeripheralIos?: BlePeripheralIos;

  /** Scans codes with the camera, where the setting `barcodeScannerSDK` is "SCANBOT". */
  ScanbotSdk?: ScanbotSdk;
  /** Scans codes where it is anything else. */
  honeywellScanner?: HoneywellScanner;
  /** Scans codes on the testers' page for scanners. */
  cmbScanner?: CmbScanner;
  /** Tells whether the app may use an iPhone's camera. */
  cameraStatus?: Camera;

  /** Android: seals a password so that only a finger opens it. */
  fingerprint?: FingerprintPlugin;
  /** iOS: asks for a finger or a face. */
  biometrics?: BiometricPlugin;
  /** Gives one client's part of the phone's secure storage. */
  secureStorage?: (clientId: string) => SecureStorage;
  /** Signs a POST with a key over a given text, and sends it. */
  secureHttp?: {
    post(
      url: string | undefined,
      data: unknown,
      headers: object | undefined,
      shaKey: string | undefined,
      shaValue: string | undefined,
      done: (body: string) => void,
      failed: (reason: { responseText?: string }) => void,
    ): void;
  };
  /** Judges the device's risk, for the organisation that it was started for. */
  threatMetrix?: {
    initialize(organisation: { orgId: string }, done: Done, failed: Failed): void;
    /** Gives the number of a new session, which the platform looks up. */
    doProfileRequest(done: (sessionId?: string) => void, failed: (reason: string) => void): void;
  };
  /** Pays with an iPhone's wallet. */
  applePay?: {
    canMakePayments(done: Done, failed: Failed): void;
    makePaymentRequest(request: PaymentRequest, done: (paymentData: unknown) => void, failed: Failed): void;
    completeLastTransaction(status: 'success', done: Done, failed: Failed): void;
    closeOverlay(done: Done): void;
  };

  /** Shows a screen of the shell's own in place of the app's registration, if it has one. */
  nativeScreens?: {
    open(
      done: Done,
      failed: Failed,
      /** With the app's settings and texts. */
      launch: { appConfig: { mobileConfig: object; i18n: object; scene: 'registration' } },
    ): void;
  };
  /** Downloads an Android package and hands it to the system's installer. */
  packageInstaller?: {
    /** Gives the file. */
    download(url: string, onProgress: (progress: DownloadProgress) => void): Promise<string>;
    install(file: string): Promise<void>;
  };
  /** Downloads into the phone's folder for downloads. */
  files?: {
    /** `done` gets the address of the file. */
    download(
      url: string,
      file: { name: string; headers: Record<string, string> },
      done: (url: string) => void,
      failed: Failed,
    ): void;
  };
  /** Opens the iPhone's own request for a rating. */
  appReview?: { requestReview(done: Done, failed: Failed): void };
  /** Asks for a rating in a dialog with the given texts. */
  appRating?: {
    /** `immediately` asks at once, without counting the app's starts. */
    promptForRating(settings: RatingSettings, immediately: boolean): void;
  };
  /** Tells a service of analytics what players do. */
  analyticsSdk?: AnalyticsSdk;
  /** Tells another service. */
  firebase?: FirebaseClient;
  /** The same by a smaller plugin, for analytics only. */
  firebaseAnalytics?: FirebaseClient;

  /** For testers: saves what the device has logged. */
  logGrab?: { saveLog(levels: readonly string[], done: Done, failed: Failed): void };
  /** For testers: keeps files on the phone. */
  fileStore?: {
    /** `done` gets the address of the new file. */
    write(name: string, text: string, done: (url: string) => void, failed: (reason: string) => void): void;
  };
  /** For testers: follows the player's position, and tells of promotions nearby; it goes on when the page is left. */
  playerLocation?: {
    startService(settings: LocationSettings, ...answer: Parameters<AskLocationService>): void;
    stopService: AskLocationService;
    getStatus: AskLocationService;
  };
}

export type Direction = 'left' | 'right' | 'up' | 'down';

/** Times are in milliseconds. */
export interface TransitionOptions {
  /** Where the old page goes. */
  direction: Direction;
  duration: number;
  /** Until the picture moves: the new page is in place by then. */
  iosdelay: number;
  androiddelay: number;
  /** So much of the screen's top stays as it is. */
  fixedPixelsTop?: number;
}

export interface AndroidDatePicker {
  /** Answers with the day as its field is to show it. */
  show(
    options: { date: Date; mode: 'date'; allowOldDates: true; allowFutureDates: false },
    answer: (text: string) => void,
  ): void;
}

interface IosDatePicker {
  /** Answers without a date when the player cancels. */
  show(
    options: { date: Date; mode: 'date'; minDate: Date; maxDate: Date; x: number; y: number },
    answer: (date?: Date) => void,
  ): void;
}

/** Beside each stands what its links hold: the app goes by that alone. */
export type LinkKind =
  | 'resetPassword' // "resetPassword"
  | 'activateAccount' // "verifyregisteredemail"
  | 'gameDeeplink' // the game, as in "powerball.html"
  | 'applepay' // "applepay.html"
  | 'androidpay' // "androidpay"
  | 'receivedGift' // "?gift-code="
  | 'cancelReceivedGift' // "?gift-rejection-code="
  | 'einstantDeeplink' // "einstants"
  | 'groupInvitation' // "group-details.html"
  | 'registrationReferToken'; // "registration.html"

export type OverlayEvent = 'opened' | 'loaded' | 'closed';

export interface InAppBrowser {
  /** "exit" when it has closed, "customscheme" when its page calls an address of the app's own scheme. */
  addEventListener(
    event: 'exit' | 'loadstart' | 'loadstop' | 'customscheme',
    handler: (event: { url: string }) => void,
  ): void;
  close(): void;
}

export interface Contact {
  displayName?: string | null;
  name?: { formatted?: string | null } | null;
  phoneNumbers?: readonly { value: string }[] | null;
  emails?: readonly { value: string }[] | null;
}

export interface Shortcut {
  persistentIdentifier: string;
  title: string;
  suggestedInvocationPhrase: string;
  userInfo: { url?: string };
}

/** What a push message brings, also the one that has opened the app. On iOS some of it stands in `additionalData`. */
export interface PushPayload {
  title?: string;
  message?: string;
  badge?: number;
  /** It was opened from the phone's own list, not received by the running app. */
  wasTapped?: boolean;
  /** A route without its "#". */
  SNS_redirectURL?: string;
  payload?: { SNS_redirectURL?: string };
  additionalData?: { SNS_redirectURL?: string; title?: string };
}

interface IosPushRegistration {
  on(event: 'registration', handler: (answer?: { registrationId?: string }) => void): void;
  on(event: 'notification', handler: (payload: PushPayload) => void): void;
  /** Not for a player who refuses messages: nothing is told then. */
  on(event: 'error', handler: (reason: unknown) => void): void;
}

export interface FoundDevice {
  id: string;
  /** The higher, the nearer. */
  rssi: number;
}

export interface ConnectedDevice {
  id: string;
  /** The phones write these ids in upper or in lower case. */
  characteristics: readonly { service: string; characteristic: string }[];
}

type BlePlace = [device: string, service: string, characteristic: string];

export interface BleCentral {
  isEnabled(yes: Done, no: Failed): void;
  /** Lets the system ask the player; on Android only. */
  enable(done: Done, refused: Failed): void;
  startScan(services: string[], found: (device: FoundDevice) => void, failed: Failed): void;
  stopScan(done: Done, failed: Failed): void;
  /** `failed` is also called when the connection breaks later. */
  connect(device: string, connected: (device: ConnectedDevice) => void, failed: Failed): void;
  isConnected(device: string, yes: Done, no: Failed): void;
  write(...call: [...BlePlace, bytes: ArrayBuffer, done: Done, failed: Failed]): void;
  writeWithoutResponse(...call: [...BlePlace, bytes: ArrayBuffer, done: Done, failed: Failed]): void;
  startNotification(...call: [...BlePlace, notified: (bytes: ArrayBuffer) => void, failed: Failed]): void;
  stopNotification(...call: [...BlePlace, done: Done, failed: Failed]): void;
  disconnect(device: string, done: Done, failed: Failed): void;
}

/** What a terminal does with the cart. `response` holds the signal's strength, bytes in Base64, or a reason. */
export interface BleTerminalEvent {
  type:
    | 'START_ADVERTISING'
    | 'TERMINAL_CONNECTED'
    | 'TERMINAL_READ'
    | 'TERMINAL_VALIDATION'
    | 'TERMINAL_ACKNOWLEDGEMENT'
    | 'TERMINAL_DISCONNECTED'
    | 'STOP_ADVERTISING'
    | 'UNSUPPORTED_DEVICE'
    | 'UNABLE_TO_START';
  response?: unknown;
}

/**
 * Has the service 19843928-60CA-4312-979E-13FEA280376A with one characteristic,
 * 08590F7E-DB05-467E-8757-72F6FAEB13D4: there a terminal reads the cart's id, and writes its answers.
 */
export interface BlePeripheralAndroid {
  startGattServer(): void;
  isSupported(yes: Done, no: Failed): void;
  /** `event` gets a `BleTerminalEvent` as JSON. */
  start(event: (text: string) => void, failed: Failed, cartId: ArrayBuffer, advertisement: ArrayBuffer): void;
  stop(done: Done, failed: Failed): void;
}

export interface BlePeripheralIos {
  readonly properties: { READ: number; WRITE: number };
  readonly permissions: { READABLE: number; WRITEABLE: number };
  createService(service: {
    uuid: string;
    characteristics: { uuid: string; properties: number; permissions: number; value: ArrayBuffer }[];
  }): Promise<unknown>;
  startAdvertising(service: string, name: string): Promise<unknown>;
  stopAdvertising(service: string): Promise<unknown>;
  setCharacteristicValue(service: string, characteristic: string, value: ArrayBuffer): Promise<unknown>;
  onReadRequest(handler: () => void): void;
  onWriteRequest(handler: (bytes: ArrayBuffer) => void): void;
  onBluetoothStateChange(handler: (state: string) => void): void;
}

export interface Camera {
  /** "granted", or another status. */
  getCameraStatus(answer: (status: string) => void, failed: Failed): void;
}

export interface ScanbotSdk {
  initializeSdk(done: Done, failed: ScanbotFailed, options: { loggingEnabled: boolean }): void;
  UI: Record<
    'startBarcodeScanner' | 'startBatchBarcodeScanner' | 'startMrzScanner',
    (done: (answer: ScanbotAnswer) => void, failed: ScanbotFailed, configuration: object) => void
  >;
}

export type ScanbotFailed = Failed<{ message?: string }>;

export interface ScanbotAnswer {
  /** "OK" when something was read. */
  status: string;
  barcodes?: { text: string; type: string }[];
  canceledDueToTimeout?: boolean;
  mrzResult?: { fields?: { name: string; value: string }[] };
}

export interface HoneywellScanner extends Camera {
  init(done: Done, failed: Failed<string>, configuration: object): void;
  /** Answers "Scan Cancelled" or "timeout" in place of a code. */
  scan(answer: (answer: string | { data: string }) => void, failed: Failed<string>): void;
}

export interface CmbScanner {
  /** What the plugin's calls take and tell. */
  readonly constants: Record<
    'previewWithCloseButton' | 'previewWithoutZoomButton' | 'parserAamva' | 'connected',
    number
  >;
  setCameraMode(mode: number): void;
  setPreviewOptions(options: number): void;
  onBackButton(pressed: Done): void;
  setResultCallback(answer: (result: { readResults?: CmbReading[] }) => void): void;
  setConnectionStateDidChangeOfReaderCallback(changed: (state: number) => void): void;
  setParser(parser: number): void;
  setSymbologyEnabled(symbology: string, enabled: boolean, done: Done, failed: Done): void;
  sendCommand(command: string, done: Done, failed: Done): void;
  loadScanner(device: string, done: Done): void;
  setPreviewContainerBelowStatusBar(below: boolean): void;
  setPreviewContainerFullScreen(): void;
  connect(): void;
  startScanning(): void;
}

export interface CmbReading {
  goodRead: boolean;
  readString: string;
  symbologyString: string;
}

/** Whose key it is, and whether the phone's PIN will do in place of a finger. */
export interface FingerprintRequest {
  clientId: string;
  username: string;
  disableBackup: boolean;
  userAuthRequired: boolean;
}

/**
 * Fails with "FINGERPRINT_CANCELLED" when the player does not want to, and with "INIT_CIPHER_FAILED" when the key is
 * lost, since the phone knows other fingers now. "ILLEGAL_BLOCK_SIZE_EXCEPTION" has the app seal the password again.
 */
interface FingerprintPlugin {
  isAvailable(done: (answer: { isAvailable: boolean; hasEnrolledFingerprints: boolean }) => void, failed: Failed): void;
  encrypt(
    request: FingerprintRequest & { password: string },
    done: (answer: { withFingerprint: boolean; token: string }) => void,
    failed: Failed<string>,
  ): void;
  decrypt(
    request: FingerprintRequest & { token: string; maxAttempts: number },
    done: (answer: { password: string }) => void,
    failed: Failed<string>,
  ): void;
  delete(request: Pick<FingerprintRequest, 'clientId' | 'username'>, done: Done, failed: Failed): void;
}

interface BiometricPlugin {
  isAvailable(done: (type: 'touch' | 'face') => void, failed: Failed): void;
  didFingerprintDatabaseChange(done: (hasChanged: boolean) => void, failed: Failed): void;
  /** Fails with the code -128 when the player does not want to. */
  verify(message: string, done: Done, failed: Failed<{ code?: number }>): void;
}

interface SecureStorage {
  get(key: string, done: (value: string) => void, failed: Failed): void;
  set(key: string, value: string, done: Done, failed: Failed): void;
}

export interface PaymentRequest {
  items: readonly { label: string; amount: string }[];
  merchantIdentifier: string;
  currencyCode: string;
  countryCode: string;
  billingAddressRequirement: 'none';
  shippingAddressRequirement: 'none';
}

export interface DownloadProgress {
  lengthComputable: boolean;
  loaded: number;
  total: number;
}

export type AnalyticsAnswers = [done: (result: unknown) => void, failed: Failed];

type AnalyticsHit =
  | { type: 'transaction'; id: unknown; affiliation: unknown; revenue: number }
  | { type: 'item'; id: unknown; name: unknown; sku: unknown; category: unknown; price: number; quantity: number };

export interface AnalyticsSdk {
  setTrackingId(account: string, ...answers: AnalyticsAnswers): void;
  setClientId(id: string, ...answers: AnalyticsAnswers): void;
  setCustomDimension(index: number, value: unknown, ...answers: AnalyticsAnswers): void;
  setCustomMetric(index: number, value: number, ...answers: AnalyticsAnswers): void;
  sendAppView(name: string, ...answers: AnalyticsAnswers): void;
  sendEvent(category: string, action: string, label: string, value: number, ...answers: AnalyticsAnswers): void;
  sendHit(hit: AnalyticsHit, ...answers: AnalyticsAnswers): void;
}

export interface FirebaseClient {
  /** On Android. */
  setScreenName?(name: string): void;
  /** On iOS. */
  setCurrentScreen?(name: string): void;
  logEvent(name: string): void;
}

interface RatingSettings {
  displayAppName: string;
  usesUntilPrompt: number;
  promptAgainForEachNewVersion: boolean;
  storeAppURL: { ios: string; android: string };
  customLocale: object;
  /** The first button rates the app, the second is for later. */
  callbacks: { onButtonClicked(button: number): void };
}

interface LocationSettings {
  /** A promotion is near. */
  onLocalNotificationCallback(promotion: { title: string; body: string }): void;
  [setting: string]: unknown;
}

export interface LocationServiceAnswer {
  response?: { isRunning?: boolean };
}

export type AskLocationService = (
  done: (answer: LocationServiceAnswer) => void,
  failed: (failure: { response?: string }) => void,
) => void;
