/*
 * Checks the retail locator from the outside: searches and pins on the main view, the popup that
 * asks for a place, and the texts, links and scale made by the helpers. Each test begins offline
 * at the address of the home page, and `open` brings up a fresh view on it. The tests read the
 * page, the recorded popups and the shared `mobileapp` state rather than private fields.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { RetailerLocationCollection } from 'site/externalServices/qb/js/models/RetailerLocationCollection';
import type { RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { locationservice } from 'site/js/utils/geo/GeoLocationService';
import { popupviewmanager } from 'site/js/utils/managers/PopupViewManager';
import { common } from 'site/nls/i18n';
import { startOffline } from 'tests/offline';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { directionsTo, getLocationDisplayText } from './js/RetailLocatorUtils';
import { scaleOf } from './js/scale';
import { RetailerCardTmpl } from './templates/RetailerCardTmpl';
import { RetailLocatorPopupView } from './views/RetailLocatorPopupView';
import { RetailLocatorView } from './views/RetailLocatorView';

const main = () => document.querySelector<HTMLElement>('#pageContent') as HTMLElement;
const pins = () => [...main().querySelectorAll<HTMLElement>('.map-pin')];

beforeEach(() => {
  startOffline();
  // With `silent` no route is run for the first address, and `navigate` without a trigger only
  // changes it, so tests open the view themselves.
  Backbone.history.start({ silent: true });
  Backbone.history.navigate('retailLocator/home');
});

const open = async () => {
  const view = new RetailLocatorView();
  await view.handlePageChange();
  return view;
};

it('keeps the shops found before when a search fails, and says why', async () => {
  const report = vi.spyOn(SiteAnalyticsManager, 'execute');
  const view = await open();
  expect(pins()).toEqual([]);
  await view.storeLocator('Lakeview');
  expect(pins()).toHaveLength(9);
  // Opening the page reports nothing; the one entry comes from the search.
  expect(report.mock.calls).toEqual([['store_locator-around_me']]);

  const popups = askedPopups();
  // The next search is to fail. The old shops must stay, because `storeLocator` stores a result
  // only after a reply has come.
  mobileconfig.dynamicMockLoader = { 'GET /locations': true };
  await view.storeLocator();
  expect(popups).toMatchObject([
    { data: { body: expect.stringMatching(/^Unable to get results, please try again\./) } },
  ]);
  expect(pins()).toHaveLength(9);
  expect(main().textContent).toContain('Lakeview');
  expect(mobileapp.disablebackbutton).toBe(false);
});

it('opens the card of the pin, also where shops have no id', async () => {
  const shops = new RetailerLocationCollection();
  // The index moves each shop by a degree, to 39.5 and 40.5, so the two don't share a pin.
  const locations = ['KIOSK', 'MARKET'].map((name, index) => ({ name, lattitude: 39.5 + index, longitude: -95.25 }));
  shops.reset({ locations }, { parse: true });
  const reply = { model: shops, response: undefined, options: {} };
  vi.spyOn(externalservicemanager, 'getRetailerLocationsByZipCode').mockResolvedValue(reply);
  const view = await open();
  await view.storeLocator('66425');
  // The second pin carries the number 1, which leads to its card and from there to the name in the
  // status line.
  pins()[1]?.click();
  expect(main().querySelector('[role="status"]')?.textContent).toBe('MARKET');
});

it('finds nothing for a player without a position, and says so but over no open popup', async () => {
  locationservice.currentPosition = undefined;
  vi.spyOn(navigator.geolocation, 'getCurrentPosition').mockImplementation((_, failed) =>
    failed?.({ message: 'refused' } as GeolocationPositionError),
  );
  const alert = { data: { body: common.checkGPS, header: common.failureCallbackGenericTitle } };
  const popups = askedPopups();
  const view = await open();
  // The first alert comes from opening the page, the second below from the search.
  expect(popups).toMatchObject([alert]);
  await view.storeLocator('66425');
  expect(popups).toMatchObject([alert, alert]);
  expect(mobileapp.models?.retailer).toBeUndefined();

  // With a popup open, coming to the page again must add no third alert.
  new RetailLocatorPopupView().open();
  await view.handlePageChange();
  expect(popups).toHaveLength(2);
});

it('leaves no map behind, and lets a search that comes back too late change nothing', async () => {
  const view = await open();
  await view.storeLocator('66425');
  // Slow replies leave time to remove the view while its search is still under way.
  mobileconfig.mockResponseTime = 200;
  void view.storeLocator('Lakeview');
  // The back button is disabled just before the request is made, which shows that the search has
  // got that far.
  await vi.waitFor(() => expect(mobileapp.disablebackbutton).toBe(true));
  view.onViewRemove();
  expect(main().querySelector('.ol-viewport')).toBeNull();
  // This request starts later with the same delay, so the late reply has had its time once it
  // ends. The stored postcode must still be that of the first search.
  await externalservicemanager.getRetailerLocationsByZipCode('00000');
  expect(mobileapp.models?.retailer?.postcode).toBe('66425');
});

// An empty text counts as the number 0 and has no five digits, so it is refused on submit. `1234`
// may still grow and is refused only then, while `123456` is wrong as soon as it is typed. Spaces
// around a ZIP code are cut off, and a text that is no number is taken as a city.
it.each([
  { text: '', typing: false, answer: undefined },
  { text: '1234', typing: false, answer: undefined },
  { text: '123456', typing: true, answer: undefined },
  { text: ' 66425 ', typing: false, answer: { near: '66425' } },
  { text: 'St. Paul', typing: false, answer: { near: 'St. Paul' } },
])('takes a ZIP code or a city: "$text"', ({ text, typing, answer }) => {
  const onAnswer = vi.fn();
  popupviewmanager.forceCurrentPopupToClose();
  const popup = new RetailLocatorPopupView({ onAnswer });
  popup.createEl();
  popup.open();
  const error = () => popup.$('[role="alert"]').text();
  popup.$('input').val(text).trigger('input');
  expect(error()).toBe(typing ? common.retailLocators.invalidZipcodeError : '');
  popup.$('form').trigger('submit');
  expect(onAnswer.mock.calls).toEqual(answer ? [[answer]] : []);
  expect(error()).toBe(answer ? '' : common.retailLocators.invalidZipcodeError);
  expect(popup.isOpen).toBe(!answer);
});

/**
 * The `&` and `#` would break an address that isn't encoded, the state is missing, and 1609.344
 * metres are exactly one mile.
 */
const shop = {
  id: '7',
  name: 'KIOSK',
  address1: 'A&B PLAZA #4',
  city: 'LAKE VIEW',
  state: null,
  postalCode: '66425',
  phoneNumber: '5550100',
  distance: 1609.344,
} as RetailerLocation;

it('holds all of an address in the way to it', () => {
  const { searchParams, hash } = new URL(directionsTo(shop, { latitude: 39.5, longitude: -95.25 }), 'https://app');
  // The two spaces before the ZIP code are left by the missing state.
  expect(Object.fromEntries(searchParams)).toEqual({ saddr: '39.5,-95.25', daddr: 'A&B PLAZA #4 LAKE VIEW  66425' });
  expect(hash).toBe('');
});

it('tells how far a shop is, as far as that is known', () => {
  expect(getLocationDisplayText(shop)).toBe('1.00\u00a0mi. away');
  // Zero is a known distance and is shown; only the empty text means unknown.
  expect(getLocationDisplayText({ ...shop, distance: 0 })).toBe('0.00\u00a0mi. away');
  const unknown = { ...shop, distance: '' } as const;
  expect(getLocationDisplayText(unknown)).toBe(common.distanceNotAvailableText);
  expect(String(RetailerCardTmpl(unknown))).not.toMatch(/away|daddr/);
});

// At 60 metres a pixel is 196.85 feet, so 100 pixels hold 3.73 miles; that is rounded down to 2
// miles, which take 54 pixels. At 1 metre they hold 328 feet, which gives 200 feet and 61 pixels.
it.each([
  [60, { text: '2 miles', pixels: 54 }],
  [16.1, { text: '1 mile', pixels: 100 }],
  [1, { text: '200 feet', pixels: 61 }],
])('draws a round scale where a pixel is %f metres', (metres, scale) => expect(scaleOf(metres, 100)).toEqual(scale));
