/*
 * Draws the page from which a ticket's barcode is scanned, with a switch to confirm the player's
 * age where that is asked for.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { image } from 'site/skin/images';

/**
 * With the switch, the scan button starts disabled and nothing in the template enables it; that is
 * up to the page's code. Without the switch it can be tapped at once.
 */
export const SecondChanceAutoEntryTmpl = ({ asksForAge }: { asksForAge: boolean }) => html`
  <div class="page">
    <section class="empty-state">
      <img class="empty-state__picture" src="${image(common.scanBarcodeImg)}" alt="${common.scanBarcode}">
      <p class="empty-state__text">${t(common.scanBarcodeIntro)}</p>
    </section>
    <div class="bottom-bar">
      ${asksForAge && html`<label class="switch"><input type="checkbox" role="switch" data-qb-selector="verifyAge"> ${common.ageVerificationText}</label>`}
      <button type="button" class="btn btn--gold btn--block" data-qb-selector="scanBarcode" ${asksForAge && 'disabled'}>${icon('scan-barcode')}${common.scanBarcode}</button>
    </div>
  </div>`;
