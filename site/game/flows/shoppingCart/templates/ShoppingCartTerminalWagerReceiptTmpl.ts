/*
 * Draws the card for a code to scan. The frame marked qCodeImage is left empty here for the code.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const ShoppingCartTerminalWagerReceiptTmpl = () => html`
  <div class="page">
    <section class="card qr">
      <p>${common.playslipScanQRCart}</p>
      <div class="qr__frame" data-qb-selector="qCodeImage"></div>
      <p class="card__text">${common.playslipAgeCondition}</p>
    </section>
  </div>`;
