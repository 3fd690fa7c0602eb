import { mobileconfig } from 'site/config/MobileConfig';
import type { RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { common } from 'site/nls/i18n';

declare module 'site/js/bootstrap/namespace' {
  interface SharedModels {
    /** The last search that succeeded. */
    retailer?: RetailerSearch;
  }
}

export interface Place {
  latitude: number;
  longitude: number;
}

export interface RetailerSearch {
  /** Around which place: a ZIP code, a city, or `currentLocation`. */
  postcode: string;
  location: RetailerLocation[];
  playerLocation: GeolocationPosition;
  /** The one that the list was left for, by its number there. */
  storeid?: number;
}

export const currentLocation = 'Current Location';

export const noRetailersText = (place = currentLocation) =>
  `There are no retailers near ${place === currentLocation ? 'your ' : ''}${place}`;

const milesInAMetre = 0.000621371192;

export const kindOf = ({ drawGames }: RetailerLocation) => drawGames?.[0];

/** Unset for a shop that the platform cannot place on a map. */
export const placeOf = ({ lattitude, longitude }: RetailerLocation): Place | undefined =>
  typeof lattitude === 'number' && typeof longitude === 'number' ? { latitude: lattitude, longitude } : undefined;

/** "1.00 mi. away"; empty when the distance is not known. */
export const milesAway = ({ distance }: RetailerLocation) =>
  typeof distance === 'number'
    ? `${(distance * milesInAMetre).toFixed(2)}\u00a0${common.retailLocators.milesAway}`
    : '';

export const getLocationDisplayText = (shop: RetailerLocation) => milesAway(shop) || common.distanceNotAvailableText;

const encoded = (text: string | null | undefined) => encodeURIComponent(text ?? '').replaceAll('%20', '+');

/** A page that shows the way from the player to the shop. */
export const directionsTo = (
  { address1, city, state, postalCode }: RetailerLocation,
  { latitude, longitude }: Place,
) => {
  const address = [address1, city, state, postalCode].map(encoded).join('+');
  return `${mobileconfig.directionsURL}?saddr=${latitude},${longitude}&daddr=${address}`;
};
