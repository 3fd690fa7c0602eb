/*
 * Draws the popup that lets a player submit a ticket either by scanning it or by typing its code.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/**
 * The empty `#message` is there from the start because screen readers announce text that is put
 * into an existing alert.
 */
export const SecondChanceSubmitPopupTmpl = () => html`
  <div id="secondChanceSubmitTicketPopup" class="popup__dialog">
    <span class="popup__icon">${icon('ticket')}</span>
    <h3 class="popup__title">${common.submitTicket}</h3>
    <div id="message" role="alert"></div>
    <div class="popup__actions">
      <button type="button" class="btn btn--primary btn--block" data-element="scanMyTicket">${icon('scan-barcode')}${common.scanTicketBarcodeTitle}</button>
    </div>
    <p class="popup__text">${common.cantScanYourTicket}?</p>
    <button type="button" class="btn btn--light btn--block" data-element="manualEntry">${common.manuallyEnteraTicketCode}</button>
  </div>`;
