/*
 * Builds the page that lists the shops of the last search, a row for each, or says that there are
 * none. It works from the search as it was stored and changes nothing in it.
 */
import type { RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import { getLocationDisplayText, noRetailersText, type RetailerSearch } from '../js/RetailLocatorUtils';
import 'site/skin/retail-locator.css';

/**
 * No search at all and a search without shops both end in the empty state, as `length` is then
 * undefined or 0.
 */
export const RetailStoreListTmpl = (search: RetailerSearch | undefined) => html`
  <div class="page">
    <div>
      <h2>${common.retailersNear} ${search?.postcode}</h2>
      <p class="shop-star"><img src="${image('star')}" alt="lucky retail locator"> ${common.luckyRetailLocatorLocations}</p>
    </div>
    ${
      search?.location.length
        ? html`<ul class="list">${search.location.map(Row)}</ul>`
        : html`<p class="empty-state empty-state--part">${noRetailersText(search?.postcode)}</p>`
    }
  </div>`;

/**
 * `index` is the shop's position in `search.location`. `RetailLocatorMapView` looks its shop up by
 * position in the stored list, so sorting or filtering rows here would break that match.
 */
const Row = (shop: RetailerLocation, index: number) => html`
  <li>
    <button type="button" class="list__row" id="store${index}" data-store="${index}">
      <span class="list__main">
        <span class="list__title shop-star">${shop.lucky && html`<img src="${image('star')}" alt="${common.retailLocators.luckyRetailer}">`}${shop.name}</span>
        <span class="list__detail">${shop.address1}, ${shop.country} ${shop.postalCode}</span>
        <span class="list__detail">${getLocationDisplayText(shop)}</span>
      </span>
      ${icon('map-pin')}
    </button>
  </li>`;
