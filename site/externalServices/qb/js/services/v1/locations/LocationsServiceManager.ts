/*
 * Turns a position, a postal code or a city into the query of one retailer search. The public
 * methods differ only in the parameters they build; all of them end in `search`, which reads a
 * fresh collection.
 */
import { RetailerLocationCollection } from 'site/externalServices/qb/js/models/RetailerLocationCollection';
import { read } from 'site/externalServices/qb/js/utils/request';

const farthest = 1500;
const size = 20;

type Position = Pick<GeolocationPosition, 'coords'>;
type Query = Record<string, string | number | boolean>;

const search = (query: Query) => read(new RetailerLocationCollection(), 'ERROR.KTS.Locations', { data: query });
const originOf = ({ coords }: Position) => `${coords.latitude},${coords.longitude}`;
/**
 * `Number` turns blank text into 0, so blanks are ruled out first. "66425" passes, "St. Paul" does
 * not.
 */
const isPostalCode = (text: string) => text.trim() !== '' && !Number.isNaN(Number(text));

/** Where players can buy: near a position, a postal code or a city. */
export const LocationsServiceManager = {
  getRetailerLocations: (position: Position) => search({ origin: originOf(position), size }),

  // The default covers only a radius left out; `||` below also replaces 0.
  getRetailerLocationsByZipCode: (cityOrPostalCode: string, radius = farthest, page = 0) =>
    search(
      isPostalCode(cityOrPostalCode)
        ? { 'postal-codes': cityOrPostalCode, radius: radius || farthest, size, page }
        : { city: cityOrPostalCode, radius: farthest, size },
    ),

  /** `gameIds` with commas; "instant" stands for all scratchers. */
  getRetailersByGames: (gameIds: string, where?: Position | string) =>
    search(LocationsServiceManager.getGamesFilterParams(gameIds, where)),

  getGamesFilterParams(gameIds: string, where?: Position | string): Query {
    // "1,instant,5" gives three ids but two games; the difference sets `sells-instant-games`, and
    // `game-ids` becomes "1,5". Empty entries are dropped, so an empty text adds neither filter.
    const ids = gameIds.split(',').filter(Boolean);
    const games = ids.filter((id) => id !== 'instant');
    return {
      radius: farthest,
      size,
      ...(typeof where === 'object' && { origin: originOf(where) }),
      ...(typeof where === 'string' && { [isPostalCode(where) ? 'postal-codes' : 'city']: where }),
      ...(games.length < ids.length && { 'sells-instant-games': true }),
      ...(games.length && { 'game-ids': games.join(',') }),
    };
  },
};
