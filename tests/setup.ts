import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { drawsRead } from 'site/externalServices/qb/js/services/v1/draw-games/draws/DrawGamesServiceManager';
import { favoritesInUse } from 'site/externalServices/qb/js/services/v1/draw-games/favorite-wagers/favoritesInUse';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { KenoDrawCache } from 'site/game/keno/utils/KenoDrawCache';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { setHtml } from 'site/js/utils/common/dom';
import { Markup } from 'site/js/utils/common/html';
import { store } from 'site/js/utils/common/store';
import { locationservice } from 'site/js/utils/geo/GeoLocationService';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { messagebus } from 'site/js/utils/messages/MessageBus';
import { silenceAlerts } from 'site/js/utils/messages/MessageNotifier';
import { session } from 'site/js/utils/session/Session';
import { SiteMaintenanceManager } from 'site/packages/maintenance/utils/SiteMaintenanceManager';
import { NetworkConnectionManager } from 'site/packages/networkConnection/utils/NetworkConnectionManager';
import { afterEach, beforeEach, vi } from 'vitest';
import indexPage from '../index.html?raw';
// These set themselves up as they are imported. First imported inside a test, that would be undone after it.
import 'site/js/native/NativeScreenBridge';
import 'site/js/utils/loader/Loader';
import 'site/js/utils/session/SessionTimer';
import 'site/js/views/BaseView';

// The tests of a file share one page: each gets it, and what the modules keep, as the last one found it.

const startPage = document.createElement('div');
setHtml(startPage, new Markup(indexPage));
// The style that hides it does not come along.
startPage.querySelector('#slowStart')?.remove();
const regions = startPage.querySelectorAll(':scope > div');

/** Under the app's own rules a test fails where they would stop the app: at markup that a library makes. */
const securityPolicy = 'meta[http-equiv="Content-Security-Policy"]';
if (!document.head.querySelector(securityPolicy)) {
  document.head.append(...startPage.querySelectorAll(securityPolicy));
}

/** On a busy machine what is waited for takes its time, as for `expect.poll`. */
const { waitFor } = vi;
vi.waitFor = (callback, options) =>
  waitFor(callback, { timeout: 10_000, ...(typeof options === 'number' ? { timeout: options } : options) });

type Subscription = Parameters<typeof messagebus.subscribe>;

const subscribe: typeof messagebus.subscribe = Object.getPrototypeOf(messagebus).subscribe.bind(messagebus);
let subscriptions: Subscription[] = [];
messagebus.subscribe = ((...subscription: Subscription) => {
  subscriptions.push(subscription);
  return subscribe(...subscription);
}) as typeof messagebus.subscribe;

/** Own members of a shared record, put back by `restore`. */
const keep = (shared: object) => {
  const members = Object.getOwnPropertyDescriptors(shared);
  return () => {
    for (const name of Object.keys(shared)) if (!(name in members)) Reflect.deleteProperty(shared, name);
    Object.defineProperties(shared, members);
  };
};

const sharedRecords = [
  mobileconfig,
  mobileapp,
  native,
  favoritesInUse,
  drawsRead,
  gameconfigmanager,
  KenoDrawCache,
  session,
  locationservice,
  SiteMaintenanceManager,
  NetworkConnectionManager,
];
let restore: (() => void)[] = [];

beforeEach(() => {
  document.body.replaceChildren(...[...regions].map((region) => region.cloneNode(true)));
  subscriptions = [];
  restore = sharedRecords.map(keep);
  const handlers = [...Backbone.history.handlers];
  restore.push(() => {
    Backbone.history.handlers = handlers;
  });
});

/** What is still being loaded or waited for finds that the player has gone. */
const leavePage = () => {
  mobileapp.callbacks.prev?.onViewRemove();
  mobileapp.callbacks.prev = undefined;
  // A start takes over what the one before was told.
  Object.assign(Backbone.history, { fragment: undefined, options: undefined });
  transitionmanager.endPageTransition();
  mobileapp.currentPopup?.close(false);
  silenceAlerts('maintenance', false);
  silenceAlerts('noNetwork', false);
};

afterEach(() => {
  leavePage();
  for (const [topic, context, handler] of subscriptions) messagebus.unsubscribe(topic, handler, context);
  for (const putBack of restore) putBack();
  Backbone.history?.stop();
  history.replaceState(null, '', location.pathname + location.search);
  document.body.className = '';
  for (const key of store.keys()) store.remove(key);
  sessionStorage.clear();
  vi.useRealTimers();
  vi.restoreAllMocks();
});
