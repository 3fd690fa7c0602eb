/*
 * Draws the number from the address as an ITF barcode, with a way back to the card.
 */
import { BarcodeTmpl } from 'site/js/templates/BarcodeTmpl';
import { BaseView } from 'site/js/views/BaseView';
import { common } from 'site/nls/i18n';
import { VirtualCardBarcodeTmpl } from '../templates/VirtualCardTmpl';

const card = '#player/managepersonalinfo/virtualCard';

/** A card's number as bars, and nothing else. */
export class VirtualCardBarcodeView extends BaseView {
  #number = '';

  async handlePageChange(barcodeNumber: string) {
    // Has to be set before changePage, because render takes no argument and reads the number from
    // this field.
    this.#number = barcodeNumber;
    await this.changePage();
  }

  override render() {
    const barcode = BarcodeTmpl(this.#number, 'ITF');
    this.renderPanels({ title: common.virtualCard, backUrl: card });
    this.renderTemplate(VirtualCardBarcodeTmpl(barcode));
    // Comes after the drawing, so the alert appears over a finished page.
    if (!barcode) this.showAlert(common.generalError, common.failureCallbackGenericMessage, card);
    return this;
  }
}
