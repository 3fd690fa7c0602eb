import { mobileconfig } from 'site/config/MobileConfig';
import type { SessionLimits } from 'site/externalServices/qb/js/models/SessionLimitsModel';
import type { SessionCheck } from 'site/externalServices/qb/js/models/SessionRemainingLimitsModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { type RequestOptions, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { hashOf } from 'site/js/utils/common/hash';
import { inBackground } from 'site/js/utils/common/inBackground';
import { store } from 'site/js/utils/common/store';
import { quietly } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { isPurchaseAwaited } from './beforeSignOut';
import { bringFavoritesTogether } from './bringFavoritesTogether';
import { keptPlayer } from './keptPlayer';
import type { AccessList, PlayerData, Token } from './PlayerData';

export type { PlayerData } from './PlayerData';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    registration: { firstTime: boolean; referToken?: string };
    /** When the current terms and the current privacy policy were published; unknown until a sign-in has read them. */
    tAndC: { lastUpdate: number | null };
    privacyPolicy: { lastUpdate: number | null };
  }
}
mobileapp.registration = { firstTime: true };
mobileapp.tAndC = { lastUpdate: null };
mobileapp.privacyPolicy = { lastUpdate: null };

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** A caption for the loader. */
    progressMessageChange: string;
  }
}

/** Answers of `hasPermission`. */
export const ACCESS = { granted: 1, signInNeeded: 2, upgradeNeeded: 0, denied: -1 } as const;
type Access = (typeof ACCESS)[keyof typeof ACCESS];

const keys = {
  playerData: keptPlayer.data,
  sessionTimeout: `${mobileconfig.appName}-sessionTimeout`,
  balanceMessageShown: `${mobileconfig.appName}-balanceMessageShown`,
  loginTime: 'loginTime',
  startToken: keptPlayer.token,
  anonymousBefore: keptPlayer.guest,
};

/** Names as the platform or the phone hands them over; what is no name is none. */
const nameOf = (value: unknown) => (typeof value === 'string' || typeof value === 'number' ? String(value) : '');
const names = ['firstName', 'lastName', 'userName', 'fullUserName'] as const;

/** The type of the portal among a player's services. */
const portalService = 5001;

const longestName = 15;
const shorten = (name: string) => (name.length > longestName ? `${name.slice(0, longestName - 1)}...` : name);

/** The player's data as the phone has kept it. A damaged copy must not stop the start of the app. */
const keptPlayerData = (): PlayerData | null => {
  const kept = store.get<PlayerData | null>(keys.playerData);
  if (typeof kept !== 'object' || kept === null) return null;
  for (const name of names) if (name in kept) kept[name] = nameOf(kept[name]);
  return kept;
};

/** The one place that knows whether a player is signed in, and the only writer of the player's data. */
class Session {
  /** Who was signed in when the app was left is so from the first page on. */
  playerData: PlayerData | null = store.has(keys.startToken) ? keptPlayerData() : null;
  /** When the session ends, by the phone's clock. */
  sessionTimeout: number | null = null;
  permissions: readonly string[] = mobileconfig.anonymousUserPermissions;
  /** Signed in with a venue voucher. */
  anonymousVoucherLogin = this.playerData !== null && store.get<boolean>(keys.anonymousBefore) === true;
  /** Signed in by the phone's push id: requests carry the token, the visitor counts as signed out. */
  convenienceLogin = false;
  isSelfExcluded = false;
  /** What the player may use; nothing before the first sign-in. */
  ACLConfigurations: AccessList | undefined;
  accountEmailVerificationNeeded = false;
  /** With what was left of the limits of play time when it began to count. */
  sessionCheck: Partial<SessionCheck> = {};
  /** The player's own limits of play time, as they were read last. */
  ownLimits: SessionLimits = {};
  /** Another one with every sign-in and sign-out. */
  #stay = {};
  /** The sign-in that was asked for last: of two that are under way it counts. */
  #attempt = {};
  /** Goes on with what waits for the current terms to be accepted. */
  #goOn: (() => void) | undefined;

  /** Resolves when the player's data is loaded; a sign-in that fails on the way leaves nobody signed in. */
  async login(userName: string, password: string, biometric = false): Promise<void> {
    const attempt = {};
    this.#attempt = attempt;
    const { response: tokens } = await externalservicemanager.login(userName, password, biometric);
    if (attempt !== this.#attempt) throw new ServiceError(common.sessionTimeout);
    this.#progress(common.loginProgress.handleLogin);
    const isVisitor = !this.playerData;
    // A guest who gets an account takes the cart along.
    if (!store.get<boolean>(keys.anonymousBefore)) shoppingcartmanager.putAway();
    const stay = this.#startAnew();
    let account: Promise<void>;
    try {
      this._handleLogin(tokens, true);
      if (!mobileconfig.loginNewFlow) {
        this.#progress(common.loginProgress.getPlayerServices);
        await this.getPlayerSevices();
      }
      this.#progress(common.loginProgress.loadPlayerInfo);
      account = quietly(() => this.loadPlayerAccount());
      await this.loadPlayerInfo();
      // Guests are greeted by what is left on their voucher. Nobody else waits for a balance.
      if (this.anonymousVoucherLogin) await this.#during(account);
      await this.loadAccessList();
      this.#progress(common.loginProgress.checkVerification);
      await this.#during(this.checkVerification());
    } catch (error) {
      if (stay === this.#stay) {
        void this.#signOut();
        // What a visitor has begun goes on.
        if (!isVisitor) messagebus.publish(EVENTS.SESSION_LOGOUT_COMPLETE);
      }
      throw error;
    }
    this.#progress(common.loginProgress.updateOauth);
    this.updateOAuth();
    if (mobileconfig.allowFavorites && this.ACLConfigurations?.favorites && !this.accountEmailVerificationNeeded) {
      this.#progress(common.loginProgress.verifyFavorites);
      await this.#during(bringFavoritesTogether());
    }
    await this.#during(shoppingcartmanager.bringBack());
    if (!this.anonymousVoucherLogin) store.remove(keys.anonymousBefore);
    this.#listen();
    messagebus.publish(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE);
    inBackground('Session', shoppingcartmanager.findOwn());
    if (this.playerData?.accountModel) return;
    inBackground(
      'Session',
      account.then(() => messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE)),
    );
  }

  async loginPlm(pushId: string, deviceFamily: string): Promise<void> {
    const { response: tokens } = await this.#during(externalservicemanager.loginPlm(pushId, deviceFamily));
    this.#startAnew();
    this.convenienceLogin = true;
    this._handleLogin(tokens, true);
    await this.#during(shoppingcartmanager.joinPlayersCart());
    this.updateOAuth();
    store.remove(keys.anonymousBefore);
    messagebus.publish(EVENTS.SESSION_LOGINPLM_ALL_PROCESSES_COMPLETE);
  }

  async loginPlmIfNotLogged(pushId: string, deviceFamily: string): Promise<void> {
    if (!this.isAuthenticated() && !this.convenienceLogin) await this.loginPlm(pushId, deviceFamily);
  }

  /** Goes on with the player whose data the phone has kept. */
  loginWithToken(playerData: PlayerData | undefined) {
    this.playerData ??= playerData ?? null;
    if (!this.playerData) return;
    this.#save();
    this.#listen();
    this.#tellServices();
    inBackground(
      'Session',
      quietly(() => this.#resume()),
    );
  }

  /** Signs out at once; resolves when the platform has answered, whatever it says. */
  async logout(skipServer = false): Promise<void> {
    navmanager.reset();
    shoppingcartmanager.leave();
    const answered = this.#signOut(skipServer);
    messagebus.publish(EVENTS.SESSION_LOGOUT_COMPLETE);
    await answered;
  }

  /** As `logout`, for a session that has come to its end by itself: the cart waits for the same player. */
  async expire(skipServer = false): Promise<void> {
    shoppingcartmanager.putAway();
    await this.logout(skipServer);
  }

  /** Signs out whose token has ended before this start. A guest may then go on with the voucher. */
  endExpired() {
    const wasGuest = store.get<boolean>(keys.anonymousBefore) === true;
    void this.expire();
    store.set(keys.anonymousBefore, wasGuest);
  }

  isAuthenticated(): boolean {
    const end = this.getSessionExpirationTime();
    const isOver = end === null || (end <= Date.now() && !isPurchaseAwaited());
    const signedIn = this.getPlayerData() !== null && !isOver && !this.convenienceLogin;
    this.permissions = signedIn ? mobileconfig.authenticatedUserPermissions : mobileconfig.anonymousUserPermissions;
    return signedIn;
  }

  /** Takes the names of permissions and registration levels, between blanks, of which one is enough. */
  hasPermission(required?: string): Access {
    if (!required) return ACCESS.granted;
    const signedIn = this.isAuthenticated();
    const level = signedIn && this.playerData?.registrationLevelName;
    const sufficient = required.split(' ');
    if (sufficient.some((name) => name === level || this.permissions.includes(name))) return ACCESS.granted;
    if (!signedIn) return sufficient.includes('Logged') ? ACCESS.signInNeeded : ACCESS.denied;
    return level && level !== mobileconfig.registrationLevels.FULL ? ACCESS.upgradeNeeded : ACCESS.denied;
  }

  getPlayerData(): PlayerData | null {
    if (this.playerData) this.playerData = keptPlayerData();
    return this.playerData;
  }

  /**
   * Marks who is signed in: the same at each sign-in of the same player, nothing for a visitor. What was begun for one
   * player belongs to whoever bears its mark. Nobody can read a name in it, so that the phone may keep it.
   */
  playerMark(): string | undefined {
    const { fullUserName } = this.getPlayerData() ?? {};
    return fullUserName && hashOf(fullUserName);
  }

  getSessionExpirationTime(): number | null {
    this.sessionTimeout ??= store.get<number>(keys.sessionTimeout) ?? null;
    return this.sessionTimeout;
  }

  getRegistrationLevelName(level: number | string | null | undefined): string | null {
    if (!this.isAuthenticated()) return null;
    const { ANONYMOUS, LIGHT, FULL } = mobileconfig.registrationLevels;
    if (Number(level) === mobileconfig.lightRegistrationLevel) return LIGHT;
    if (Number(level) === mobileconfig.fullRegistrationLevel) return FULL;
    return this.anonymousVoucherLogin ? ANONYMOUS : null;
  }

  hasRegistrationLevelName(name: string): boolean {
    return this.playerData?.registrationLevelName === name;
  }

  /** Reads the balances and points anew. It never fails: what cannot be read stays as it was. */
  async loadPlayerAccount(): Promise<void> {
    if (!this.isAuthenticated()) return;
    const stay = this.#stay;
    const { model } = await externalservicemanager.getPlayerAccount(this.playerData?.oAuthToken ?? '');
    if (stay !== this.#stay || !this.playerData) return;
    const account = { ...model.attributes };
    const told = Object.entries(account).filter(([, value]) => value !== 'N/A');
    this.playerData.accountModel = { ...account, ...this.playerData.accountModel, ...Object.fromEntries(told) };
    this.#save();
    if (!account.balances) return;
    this.playerData.winningAmount = model.getAmoutAvailableForWithdraw();
    this.updatePlayerBalance(model.getBalance());
  }

  /** Reads who the player is anew. */
  async loadPlayerInfo(): Promise<void> {
    const [info, profile] = await this.#during(
      Promise.all([externalservicemanager.getPlayerPersonalInfo(), externalservicemanager.getPlayerProfile()]),
    );
    if (!this.playerData) return;
    const person = info.model.attributes;
    const settings = profile.model.attributes;
    // A guest goes by the code of the voucher, and whoever reads that has its money: guests have no name to show.
    const shown = (name: unknown) => (this.anonymousVoucherLogin ? '' : shorten(nameOf(name)));
    const firstName = shown(person.firstName);
    const fullUserName = nameOf(settings.userName);
    const userName = shown(fullUserName);
    this.playerData = {
      ...this.playerData,
      firstName: firstName || userName,
      lastName: nameOf(person.lastName),
      userName,
      fullUserName,
      gender: person.gender,
      addresses: person.addresses,
      postalCode: person.addresses?.MAILING?.postalCode ?? undefined,
      acceptTermsAndConditions: settings.acceptTermsAndConditions,
      acceptsPromotionalEmail: settings.acceptsPromotionalEmail,
      acceptsPromotionalSms: settings.acceptsPromotionalSms,
      acceptsEmail: settings.acceptsEmail,
      acceptsSms: settings.acceptsSms,
      registrationLevelName: this.getRegistrationLevelName(settings.registrationLevel),
    };
    this.updateTermsAndConditionsDate(settings);
    this.#saveStartToken(firstName);
  }

  /** Gets the next access token, so that the session goes on; nobody on the page notices. */
  async refreshSessionTimeout(): Promise<void> {
    const refreshToken = this.getPlayerData()?.refreshToken;
    if (!refreshToken) throw new ServiceError(common.sessionTimeout);
    const { response: tokens } = await this.#during(
      quietly(() => externalservicemanager.refreshAuthToken(refreshToken)),
    );
    this.renewTokens(tokens);
  }

  /** Goes on with new tokens; the time since the sign-in counts on. */
  renewTokens(tokens: readonly Token[]) {
    this.#take(tokens);
    this.#saveStartToken(store.get<{ name?: string }>(keys.startToken)?.name);
  }

  /** The coming sign-in is made with a venue voucher. */
  voucherLogin() {
    this.anonymousVoucherLogin = true;
    store.set(keys.anonymousBefore, true);
  }

  /** The coming sign-in is a player's own. */
  registeredLogin() {
    this.anonymousVoucherLogin = false;
  }

  /** Of the older sign-in: what the portal knows of the player, who passes a step of its own the first time. */
  async getPlayerSevices(): Promise<void> {
    const services = await this.#during(externalservicemanager.getPlayerSevices());
    const portal = services.find(({ serviceType }) => serviceType === portalService);
    if (!portal || !this.playerData) return;
    this.playerData.playerServiceDTO = portal;
    this.#save();
    if (portal.firstLoginDone) return;
    await this.#during(externalservicemanager.firstLogin());
    await this.reauthorize();
  }

  /** Gets tokens that know what the player has just changed. */
  async reauthorize(): Promise<void> {
    const { response: tokens } = await this.#during(externalservicemanager.reauthorize());
    this.renewTokens(tokens);
  }

  /** The older sign-in keeps with the portal when the terms were accepted. */
  async savePortalTerms(accepted: number): Promise<void> {
    const portal = this.playerData?.playerServiceDTO;
    if (mobileconfig.loginNewFlow || !portal) return;
    await externalservicemanager.setPlayerSevices(portal.serviceId, { ...portal, termsAndConditionsVersion: accepted });
    await this.getPlayerSevices();
  }

  /** Notes which terms the player has accepted, from the profile that says so. */
  updateTermsAndConditionsDate(profile: {
    termsAndConditionsId?: number | string | null;
    acceptedTermsAndConditionsDate?: number | string | null;
  }) {
    const accepted = mobileconfig.loginNewFlow ? profile.termsAndConditionsId : profile.acceptedTermsAndConditionsDate;
    if (this.playerData && accepted) this.playerData.acceptedTermsAndConditionsDate = Math.trunc(Number(accepted));
    this.#save();
    if (!this.haveTermsChanged()) this.#goOn?.();
  }

  /** The terms are not those that the player has accepted. */
  haveTermsChanged(): boolean {
    return this.#isNewToPlayer(mobileapp.tAndC.lastUpdate);
  }

  /** Nor is the privacy policy, which is accepted together with them. */
  hasPolicyChanged(): boolean {
    return mobileconfig.gdprEnabled && this.#isNewToPlayer(mobileapp.privacyPolicy.lastUpdate);
  }

  /** One popup does for all who ask. */
  askForTerms() {
    if (mobileapp.currentPopup?.popupName === 'termsAndConditions') return;
    messagebus.publish(EVENTS.OPEN_TERMS_AND_CONDITIONS_POPUP);
  }

  /**
   * Asks the player to accept the changed terms and resolves when that is done, at this popup or a later one.
   * Only the last who has asked goes on, and nobody after a sign-out.
   */
  termsAccepted(): Promise<void> {
    return new Promise((resolve) => {
      this.#goOn = resolve;
      this.askForTerms();
    });
  }

  /** Takes cents. */
  updatePlayerBalance(balance: number) {
    if (!this.playerData) return;
    this.playerData.balance = balance;
    this.#save();
  }

  setBalanceMessageShown(shown: boolean) {
    store.set(keys.balanceMessageShown, shown);
  }

  getBalanceMessageShown(): boolean {
    return store.get<boolean>(keys.balanceMessageShown) ?? false;
  }

  /** Asks whether the player's e-mail address still has to be verified; without an answer nothing changes. */
  async checkVerification(): Promise<void> {
    try {
      const { model } = await externalservicemanager.isVerificationNeeded();
      this.accountEmailVerificationNeeded = Boolean(model.get('length'));
    } catch {
      console.log('[Session] checkVerification failed');
    }
  }

  /** Ends the game kit's own sign-in, so that the next game starts one for whoever is here now. */
  updateOAuth() {
    externalservicemanager.oAuthLogout();
    this.#tellServices();
  }

  /** Starts a session from the tokens of a sign-in; `renewTokens` goes on with one. */
  _handleLogin(tokens: readonly Token[], save = false) {
    if (!tokens.length) return;
    this.playerData ??= {};
    this.permissions = mobileconfig.authenticatedUserPermissions;
    this.setBalanceMessageShown(false);
    this.#take(tokens, save || mobileconfig.loginNewFlow);
  }

  #isNewToPlayer(published: number | null): boolean {
    const { acceptedTermsAndConditionsDate: accepted, playerServiceDTO } = this.getPlayerData() ?? {};
    if (!mobileconfig.loginNewFlow) return Number(published) > Number(playerServiceDTO?.termsAndConditionsVersion ?? 0);
    return Boolean(accepted) && Number(published) > Number(accepted);
  }

  /** Nothing of the player before stays. */
  #startAnew() {
    this.#stay = {};
    this.#goOn = undefined;
    this.playerData = null;
    this.sessionCheck = {};
    this.ownLimits = {};
    this.ACLConfigurations = undefined;
    this.isSelfExcluded = false;
    this.accountEmailVerificationNeeded = false;
    this.convenienceLogin = false;
    store.remove(keys.startToken);
    return this.#stay;
  }

  /** They answer a player otherwise than a visitor. */
  #tellServices() {
    const isPlayer = this.isAuthenticated();
    externalservicemanager.setAuthenticated(isPlayer);
    externalservicemanager.setFavoriteManagers(!isPlayer);
  }

  /** What of a sign-in is not kept on the phone is read anew. The player is there without it, too. */
  async #resume() {
    const stay = this.#stay;
    await this.loadAccessList().catch(() => console.log('[Session] the access list could not be read'));
    if (stay === this.#stay) messagebus.publish(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE);
  }

  #take(tokens: readonly Token[], save = true) {
    const { playerData } = this;
    if (!playerData) return;
    for (const { token, tokenType, tokenParams } of tokens) {
      if (tokenType === 'OAuth') {
        playerData.oAuthToken = token;
        playerData.sessionTTL = Number(tokenParams.expiresIn) * 1000;
        playerData.tokenExpiry = Number(tokenParams.issueTime) + playerData.sessionTTL;
      } else {
        playerData.refreshToken = token;
      }
    }
    this.sessionTimeout = Date.now() + (playerData.sessionTTL ?? 0);
    store.set(keys.sessionTimeout, this.sessionTimeout);
    if (save) this.#save();
  }

  /** Reads anew what the player may use, and how long: play time counts from here. */
  async loadAccessList(): Promise<void> {
    const limits = await this.#during(externalservicemanager.getRemainingSessionLimits());
    this.sessionCheck = limits?.model.attributes ?? {};
    const { acl } = this.sessionCheck;
    this.ACLConfigurations = acl;
    this.isSelfExcluded = Boolean(acl?.self_excluded);
    store.set(keys.loginTime, Date.now());
  }

  /** Whether the platform has told what the player may use, and how long. */
  get isAccessKnown(): boolean {
    return Object.keys(this.sessionCheck).length > 0;
  }

  async loadOwnLimits(options?: RequestOptions): Promise<SessionLimits> {
    const { model } = await this.#during(externalservicemanager.getSessionLimits(options));
    this.ownLimits = model.attributes;
    return this.ownLimits;
  }

  async #signOut(skipServer = false) {
    const token = this.playerData?.oAuthToken;
    const answered = skipServer ? undefined : token ? externalservicemanager.logout(token) : Promise.resolve();
    this.#startAnew();
    this.#attempt = {};
    this.sessionTimeout = null;
    this.permissions = mobileconfig.anonymousUserPermissions;
    this.anonymousVoucherLogin = false;
    mobileapp.registration.firstTime = true;
    store.set(keys.anonymousBefore, false);
    store.remove(keys.playerData);
    store.remove(keys.sessionTimeout);
    store.remove(keys.loginTime);
    this.updateOAuth();
    messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
    try {
      await answered;
    } catch {
      console.log('[Session] the platform did not confirm the sign-out');
    }
  }

  /** A reply that comes after a sign-out, or after another sign-in, is dropped. */
  async #during<T>(work: Promise<T>): Promise<T> {
    const stay = this.#stay;
    const reply = await work;
    if (stay !== this.#stay) throw new ServiceError(common.sessionTimeout);
    return reply;
  }

  #save() {
    if (this.playerData) store.set(keys.playerData, this.playerData);
  }

  #saveStartToken(name: string | undefined) {
    if (this.convenienceLogin) return;
    store.set(keys.startToken, { creationTime: Date.now(), name, tokenExpiry: this.playerData?.tokenExpiry });
  }

  #progress(caption: string) {
    messagebus.publish(EVENTS.PROGRESS_MESSAGE_CHANGE, caption);
  }

  #listen() {
    messagebus.subscribe(EVENTS.REFRESH_USER_ACCOUNT, this, this.refreshAccount);
    messagebus.subscribe(EVENTS.REFRESH_PLAYER_INFO, this, this.refreshInfo);
  }

  refreshAccount() {
    inBackground(
      'Session',
      quietly(() => this.loadPlayerAccount()),
    );
  }

  refreshInfo() {
    inBackground('Session', this.loadPlayerInfo());
  }
}

export const session = new Session();
shoppingcartmanager.serve(session);
