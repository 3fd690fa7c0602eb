import type { RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import { directionsTo, getLocationDisplayText, type Place } from '../js/RetailLocatorUtils';

/** All that is known of a shop. */
export const RetailerListItemTmpl = (shop: RetailerLocation, player: Place) => html`
  <h2 class="shop-star">${shop.lucky && html`<img src="${image('star')}" alt="${common.retailLocators.luckyRetailer}">`}${shop.name}</h2>
  <address class="shop-panel__address">
    ${shop.address1}<br>
    ${!!shop.address2 && html`${[shop.address2]}<br>`}
    ${[shop.city, shop.state, shop.postalCode].filter(Boolean).join(' ')}<br>
    <a href="tel:${shop.phoneNumber}">${shop.phoneNumber}</a>
  </address>
  <p class="shop-star">${icon('car')} ${getLocationDisplayText(shop)}</p>
  <a class="btn btn--primary btn--block" href="${directionsTo(shop, player)}" data-qb-selector="outside">${common.directions}</a>`;
