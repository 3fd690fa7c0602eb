import { isPhone } from 'site/js/native/platform';
import { html } from 'site/js/utils/common/html';
import { FormPageView } from 'site/js/views/FormPageView';
import { common } from 'site/nls/i18n';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { moveMoney } from 'site/packages/player/mobilePayment/utils/moveMoney';
import { PrepaidCardTmpl } from '../templates/PrepaidCardTmpl';
import { addCard } from '../utils/addCard';

const isCardNumber = (text: string) => Number.parseInt(text, 10) > 0;

/** Adds what a prepaid card is worth to the player's wallet. */
export class PrepaidCardView extends FormPageView {
  /** One scan at a time. */
  blockScanPpcBtn = false;

  override events() {
    return { 'click [data-qb="scan"]': this.scan };
  }

  override render() {
    this.renderPanels({ showNav: true });
    return super.render();
  }

  override getTemplate() {
    return PrepaidCardTmpl();
  }

  override formOptions() {
    return {
      armedBy: '#prepaidCardIDField',
      rules: { prepaidCardIDField: { required: true } },
      messages: { prepaidCardIDField: { required: common.depositAmountPrepaidCardRequired } },
    };
  }

  async scan() {
    if (this.blockScanPpcBtn) return;
    this.blockScanPpcBtn = true;
    try {
      const number = await this.during(this.#read());
      if (isCardNumber(number)) this.#field.val(number).trigger('input');
      else this.showAlert(html`${number}`, common.prepaidCard);
    } catch (error) {
      this.#success.prop('hidden', true);
      this.showError(error);
    } finally {
      this.blockScanPpcBtn = false;
    }
  }

  /** The card may be used up by now: who has left the page is told all the same. */
  override async send() {
    const [field, success, form] = [this.#field, this.#success, this.form];
    const isAdded = await moveMoney(() => addCard(String(field.val())), common.prepaidCard);
    success.prop('hidden', !isAdded);
    field.val('');
    form.disarm();
    if (isAdded) this.showInfo(common.prepaidCardSubmitted, common.prepaidCard);
  }

  /** A browser has no camera to ask: any number stands in for a card. */
  async #read() {
    if (!isPhone()) return String(Math.floor(Math.random() * 1_000_000));
    return (await BarcodeScannerPlugin.scan()).data;
  }

  get #field() {
    return this.$('#prepaidCardIDField');
  }

  get #success() {
    return this.$('[data-qb="success"]');
  }
}
