import { mobileconfig } from 'site/config/MobileConfig';
import { OAuthLoginModel } from 'site/externalServices/qb/js/models/OAuthLoginModel';
import { OAuthLoginOneTimeModel } from 'site/externalServices/qb/js/models/OAuthLoginOneTimeModel';
import { OAuthReauthorizeModel } from 'site/externalServices/qb/js/models/OAuthReauthorizeModel';
import { OAuthTokensModel } from 'site/externalServices/qb/js/models/OAuthTokensModel';
import { AuthorizedDevicesServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/authorized-devices/AuthorizedDevicesServiceManager';
import { type GameKitSessionName, gameKitSession } from 'site/externalServices/qb/js/utils/gameKitSession';
import { pushHeaders } from 'site/externalServices/qb/js/utils/pushHeaders';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { serviceError, withDeviceRisk, withoutSecrets, write } from 'site/externalServices/qb/js/utils/request';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import type { Token } from 'site/js/utils/session/PlayerData';
import type { ErrorKey } from 'site/nls/messages';

type AuthCodes = { authCode: string }[];

const keys = {
  login: 'ERROR.KTS.OAuth.Login',
  logout: 'ERROR.KTS.OAuth.Token.Logout',
  reauthorize: 'ERROR.KTS.OAuth.Reauthorize',
} as const;

const client = () => ({ siteId: mobileconfig.siteId, clientId: mobileconfig.clientId });

const accessTokenIn = (tokens: readonly Token[] | undefined) =>
  tokens?.find(({ tokenType }) => tokenType === 'OAuth')?.token;

/** A reply without an access token is a refusal, whatever its status says. */
const getTokens = async (errorKey: ErrorKey, attrs: object, type = 'POST') => {
  const options = { type, attrs: { ...client(), ...attrs } };
  const reply = await write<OAuthTokensModel, Token[]>(new OAuthTokensModel(), errorKey, options).catch(withoutSecrets);
  if (!Array.isArray(reply.response) || !accessTokenIn(reply.response)) throw serviceError(errorKey, {});
  return reply;
};

/** An empty answer refuses nobody: asked for tokens after it, the platform would call the password wrong. */
const exchange = (errorKey: ErrorKey, codes: AuthCodes | undefined) => {
  if (!codes) throw serviceError(errorKey, {});
  return getTokens(errorKey, { authCode: codes[0]?.authCode });
};

interface KitToken {
  token: string;
  lastLoginAnonymous: boolean;
  isEinstantsOAuthLogged: boolean;
}

/** Turns credentials into the platform's tokens, and signs the instant-game kit in. */
export class OAuthServiceManager {
  readonly #kitName: GameKitSessionName;
  /** A player is signed in; who has only a push id counts as a visitor. */
  isAuthenticated = false;
  isEinstantsOAuthLogged = false;
  lastLoginAnonymous = false;
  /** The kit's sign-in, in progress or done. */
  oauthPromise?: Promise<void>;
  /** Another one whenever the kit's sign-in is forgotten. */
  #stay = {};

  constructor(kitName: GameKitSessionName) {
    this.#kitName = kitName;
  }

  async login(userName: string, password: string, biometric = false) {
    const tokens = await this.#signIn(new OAuthLoginModel({ login: userName, password }), biometric);
    this.isAuthenticated = true;
    return tokens;
  }

  async loginPlm(pushId: string, deviceFamily: string) {
    const tokens = await this.#signIn(new OAuthLoginModel({ pushId, deviceFamily }));
    this.isAuthenticated = false;
    return tokens;
  }

  /** Tokens for another service, for the player who is signed in. Nobody has asked for them, so the page stays in use. */
  async loginOneTime() {
    const model = new OAuthLoginOneTimeModel();
    const attrs = { siteId: mobileconfig.siteId, clientId: mobileconfig.clientIdV4 };
    const options = await withDeviceRisk(model, keys.login, { attrs });
    return quietly(() => write<OAuthLoginOneTimeModel, Token[]>(model, keys.login, options)).catch(withoutSecrets);
  }

  refreshAuthToken(token: string) {
    return getTokens(keys.reauthorize, { token }, 'PUT');
  }

  logout(token: string) {
    const answered = write(new OAuthTokensModel(), keys.logout, {
      type: 'DELETE',
      attrs: { ...client(), token, tokenType: 'OAuth' },
    }).catch(withoutSecrets);
    this.isAuthenticated = false;
    this.#forgetKitSignIn();
    return answered;
  }

  /** New tokens for what the player may do since the last ones. */
  async reauthorize() {
    const { response } = await write<OAuthReauthorizeModel, AuthCodes>(new OAuthReauthorizeModel(), keys.reauthorize, {
      attrs: client(),
    }).catch(withoutSecrets);
    return exchange(keys.reauthorize, response);
  }

  oAuthLogin(token: string) {
    return new Promise<void>((resolve, reject) => {
      const fail = (_status?: string, responseText?: string) => {
        this.isEinstantsOAuthLogged = false;
        reject(serviceError(keys.login, { request: { responseText } }));
      };
      if (!this.#kit) {
        fail();
        return;
      }
      this.#kit.login(token, fail, () => {
        this.isEinstantsOAuthLogged = true;
        resolve();
      });
    });
  }

  /** Forgotten first: who was waiting for the token then asks for one of whoever is here now. */
  oAuthLogout() {
    this.#forgetKitSignIn();
    this.#kit?.logout();
  }

  /** The kit's access token, for the player or, before a sign-in, for a visitor. */
  async getEinstantsOAuthToken(): Promise<KitToken> {
    if (!commonutils.hasNetworkAccess()) throw serviceError(keys.login, {});
    const isForVisitor = !this.isAuthenticated;
    const isAnothers = this.lastLoginAnonymous !== isForVisitor;
    if (!this.isEinstantsOAuthLogged || isAnothers || this.#kit?.hasExpired()) {
      this.isEinstantsOAuthLogged = true;
      this.lastLoginAnonymous = isForVisitor;
      this.oauthPromise = isForVisitor ? this.oAuthLogin('anonymous') : this.#signPlayerInToKit();
    }
    const signIn = this.oauthPromise;
    try {
      await signIn;
    } catch (error) {
      if (signIn !== this.oauthPromise) return this.getEinstantsOAuthToken();
      this.#forgetKitSignIn();
      throw error;
    }
    if (signIn !== this.oauthPromise) return this.getEinstantsOAuthToken();
    const token = await new Promise<string>((resolve) => this.#kit?.onAccessTokenReady(resolve));
    const { lastLoginAnonymous, isEinstantsOAuthLogged } = this;
    return { token, lastLoginAnonymous, isEinstantsOAuthLogged };
  }

  async #signPlayerInToKit() {
    const stay = this.#stay;
    const { response } = await this.loginOneTime();
    if (stay !== this.#stay) throw new ServiceError('The player has gone.');
    const token = accessTokenIn(response);
    if (!token) throw new ServiceError('Error obtaining SSO token!');
    await this.oAuthLogin(token);
  }

  async #signIn(credentials: OAuthLoginModel, biometric = false) {
    const headers = await signInHeaders(biometric);
    const { response } = await write<OAuthLoginModel, AuthCodes>(credentials, keys.login, { headers }).catch(
      withoutSecrets,
    );
    return exchange(keys.login, response);
  }

  #forgetKitSignIn() {
    this.#stay = {};
    this.isEinstantsOAuthLogged = false;
    this.lastLoginAnonymous = false;
    this.oauthPromise = undefined;
  }

  get #kit() {
    return gameKitSession(this.#kitName);
  }
}

/** Which device signs in, and whether by finger or face. */
const signInHeaders = async (biometric: boolean) => {
  const { model: device } = await AuthorizedDevicesServiceManager.getDeviceData(false);
  return {
    'X-FINGERPRINT-LOGIN': String(biometric),
    'X-DEVICE-NAME': `${device.get('name')?.replaceAll(':', '')}:${device.get('uid')}`,
    ...pushHeaders(),
  };
};
