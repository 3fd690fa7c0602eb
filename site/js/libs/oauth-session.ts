import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import type { GameKitSession } from 'site/externalServices/qb/js/utils/gameKitSession';
import { storageOf } from 'site/js/utils/common/store';

/** Raw texts in local storage, shared by all windows of the app and read by the games. */
const keys = { access: 'accessToken', refresh: 'refreshToken', period: 'accessTokenRefreshPeriod' };

const headers = { Accept: 'application/json', 'x-site-id': '02' };
const clientId = 'Einstants';

interface TokenRecord {
  tokenType: string;
  token: string;
  tokenParams?: { expiresIn: number | string };
}

const storage = () => storageOf('localStorage');
const stored = (key: string) => storage()?.getItem(key) ?? '';

/** The middle third of the access token's life, in which it is renewed. */
const refreshPeriod = () => {
  const [start = Number.NaN, end = Number.NaN] = stored(keys.period)
    .split('-')
    .map((time) => Number.parseInt(time, 10));
  return { start, end };
};

/** Gives whether the reply brought an access token. `asked` is when it was asked for. */
const keep = (reply: unknown, asked: number) => {
  const records: TokenRecord[] = Array.isArray(reply) ? reply : [];
  for (const { tokenType, token, tokenParams } of records) {
    if (tokenType === 'REFRESH') storage()?.setItem(keys.refresh, token);
    if (tokenType !== 'OAuth') continue;
    const third = (Number(tokenParams?.expiresIn) * 1000) / 3;
    storage()?.setItem(keys.access, token);
    storage()?.setItem(keys.period, `${asked + third}-${asked + 2 * third}`);
  }
  return records.some(({ tokenType }) => tokenType === 'OAuth');
};

/** A sign-in to one service of instant games. Every window renews at a time of its own, and the first one does it for all. */
class OAuthSession implements GameKitSession {
  readonly #host: string;
  readonly #siteId: string;
  readonly #onTokenChange?: (token: string) => void;
  readonly #requests = new Set<JQuery.jqXHR>();
  #refreshTimer = 0;
  #isReady = false;
  #waiting: ((token: string) => void)[] = [];

  constructor(host: string, siteId: string, onTokenChange?: (token: string) => void) {
    this.#host = host;
    this.#siteId = siteId;
    this.#onTokenChange = onTokenChange;
    window.addEventListener('storage', ({ key, newValue }) => {
      if (key === keys.access && newValue) this.#onTokenChange?.(newValue);
      if (key === keys.period && newValue && this.#isReady) this.#scheduleRefresh();
    });
  }

  login(token: string | undefined, failed: (status?: string, body?: string) => void, done: () => void) {
    if (!token) {
      this.#scheduleRefresh();
      this.#becomeReady();
      done();
      return;
    }
    const resourceOwnerCredentials = { siteId: this.#siteId, token };
    const signedIn = () => {
      this.#becomeReady();
      done();
    };
    this.#send('POST', 'login', { siteId: '60', clientId, resourceOwnerCredentials }, signedIn, failed);
  }

  logout() {
    clearTimeout(this.#refreshTimer);
    this.#isReady = false;
    this.#waiting = [];
    for (const key of Object.values(keys)) storage()?.removeItem(key);
    for (const request of [...this.#requests]) request.abort();
  }

  onAccessTokenReady(take: (token: string) => void) {
    if (this.#isReady) take(stored(keys.access));
    else this.#waiting.push(take);
  }

  hasExpired() {
    const { start, end } = refreshPeriod();
    return this.#isReady && Date.now() >= 2 * end - start;
  }

  #becomeReady() {
    this.#isReady = true;
    const waiting = this.#waiting.reverse();
    this.#waiting = [];
    for (const take of waiting) take(stored(keys.access));
  }

  #scheduleRefresh() {
    const { start, end } = refreshPeriod();
    clearTimeout(this.#refreshTimer);
    if (Number.isNaN(end)) return;
    const time = start + Math.random() * (end - start);
    this.#refreshTimer = window.setTimeout(() => this.#refresh(), Math.max(0, time - Date.now()));
  }

  /** When it fails, the token is good to its end; who asks for one after that signs in anew. */
  #refresh() {
    this.#send('PUT', 'self/tokens', { token: stored(keys.refresh), clientId });
  }

  /** No loader shows, and the player's own token stays out of it. */
  #send(
    type: 'POST' | 'PUT',
    path: string,
    body: object,
    done?: () => void,
    failed?: (status: string, body?: string) => void,
  ) {
    const asked = Date.now();
    const request = $.ajax({
      type,
      url: `${this.#host}/api/v1/oauth/${path}`,
      headers,
      contentType: 'application/json',
      data: JSON.stringify(body),
      dataType: 'json',
      global: false,
      timeout: mobileconfig.ajaxTimeout.default,
    });
    this.#requests.add(request);
    request.always(() => this.#requests.delete(request));
    // Called by the request itself and not later: a sign-out must not be followed by tokens.
    request.fail(({ statusText, responseText }) => failed?.(statusText, responseText));
    request.done((reply: unknown) => {
      if (!keep(reply, asked)) {
        failed?.('no token', request.responseText);
        return;
      }
      this.#onTokenChange?.(stored(keys.access));
      this.#scheduleRefresh();
      done?.();
    });
  }
}

/** The games ask for their sign-in by this name. */
globalThis.zorbl ??= {};
globalThis.zorbl.oauth ??= {};
globalThis.zorbl.oauth.initialize = (host, siteId, onTokenChange) => new OAuthSession(host, siteId, onTokenChange);

export const oauth = globalThis.zorbl.oauth;
