/*
 * Builds the card of one shop for the carousel: name, distance, address, kind, and the ways to
 * call or go there. Parts that depend on missing data are left out, and directions appear only
 * when the player's position is given, because a route needs its start.
 */
import type { RetailerLocation } from 'site/externalServices/qb/js/models/RetailerLocationModel';
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';
import { directionsTo, kindOf, milesAway, type Place } from '../js/RetailLocatorUtils';

const texts = common.retailLocators;

/**
 * Keyed by what `kindOf` returns; a shop of another kind, or of none, gets neither the kind's
 * picture nor the pill.
 */
const kinds: Record<string, { pin: string; text: string }> = {
  'Tormak Keno': { pin: 'retailer-pin-lucky', text: texts.monitorDisplay },
  'All Games': { pin: 'retailer-pin', text: texts.sellsDrawGames },
};

/** A shop, with the ways to it for a player whose position is known. */
export const RetailerCardTmpl = (shop: RetailerLocation, player?: Place) => {
  const kind = kinds[kindOf(shop) ?? ''];
  // An empty text means that the distance is unknown, and its place on the card is then left out.
  const distance = milesAway(shop);
  // The same text becomes a link to the route, or stays plain text where there is no player to
  // start from.
  const Directions = (text: string | Markup, style = '') =>
    player
      ? html`<a class="${style}" href="${directionsTo(shop, player)}" data-qb-selector="outside">${[text]}</a>`
      : html`${[text]}`;
  return html`
    <article class="shop-card" data-id="${shop.id}">
      <div class="shop-card__head">
        ${kind && html`<img src="${image(kind.pin)}" alt="" width="34" height="42">`}
        <img src="${image('retailer-pin-active')}" alt="" width="34" height="42">
        <h3 class="shop-card__name">${shop.name}</h3>
        ${distance !== '' && html`<span class="shop-card__distance">${Directions(distance)}</span>`}
      </div>
      <p class="shop-card__address">
        ${Directions([shop.address1, shop.city].filter(Boolean).join('\u00a0'))}
        ${kind && html`<span class="pill pill--brand">${kind.text}</span>`}
      </p>
      <div class="shop-card__ways">
        ${!!shop.phoneNumber && html`<a class="btn btn--light btn--small" href="tel:${shop.phoneNumber}">${icon('phone')} ${texts.retailerCall}</a>`}
        ${player && Directions(html`${icon('navigation')} ${texts.retailerDirections}`, 'btn btn--light btn--small')}
      </div>
    </article>`;
};
