import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/my-tickets.css';

/** `asksPermission`: the phone is going to ask, and the player learns why. */
export const ScanTicketPopupTmpl = ({ asksPermission }: { asksPermission: boolean }) => html`
  <div id="ticketScannerPopup" class="popup__dialog">
    <h2 class="popup__title">${common.barcodeScannerTips}</h2>
    <button type="button" class="scan-button" id="scanBarcode">
      <span class="scan-button__face">${icon('scan-barcode')}</span>
      ${common.barcodeScannerBtnCaption}
    </button>
    <p class="ticket__note">${icon('info')} <span>${common.ssnPaperTicketsAlert}</span></p>
    ${asksPermission && html`<p class="popup__text">${t(common.scanBarcodeTip)}</p>`}
  </div>`;
