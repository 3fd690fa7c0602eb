/*
 * Draws a page that holds just a title.
 */
import { html } from 'site/js/utils/common/html';

export const BleConfirmationTmpl = () => html`
  <div class="page">
    <h1 class="page__title">Ble Confirmation View</h1>
  </div>`;
