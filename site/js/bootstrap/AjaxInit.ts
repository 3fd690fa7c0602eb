import type { RequestOptions } from 'backbone';
import { deployment } from 'deployment';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { oauthservicemanager } from 'site/externalServices/qb/js/utils/OAuthServiceManagerProxy';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { inBackground } from 'site/js/utils/common/inBackground';
import { locationservice } from 'site/js/utils/geo/GeoLocationService';
import { loader, requestsInFlight } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { isInSpecialMode } from 'site/js/utils/session/isInSpecialMode';
import { session } from 'site/js/utils/session/Session';
import { sessiontimer } from 'site/js/utils/session/SessionTimer';
import { common } from 'site/nls/i18n';

declare module 'backbone' {
  interface RequestOptions {
    /** The session goes on where the platform refuses this request, whatever reason it gives. */
    mayBeRefused?: boolean;
  }
}

/** The platform sells only to players inside the state. What stands behind "/api/v1", or whatever version a host has. */
const pathsWithPosition = [
  '/draw-games/device-auth',
  '/oauth/reauthorize',
  '/oauth/loginOneTime',
  '/draw-games/wagers',
  '/draw-games/subscriptions',
  '/draw-games/favorite-wagers',
  '/carts/checkout',
];
const needsPosition = (url: string) => {
  const [, path = ''] = url.split(/\/api\/v\d+(?=\/)/);
  return pathsWithPosition.some((start) => path.startsWith(start));
};
const invalidToken = ['TOKEN_NOT_AUTHORIZED', 'PLAYER_NOT_FOUND', 'TOKEN_NOT_VALID'];
const otherSession = ['SESSION_ALREADY_EXISTS', 'SESSION_DOES_NOT_EXIST'];

const addressOf = (url: string) => new URL(url, document.baseURI).href;

/** The player's token goes to our own servers only. */
const mayKnowThePlayer = (url: string) => {
  const hosts = (Object.keys(deployment.hosts) as (keyof typeof deployment.hosts)[]).map((name) => mobileconfig[name]);
  const { baseUrl, portalBaseUrl } = mobileconfig.cms;
  return [...hosts, baseUrl, portalBaseUrl].some((base) => base && addressOf(url).startsWith(addressOf(base)));
};

const bringsAuthorization = ({ headers }: JQuery.AjaxSettings) =>
  Object.keys(headers ?? {}).some((name) => name.toLowerCase() === 'authorization');

/** A request cannot wait for the position: the one that is known goes with it, and a lookup finds it for the next. */
const positionHeader = () => {
  const coords = locationservice.currentPosition?.coords;
  if (!coords) {
    inBackground('AjaxInit', locationservice.findLocation());
    return undefined;
  }
  console.log('[AjaxInit] Adding X-Reported-Location header ...');
  return [coords.latitude, coords.longitude, coords.accuracy].join(',');
};

/** The player's token when a request was sent. */
const tokens = new WeakMap<JQuery.jqXHR, string | undefined>();

const onSend = (request: JQuery.jqXHR, settings: JQuery.AjaxSettings) => {
  const { url = '' } = settings;
  settings.timeout ??= mobileconfig.ajaxTimeout.default;
  requestsInFlight.add(request);
  if (!url.includes('cms/mock')) loader('show');

  const token = session.playerData?.oAuthToken;
  tokens.set(request, token);
  if (token && !bringsAuthorization(settings) && mayKnowThePlayer(url)) {
    request.setRequestHeader('Authorization', `OAuth ${token}`);
  }
  if (needsPosition(url)) {
    console.log('[AjaxInit] URL matched required list, need X-Reported-Location header');
    const position = positionHeader();
    if (position) request.setRequestHeader('X-Reported-Location', position);
  }
};

/** The games' service answers to a sign-in of its own. A cart that holds such games is the platform's. */
const isOfGameService = (url = '') => url.includes('/v2/einstant-games/');

/** Where a session cannot be prolonged it has run out. Else another one has taken its place. */
const isRenewal = ({ type, url }: JQuery.AjaxSettings) => type === 'PUT' && url?.includes('/token.do');

/** Ends a session that the platform does not accept any more. */
const onError = (request: JQuery.jqXHR, settings: JQuery.AjaxSettings & Pick<RequestOptions, 'mayBeRefused'>) => {
  const { url, mayBeRefused } = settings;
  if (isOfGameService(url)) {
    if (request.status === 401) oauthservicemanager.oAuthLogout();
    return;
  }
  if (mayBeRefused) return;
  // A late reply to whoever was here before, or to a token that was exchanged meanwhile, says nothing of this session.
  if (!session.isAuthenticated() || tokens.get(request) !== session.playerData?.oAuthToken) return;
  const end = () => sessiontimer.expireSession(isRenewal(settings) ? undefined : common.sessionConflictMessage);
  const code = ResponseParser.getReasonCode(request);
  if (request.status === 401 && invalidToken.includes(code) && !isInSpecialMode()) {
    if (session.accountEmailVerificationNeeded) {
      globalmessagenotifier.showAlert(common.verifyEmailBody, common.verifyEmailTitle, '#');
    } else {
      end();
    }
  }
  if (request.status === 400 && otherSession.includes(code)) {
    end();
  }
};

export const AjaxInit = {
  /** What holds for every request of the app. Gives a function that ends it. */
  initialize() {
    const hooks = {
      ajaxSend: (_event: unknown, request: JQuery.jqXHR, settings: JQuery.AjaxSettings) => onSend(request, settings),
      ajaxError: (_event: unknown, request: JQuery.jqXHR, settings: JQuery.AjaxSettings) => onError(request, settings),
      ajaxComplete: (_event: unknown, request: JQuery.jqXHR) => {
        console.log('[AjaxInit] ajaxComplete');
        requestsInFlight.delete(request);
        loader('hide');
      },
    };
    $(document).on(hooks);
    return () => void $(document).off(hooks);
  },
};
