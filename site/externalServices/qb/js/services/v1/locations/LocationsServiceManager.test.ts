/*
 * Checks which query each kind of retailer search sends, and what the offline data answers. The
 * first test catches the request with an interception and compares its parameters as text. The
 * second lets the offline server reply and looks at the number, order and position of the shops.
 */
import type { RetailerLocationModel } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { interception } from 'site/js/mock/Interception';
import { common } from 'site/nls/i18n';
import { startOffline } from 'tests/offline';
import { expect, it, onTestFinished } from 'vitest';
import { LocationsServiceManager } from './LocationsServiceManager';

const { getRetailerLocations, getRetailerLocationsByZipCode, getRetailersByGames } = LocationsServiceManager;
const here = { coords: { latitude: 39.5, longitude: -95.25 } } as GeolocationPosition;

// A city search always sends radius 1500 and no page, even when 15000 and 2 are passed, while a
// postal code passes both on. Radius 0 falls back to 1500.
it.each([
  ['a position', () => getRetailerLocations(here), { origin: '39.5,-95.25', size: '20' }],
  [
    'a city',
    () => getRetailerLocationsByZipCode('St. Paul & Co', 15_000, 2),
    { city: 'St. Paul & Co', radius: '1500', size: '20' },
  ],
  [
    'a postal code',
    () => getRetailerLocationsByZipCode('66425', 15_000, 2),
    { 'postal-codes': '66425', radius: '15000', size: '20', page: '2' },
  ],
  [
    'no radius',
    () => getRetailerLocationsByZipCode('66425', 0),
    { 'postal-codes': '66425', radius: '1500', size: '20', page: '0' },
  ],
  [
    'scratchers',
    () => getRetailersByGames('instant', here),
    { origin: '39.5,-95.25', radius: '1500', size: '20', 'sells-instant-games': 'true' },
  ],
  [
    'games',
    () => getRetailersByGames('1,instant,5', '66425'),
    { 'postal-codes': '66425', radius: '1500', size: '20', 'sells-instant-games': 'true', 'game-ids': '1,5' },
  ],
])('looks for retailers by %s', async (_name, search, query) => {
  let asked: URLSearchParams | undefined;
  // Registered before the search, so the interception is removed even when an assertion fails and
  // cannot answer later tests.
  onTestFinished(interception.removeAll);
  interception.register({
    latency: 0,
    verb: 'GET',
    path: '/v1/locations',
    reply(request) {
      asked = request.query;
      return { body: { locations: [{ id: '1', name: 'KIOSK' }] } };
    },
  });
  const { model } = await search();
  // The shop in the reply has no opening hours, so the model has to supply the substitute text.
  expect(model.at(0)?.get('businessHours')).toEqual([common.businessHoursNotAvaiable]);
  // `_` is no part of the search itself, so it is dropped before the exact comparison.
  asked?.delete('_');
  expect(Object.fromEntries(asked ?? [])).toEqual(query);
});

it('offline there are shops around every place but one, the nearest first', async () => {
  startOffline();
  const distances = (models: RetailerLocationModel[]) => models.map((shop) => shop.get('distance'));
  const around = (await getRetailerLocations(here)).model.models;
  expect(distances(around)).toHaveLength(10);
  // Only the first nine are held to be in order; the tenth shop is left out of the comparison.
  expect(distances(around).slice(0, 9)).toEqual(
    distances(around)
      .slice(0, 9)
      .sort((one, other) => Number(one) - Number(other)),
  );
  // 1609 / 111,000 is about 0.0145, so the nearest shop lies near latitude 39.5145. By default
  // `toBeCloseTo` accepts a difference below 0.005.
  expect(Number(around[0]?.get('lattitude'))).toBeCloseTo(39.5 + 1609 / 111_000);
  // One fewer than above, as this search asks only for shops that sell scratchers.
  expect((await getRetailersByGames('instant', '66425')).model.length).toBe(9);
  expect((await getRetailerLocationsByZipCode('00000')).model.length).toBe(0);
});
