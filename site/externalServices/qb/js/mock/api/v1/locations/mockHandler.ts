import { pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import type { OpeningHours, RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer } from 'site/js/mock/MockHandler';

const days = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'];

/** Shops around the middle of the city; `way` in hundredths of a degree from there. */
const shops: readonly (readonly [
  name: string,
  street: string,
  code: string,
  way: readonly [number, number],
  close?: string,
])[] = [
  ['PRAIRIE CORNER STORE', '12 MAIN ST', '66425', [0.4, 0.2], '24:00'],
  ['FAIRVIEW MARKET', '240 OAK AVE', '66425', [-0.7, 0.9]],
  ['SUNFLOWER GAS', '1801 HIGHWAY 36', '66425', [1.5, -1.1], '24:00'],
  ['RIVER ROAD LIQUORS', '77 RIVER RD', '66434', [-2.2, 1.4]],
  ['HILLTOP NEWSSTAND', '9 COURT SQ', '66434', [2.8, 2.1], '00:00'],
  ['COTTONWOOD GROCERY', '515 ELM ST', '66434', [-3.3, -2.9]],
  ['STATION KIOSK', '1 DEPOT PLZ', '66439', [4.6, 0.8]],
  ['MEADOWLARK DINER', '380 LAKE DR', '66439', [-5.1, 3.7]],
  ['WESTSIDE PHARMACY', '62 WEST AVE', '66439', [5.9, -4.4]],
  ['BLUESTEM TRAVEL STOP', '9000 INTERSTATE DR', '66515', [8.2, 6.5], '24:00'],
  ['HARVEST BAKERY', '3 MILL LN', '66515', [-9.4, -5.2]],
  ['COUNTY LINE TAVERN', '100 BORDER RD', '66515', [11.8, 9.9]],
];
const middle = { latitude: 39.84, longitude: -95.73 };
const metresInADegree = 111_000;

const hours = (closeTime: string): OpeningHours[] =>
  days.map((dayOfWeek) => {
    const isClosed = closeTime === '00:00' && dayOfWeek === 'SUNDAY';
    const openTime = closeTime === '24:00' || isClosed ? '00:00' : '08:00';
    return {
      dayOfWeek,
      openTime,
      closeTime: closeTime === '00:00' && !isClosed ? '18:00' : closeTime,
      middayOpenTime: null,
      middayCloseTime: null,
    };
  });

const locations = shops.map(([name, address1, postalCode, [north, east], close = '22:00'], index): RetailerLocation => {
  return {
    id: String(100_201 + index),
    type: 'RETAILER',
    name,
    address1,
    address2: null,
    address3: null,
    city: postalCode === '66425' ? 'FAIRVIEW' : 'HIAWATHA',
    county: '013',
    state: null,
    country: 'US',
    postalCode,
    phoneNumber: `78555501${String(index).padStart(2, '0')}`,
    businessHours: hours(close),
    assisted: null,
    selfService: null,
    monitorDisplay: true,
    lucky: null,
    lattitude: middle.latitude + north / 100,
    longitude: middle.longitude + east / 100,
    distance: 0,
    instantGameIds: index % 3 ? ['01241', '01934'] : [],
  };
});

/** Whole metres, on a flat piece of earth. */
const distanceFrom = (latitude: number, longitude: number) => (location: RetailerLocation) => {
  const north = Number(location.lattitude) - latitude;
  const east = (Number(location.longitude) - longitude) * Math.cos((latitude * Math.PI) / 180);
  return { ...location, distance: Math.round(Math.hypot(north, east) * metresInADegree) };
};

const search = (request: InterceptedRequest) => {
  const { query } = request;
  const [latitude = middle.latitude, longitude = middle.longitude] = query.get('origin')?.split(',').map(Number) ?? [];
  const city = query.get('city')?.toUpperCase();
  const codes = query.get('postal-codes')?.split(',');
  const found = locations
    .filter((location) => !city || location.city === city)
    .filter(({ postalCode }) => !codes || codes.includes(postalCode))
    .map(distanceFrom(latitude, longitude))
    .sort((one, other) => Number(one.distance) - Number(other.distance));
  const { items, envelope } = pageOf(request, found, 20);
  return { body: { ...envelope, locations: items } };
};

export const initialize = () => answer({ verb: 'GET', path: '/v1/locations', reply: search });
