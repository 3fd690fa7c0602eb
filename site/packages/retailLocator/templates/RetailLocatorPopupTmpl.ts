/*
 * Builds the form that asks for a ZIP code or a city, or for the player's own position. The popup
 * view finds the field, the error and the position button by their ids, so these have to change in
 * both places.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/or.css';

const texts = common.retailLocators;

/**
 * `novalidate` leaves the checking to the view. The error element is there from the start, empty,
 * so that text put into it later is announced.
 */
export const RetailLocatorPopupTmpl = () => html`
  <form class="popup__dialog form" novalidate>
    <h2 class="popup__title">${texts.findLocationText}</h2>
    <button type="button" id="retailerPopupCurrentLocation" class="btn btn--light btn--block" data-feature-name="retaillocator">${icon('locate-fixed')} ${common.currentLocation}</button>
    <span class="or">${common.or}</span>
    <div class="input-group">
      <input class="input-group__field" id="retailerPlace" type="text" placeholder="${texts.typePostcodeText}" aria-label="${texts.typePostcodeText}"
        aria-describedby="retailerPlaceError" autocomplete="postal-code" autocorrect="off" autocapitalize="words" spellcheck="false" enterkeyhint="search">
      <span class="input-error" id="retailerPlaceError" role="alert"></span>
    </div>
    <button type="submit" class="btn btn--primary btn--block">${common.find}</button>
  </form>`;
