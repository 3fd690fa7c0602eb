import { mobileconfig } from 'site/config/MobileConfig';
import { html, type Markup } from 'site/js/utils/common/html';
import 'site/skin/retail-locator.css';

/** Where a map comes to life once its code is there, with what lies on it. */
export const MapTmpl = (controls?: Markup) => html`
  <div class="shop-map">
    <div class="shop-map__ground"></div>
    ${controls}
    <span class="shop-map__scale"></span>
    <a class="shop-map__source" href="${mobileconfig.map.attribution.url}" data-qb-selector="outside">${mobileconfig.map.attribution.text}</a>
  </div>`;
