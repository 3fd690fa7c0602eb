/*
 * Checks which calls two analytics plugins make on the phone's own client when they are given a
 * command and its data. A proxy takes the client's place and writes the calls down; a test runs a
 * few commands, then takes the list and compares names, arguments and order. The first test
 * follows the SDK plugin from launch to purchase, the second runs the Firebase plugin with
 * different platforms written on the root element.
 */
import type { AnalyticsSdk } from 'site/js/native/shell';
import { afterEach, expect, it, vi } from 'vitest';
import { FirebaseAnalyticsPlugin } from './FirebaseAnalyticsPlugin';
import { GAnalyticsSDKPlugin } from './GAnalyticsSDKPlugin';

const build = document.documentElement.dataset;
// The root element outlives a test, so the platform that a row writes there has to go again.
afterEach(() => {
  delete build.platform;
});

/** A plugin of the phone that notes its calls, without the functions handed to it. */
const recorder = <Client extends object>() => {
  const calls: unknown[][] = [];
  const client = new Proxy({} as Client, {
    // Whatever name is asked for comes back as a function, so no method has to be set up
    // beforehand. Callbacks are dropped because `toEqual` compares functions by identity.
    get:
      (_, name) =>
      (...args: unknown[]) =>
        calls.push([name, ...args.filter((arg) => typeof arg !== 'function')]),
  });
  // Splicing from 0 hands the list over and empties it, so an expectation sees just the calls
  // since the last look.
  return { client, news: () => calls.splice(0) };
};

const device = { uuid: 'd-1', model: 'Pixel' };
const launch = { url: 'Home', device, timeOfVisit: '21:07', minute: '07', timeBetweenVisits: 90 };

it("speaks to the phone's own client in calls", () => {
  const { client, news } = recorder<AnalyticsSdk>();
  const plugin = new GAnalyticsSDKPlugin(client, { account: 'A-1', clientId: 'd-1' });
  plugin.execute('setupPlugin', launch);
  expect(news()).toEqual([
    ['setTrackingId', 'A-1'],
    ['setClientId', 'd-1'],
    ['setCustomDimension', 1, 'd-1'],
    ['setCustomDimension', 8, 'Pixel'],
    ['sendAppView', 'Home'],
    ['setCustomDimension', 4, '21:07'],
    ['setCustomDimension', 5, '07'],
    ['setCustomMetric', 1, 90],
    ['sendEvent', 'time', 'time between visits', '', 90],
  ]);

  // Hyphens part category, action and label, and underscores become spaces. A missing label is
  // expected as '' and a missing amount as 0.
  plugin.execute('preferences-promo_alerts-yes');
  plugin.execute('navigation-open_menu');
  plugin.execute('collect_winnings-mail_check-confirm', { amtToTransfer: 12.5 });
  expect(news()).toEqual([
    ['setCustomDimension', 7, 'yes'],
    ['sendEvent', 'preferences', 'promo alerts', 'yes', 0],
    ['sendEvent', 'navigation', 'open menu', '', 0],
    ['sendEvent', 'collect winnings', 'mail check', 'confirm', 12.5],
  ]);

  plugin.execute('ecommerce-addTransaction', { transactionId: 'o-1', price: 4 });
  plugin.execute('ecommerce-addWagerItem', { transactionId: 'o-1', item_price: 2, item_quantity: 2, playStyle: 3 });
  plugin.execute('ecommerce-send');
  // Taken once and kept, because a second `news()` would be empty and two checks need the list.
  const calls = news();
  expect(calls).toContainEqual(['setCustomDimension', 10, '3']);
  expect(calls.filter(([name]) => name === 'sendHit')).toEqual([
    ['sendHit', { type: 'transaction', id: 'o-1', affiliation: 'Sorvel vAdorure', revenue: 4 }],
    ['sendHit', { type: 'item', id: 'o-1', name: '', sku: '', category: '', price: 2, quantity: 2 }],
  ]);
});

it.each([
  ['Android', [['setScreenName', 'Cart']], [['logEvent', 'games']]],
  ['iOS', [['setCurrentScreen', 'Cart']], [['logEvent', 'games']]],
  ['', [], []],
])('tells Firebase of screens and events on "%s"', (platform, screens, events) => {
  vi.spyOn(console, 'log').mockReturnValue();
  build.platform = platform;
  const { client, news } = recorder<ConstructorParameters<typeof FirebaseAnalyticsPlugin>[0]>();
  const plugin = new FirebaseAnalyticsPlugin(client);
  plugin.execute('setupPlugin', launch);
  expect(news()).toEqual([]);
  plugin.execute('trackPageView', { url: 'Cart', device });
  plugin.execute('trackScreenView', { url: 'Cart', device });
  // Both commands carry the same url, yet one call at most is expected.
  expect(news()).toEqual(screens);
  plugin.execute('games-buy_now', { game: 'lotto' });
  // A purchase comes as a record, which is no event's name.
  plugin.execute('ecommerce-addTransaction', { transactionId: 'o-1', price: 4 });
  expect(news()).toEqual(events);
});
