import { mobileconfig } from 'site/config/MobileConfig';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/** On the button that puts favourites where this app collects wagers. */
export const AddToCartText = () =>
  mobileconfig.convenience
    ? html`${icon('tickets')} ${common.addToDigitalPlayslip}`
    : html`${icon('shopping-cart')} ${common.addToCart}`;
