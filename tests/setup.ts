import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { native } from 'site/js/native/native';
import { transitionmanager } from 'site/js/utils/managers/TransitionManager';
import { messagebus } from 'site/js/utils/messages/MessageBus';
import { afterEach, beforeEach, vi } from 'vitest';
// They listen from their import on: first imported inside a test, they would be taken for that test's listeners.
import 'site/js/utils/session/Session';
import 'site/js/utils/session/SessionTimer';
import 'site/packages/maintenance/utils/SiteMaintenanceManager';
import 'site/packages/networkConnection/utils/NetworkConnectionManager';

// All test files share one page: each test gets it, and what the modules keep, as the last one found it.

const startPage = `
  <div id="disablePageDiv" hidden></div>
  <div id="container">
    <div id="persistentAlert" hidden></div>
    <div id="globalMessageBar"></div>
    <nav id="header"></nav>
    <main id="pageContent"></main>
  </div>`;

type Subscription = Parameters<typeof messagebus.subscribe>;

// This file runs before each test file, the modules of the app load once.
Backbone.history.handlers = [];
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

let restore: (() => void)[] = [];

beforeEach(() => {
  document.body.innerHTML = startPage;
  subscriptions = [];
  restore = [mobileconfig, mobileapp, native, gameconfigmanager].map(keep);
  const handlers = [...Backbone.history.handlers];
  Backbone.history.handlers = [...handlers];
  restore.push(() => {
    Backbone.history.handlers = handlers;
  });
});

afterEach(() => {
  for (const [topic, context, handler] of subscriptions) messagebus.unsubscribe(topic, handler, context);
  for (const putBack of restore) putBack();
  Backbone.history?.stop();
  history.replaceState(null, '', location.pathname + location.search);
  document.body.className = '';
  localStorage.clear();
  sessionStorage.clear();
  vi.useRealTimers();
  vi.restoreAllMocks();
});
