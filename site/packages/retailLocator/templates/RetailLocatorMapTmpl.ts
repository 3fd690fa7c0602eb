/*
 * Builds the page for a single shop on a map, and the button that marks the player there. The
 * panel starts hidden, and the view shows it once there is something to tell.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { image } from 'site/skin/images';
import { MapTmpl } from './MapTmpl';

export const RetailLocatorMapTmpl = () => html`
  <div class="shop-page">
    ${MapTmpl()}
    <section class="shop-panel" aria-live="polite" hidden></section>
  </div>`;

export const YouAreHereTmpl = () => html`
  <button type="button" class="map-here" data-qb-selector="youAreHere">
    <img src="${image('current-position')}" alt="${common.youAreHere}" width="22" height="22">
  </button>`;
