/*
 * Runs SiteAnalytics against a fake web library that records its commands, to check what is
 * reported, under which name and in which order. Each test starts as an Android phone with a
 * network, then changes the route, the connection, the clock or the store. Reading the record
 * through news() also empties it, so an expectation covers only what came after the previous one.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { MenuView } from 'site/packages/layout/menu/views/menuView';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { page } from 'vitest/browser';
import type { Command } from './CommonCommands';
import { SiteAnalytics, SiteAnalyticsManager } from './SiteAnalyticsManager';

let sent: Command[];
const build = document.documentElement.dataset;

beforeEach(() => {
  sent = [];
  // Has to be there before a SiteAnalytics is built, since the plugin for the web library is added
  // only where ga exists.
  globalThis.ga = (...command) => sent.push(command);
  build.platform = 'Android';
  native.device = { platform: 'Android', version: '14', model: 'Pixel', uuid: 'd-1' };
  mobileconfig.externalServiceManagerMockEnabled = false;
  native.connection = { type: 'wifi' };
});
afterEach(() => {
  // Globals outlive a test: left in place, they would give services to a manager built in a later
  // one.
  globalThis.ga = undefined;
  globalThis.dataLayer = undefined;
  delete build.platform;
});

/**
 * Takes effect at the next event, because the manager asks for the network each time it executes
 * one.
 */
const goOffline = () => {
  native.connection = { type: 'none' };
};
const goOnline = () => {
  native.connection = { type: 'wifi' };
};
/** What was sent since the last look. */
const news = () => sent.splice(0);
/**
 * replaceState changes the address without a hashchange event, so it is the published message that
 * makes the manager read the new route.
 */
const show = (route: string) => {
  history.replaceState(null, '', route);
  messagebus.publish(EVENTS.ANALYTICS_TRACK_PAGE_VIEW);
};
/**
 * Drops the commands of the launch, so that a test begins with an empty record.
 */
const started = () => {
  const manager = new SiteAnalytics();
  manager.setup();
  news();
  return manager;
};
/**
 * Looks at page views alone, as each page also gives a screen view of the same name.
 */
const pages = () =>
  news()
    .filter(([, kind]) => kind === 'pageview')
    .map(([, , fields]) => (fields as { page: string }).page);
/**
 * Index 4 is the label in ['send', 'event', category, action, label].
 */
const labels = () => news().map((command) => command[4]);

it('reports the first page once, with the launch, and each further one with two hits', () => {
  // Fixes the fields of the visit: 03:07 UTC less six hours is 21:07, so dimension4 is '21:07' and
  // dimension5 its minutes, '07'.
  vi.useFakeTimers({ now: new Date('2026-07-01T03:07:00Z') });
  const device = { dimension1: 'd-1', dimension8: 'Pixel' };
  new SiteAnalytics().setup();
  // Adds no hits, because setup has already noted this page as the last one reported.
  show('#');
  expect(news()).toEqual([
    ['create', mobileconfig.analytics.GAnalytics.account, { storage: 'none', clientId: 'd-1' }],
    ['send', 'pageview', { page: 'Home', ...device }],
    ['set', { dimension4: '21:07', dimension5: '07' }],
    ['set', 'appName', mobileconfig.appName],
    ['set', 'appVersion', expect.any(String)],
    ['send', 'screenview', { screenName: 'Home', ...device }],
    ['send', 'event', 'time', 'time between visits', '', 0, { metric1: 0 }],
    ['require', 'ecommerce'],
  ]);

  show('#retailLocator/home');
  show('#retailLocator/home');
  expect(news()).toEqual([
    ['send', 'pageview', { page: 'Retail Locator > Home', ...device }],
    ['send', 'screenview', { screenName: 'Retail Locator > Home', ...device }],
  ]);

  // 90.4 seconds after the first launch, which rounds to 90. The earlier time comes from the
  // store, so a new manager knows it too.
  vi.setSystemTime(Date.now() + 90_400);
  new SiteAnalytics().setup();
  expect(news()).toContainEqual(['send', 'event', 'time', 'time between visits', '', 90, { metric1: 90 }]);
});

// Ids, tokens and addresses must not reach a service. In the 'editwizard' row the neighbours 12
// and 7 come out as a single Id, while the game and the last number stay.
it.each([
  ['#player/resetPassword/newPassword/s3cret-Token', 'Player > Resetpassword > Newpassword > Id'],
  ['#player/resetPassword/question/4/Pet%3F/ann@mail.example', 'Player > Resetpassword > Question > Id'],
  ['#myfavorites/edit/12', 'Myfavorites > Edit > Id'],
  ['#myfavorites/editwizard/12/7/lotto/1', 'Myfavorites > Editwizard > Id > Lotto > 1'],
  ['#player/depositAmount/1250', 'Player > Depositamount > Id'],
  ['#player/groupPlay/50-1/join', 'Player > Groupplay > Id > Join'],
  ['#player/messages/inbox/a1-b2', 'Player > Messages > Inbox > Id'],
  ['#myTickets/past-won/5800/1204', 'Mytickets > Past-won > Id'],
  ['#myTickets/tab/upcoming', 'Mytickets > Tab > Upcoming'],
  ['#game/games', 'Game > Games'],
])('reports %s as %s', (route, name) => {
  started();
  show(route);
  expect(pages()).toEqual([name]);
});

it('knows a browser by a number of its own, and pages by their address', () => {
  delete build.platform;
  new SiteAnalytics().setup();
  show('#myfavorites/edit/12');
  const [[, , tracker] = []] = sent;
  expect(tracker).toEqual({ storage: 'none', clientId: expect.stringMatching(/^\d+$/) });
  expect(pages().at(-1)).toBe(`/${mobileconfig.appName}Desktop/#myfavorites/edit/id`);
  // Draws no new number: the id kept in the store gives the same tracker again. Without setup,
  // creating the tracker is all that is sent.
  new SiteAnalytics();
  expect(news()).toEqual([['create', expect.anything(), tracker]]);
});

it('tells of what happened without a network later, in its order, before the next event', () => {
  const manager = started();
  goOffline();
  manager.execute('games-buy_now', { game: 'lotto' });
  show('#cart');
  manager.execute('login-sign_in-error', undefined);
  expect(news()).toEqual([]);
  // Still offline, so this is kept as well; the page noted last is Cart, so Home counts as new.
  show('#');

  // The app ends here: what it kept is told at the next start, to a service that knows the device by then.
  goOnline();
  new SiteAnalytics().setup();
  const told = news().map(([name, kind, fields, action]) => {
    if (kind === 'event') return action;
    return kind === 'pageview' ? (fields as { page: string }).page : name;
  });
  // The first Home is the kept page view, the second belongs to the launch. Screen views were
  // mapped to 'send' and drop out here.
  expect(told.filter((name) => name !== 'send' && name !== 'set')).toEqual([
    'create',
    'buy now',
    'Cart',
    'sign in',
    'Home',
    'Home',
    'time between visits',
    'require',
  ]);
  // Both managers keep events under the same key, and the new one has emptied it, so only this
  // event goes out.
  manager.execute('games-buy_now', { game: 'keno' });
  expect(labels()).toEqual(['keno']);
});

it('forgets the oldest events in a full store, and nothing else', () => {
  const manager = started();
  const copy = 'https://mock/document.json';
  store.set(copy, 'kept');
  const setItem = Storage.prototype.setItem;
  vi.spyOn(Storage.prototype, 'setItem').mockImplementation(function (this: Storage, key, value) {
    // Splitting gives one part more than there are events, so a third event makes four parts and
    // is refused: there is room for two.
    if (value.split('timestamp').length > 3) throw new DOMException('full', 'QuotaExceededError');
    setItem.call(this, key, value);
  });
  goOffline();
  // The third event pushes out lotto and the fourth keno, which leaves pick3 and pick4.
  for (const game of ['lotto', 'keno', 'pick3', 'pick4']) manager.execute('games-buy_now', { game });
  goOnline();
  manager.execute('games-buy_now', { game: 'last' });
  expect(labels()).toEqual(['pick3', 'pick4', 'last']);
  expect(store.get(copy)).toBe('kept');
});

it('hears of a choice in the menu', async () => {
  // Lends the shared manager the plugins of a fresh one, which write to this test's record; the
  // finally block takes them out again.
  SiteAnalyticsManager.plugins.push(...new SiteAnalytics().plugins);
  news();
  try {
    Backbone.history.start({ silent: true });
    await new MenuView().changePage();
    await page.getByText('About Us').click();
    await page.getByText('Contact Us').click();
  } finally {
    SiteAnalyticsManager.plugins.length = 0;
  }
  expect(news()).toEqual([['send', 'event', 'navigation', 'contact us']]);
});

it('finds a menu entry by its id where the address is unknown', () => {
  const manager = started();
  // 'logout' is found by its id, whereas '#cart' and 'cart' are in neither table, so that call
  // sends nothing and returns false.
  expect([manager.trackMenuClick(undefined, 'logout'), manager.trackMenuClick('#cart', 'cart')]).toEqual([true, false]);
  expect(news()).toEqual([['send', 'event', 'navigation', 'log out']]);
});

it('tells only the services that are on and there', () => {
  const { GoogleTagManager } = mobileconfig.analytics;
  const earlier = { event: 'earlier' };
  globalThis.dataLayer = [earlier];
  globalThis.ga = undefined;
  // Although dataLayer exists, the tag manager is still switched off in the configuration.
  expect(new SiteAnalytics().plugins).toEqual([]);
  GoogleTagManager.disabled = false;
  try {
    started();
  } finally {
    GoogleTagManager.disabled = true;
  }
  // The switch is off again, yet the plugin stays, as the configuration is read only when a
  // manager creates its plugins.
  show('#game/games');
  expect(globalThis.dataLayer).toEqual([earlier, { virtualUrl: 'Game > Games', event: 'pageview' }]);
});
