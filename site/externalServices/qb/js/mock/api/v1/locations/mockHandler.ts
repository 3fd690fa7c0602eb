/*
 * Answers the search for retailers with a fixed set of shops that are laid out around the position
 * asked for. A search makes full locations from the query, drops those that don't sell the wanted
 * scratchers and cuts a page from the rest. The offsets in metres serve twice, for the coordinates
 * and for the distance. At the start the location service also gets a position, unless it has one
 * already.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import type { OpeningHours, RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer } from 'site/js/mock/MockHandler';
import { locationservice } from 'site/js/utils/geo/GeoLocationService';

const days = ['MONDAY', 'TUESDAY', 'WEDNESDAY', 'THURSDAY', 'FRIDAY', 'SATURDAY', 'SUNDAY'];

interface Shop {
  name: string;
  address1: string;
  /** Metres from where the search began. */
  north: number;
  /**
   * Below zero it is west, as a negative north is south.
   */
  east: number;
  /**
   * A shop without it sells no draw games, and its drawGames is null.
   */
  kind?: 'Tormak Keno' | 'All Games';
  /** The usual hours when absent. */
  open?: 'always' | 'weekdays' | 'never';
  /**
   * When absent it is sent as null, not as false.
   */
  lucky?: true;
  /**
   * Ids of the games on sale. Absent means 01241 and 01934, while an empty list means that the
   * shop sells none.
   */
  scratchers?: string[];
  /**
   * The distance is then sent without a number, though the coordinates stay exact.
   */
  isDistanceUnknown?: true;
}

/** The nearest first. The last two are in one building. */
const shops: readonly Shop[] = [
  { name: 'PRAIRIE CORNER STORE', address1: '12 MAIN ST', north: 1609, east: 0, kind: 'Tormak Keno', open: 'always' },
  { name: 'FAIRVIEW MARKET', address1: '240 OAK AVE', north: -2600, east: 1500, kind: 'All Games', lucky: true },
  { name: 'SUNFLOWER GAS', address1: '1801 HIGHWAY 36', north: -500, east: -3400, kind: 'Tormak Keno', open: 'always' },
  { name: 'RIVER ROAD LIQUORS', address1: '77 RIVER RD', north: 800, east: 4200, kind: 'Tormak Keno' },
  { name: 'HILLTOP NEWSSTAND', address1: '9 COURT SQ', north: 4600, east: -1800, kind: 'All Games', open: 'weekdays' },
  { name: 'STATION KIOSK', address1: '5TH & MAIN ST #4', north: 4400, east: 2900, kind: 'Tormak Keno', lucky: true },
  { name: 'COTTONWOOD GROCERY', address1: '515 ELM ST', north: -5600, east: -1200, open: 'never', scratchers: [] },
  { name: 'MEADOWLARK DINER', address1: '380 LAKE DR', north: 2200, east: -5900, kind: 'Tormak Keno' },
  { name: 'WESTSIDE PHARMACY', address1: '62 WEST AVE', north: -3000, east: 6100, kind: 'All Games' },
  {
    name: 'WESTSIDE CAFE',
    address1: '62 WEST AVE',
    north: -3000,
    east: 6100,
    kind: 'Tormak Keno',
    isDistanceUnknown: true,
  },
];

/**
 * Opening and closing time; two equal times stand for a day on which the shop stays closed.
 */
const times = { usual: ['08:00', '22:00'], always: ['00:00', '24:00'], never: ['00:00', '00:00'] } as const;

const hoursOf = (open: Shop['open'], dayOfWeek: string): OpeningHours => {
  // Matters to shops with "weekdays" alone. Saturday counts as one of these, so only Sunday is
  // closed.
  const ofWeekdays = dayOfWeek === 'SUNDAY' ? 'never' : 'usual';
  const [openTime, closeTime] = times[open === 'weekdays' ? ofWeekdays : (open ?? 'usual')];
  return { dayOfWeek, openTime, closeTime, middayOpenTime: null, middayCloseTime: null };
};

/**
 * Roughly the length of a degree of latitude, which is nearly the same everywhere.
 */
const metresInADegree = 111_000;

/** The same shops lie around every position, so that each search finds some; those of every other place in one. */
const locationsFor = (query: URLSearchParams): RetailerLocation[] => {
  const { centre } = mobileconfig.map;
  // The origin is written as "latitude,longitude". Without it the list is empty, and the defaults
  // place the shops around the centre of the map.
  const [latitude = centre.latitude, longitude = centre.longitude] = query.get('origin')?.split(',').map(Number) ?? [];
  // Degrees of longitude get narrower away from the equator: at a latitude of 60 the cosine is
  // 0.5, so that 55,500 metres make one.
  const metresToTheEast = metresInADegree * Math.cos((latitude * Math.PI) / 180);
  // The id and the phone number come from the index, so moving a shop in the list changes both.
  // The distance is the straight line: 2600 south and 1500 east give 3002 metres.
  return shops.map(({ north, east, kind, open, lucky = null, scratchers = ['01241', '01934'], ...shop }, index) => ({
    id: String(100_201 + index),
    type: 'RETAILER',
    name: shop.name,
    address1: shop.address1,
    address2: null,
    address3: null,
    city: query.get('city')?.toUpperCase() ?? 'FAIRVIEW',
    county: '013',
    state: null,
    country: 'US',
    postalCode: query.get('postal-codes') ?? '66425',
    phoneNumber: `78555501${String(index).padStart(2, '0')}`,
    businessHours: days.map((day) => hoursOf(open, day)),
    assisted: null,
    selfService: null,
    monitorDisplay: true,
    lucky,
    lattitude: latitude + north / metresInADegree,
    longitude: longitude + east / metresToTheEast,
    distance: shop.isDistanceUnknown ? '' : Math.round(Math.hypot(north, east)),
    instantGameIds: scratchers,
    drawGames: kind ? [kind] : null,
  }));
};

const search = (request: InterceptedRequest) => {
  const { query } = request;
  // Without ids the list is empty and every() lets each shop pass; with several, a shop has to
  // sell all of them.
  const games = query.get('game-ids')?.split(',') ?? [];
  // The postal code 00000 finds nothing; another one is merely written into the addresses.
  const found = query.get('postal-codes') === '00000' ? [] : locationsFor(query);
  // The presence of sells-instant-games is enough, whatever its value.
  const selling = found
    .filter(({ instantGameIds }) => !query.has('sells-instant-games') || instantGameIds.length)
    .filter(({ instantGameIds }) => games.every((id) => instantGameIds.includes(id)));
  const { items, envelope } = pageOf(request, selling, 20);
  return { body: { ...envelope, locations: items } };
};

/** Players are there until the browser tells where they are: nobody finds a shop without a position. */
const startPosition = () => ({ coords: mobileconfig.map.centre, timestamp: Date.now() }) as GeolocationPosition;

export const initialize = () => {
  locationservice.currentPosition ??= startPosition();
  answer({ verb: 'GET', path: '/v1/locations', reply: search });
};
