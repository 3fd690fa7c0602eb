/*
 * Builds the button that stands on the map for one place and picks its picture. The first shop
 * there decides the picture, while the names of all go into the text for screen readers.
 */
import type { RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { html } from 'site/js/utils/common/html';
import { image } from 'site/skin/images';
import { kindOf } from '../js/RetailLocatorUtils';

export const pinPicture = (shop: RetailerLocation | undefined, isSelected = false) => {
  // Being selected comes before the kind of shop, so both kinds look the same then.
  if (isSelected) return image('retailer-pin-active');
  return image(shop && kindOf(shop) === 'Tormak Keno' ? 'retailer-pin-keno' : 'retailer-pin');
};

/** One or more shops at a place; `index` is the first one's number in the list. */
export const PinTmpl = ({ shops, index }: { shops: RetailerLocation[]; index: number }) => html`
  <button type="button" class="map-pin" data-index="${index}" aria-pressed="false">
    <img src="${pinPicture(shops[0])}" alt="" width="34" height="42">
    <span class="sr-only">${shops.map(({ name }) => name).join(', ')}</span>
  </button>`;
