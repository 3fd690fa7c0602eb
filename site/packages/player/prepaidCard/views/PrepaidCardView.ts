import { PrepaidCardModel } from 'site/externalServices/qb/js/models/PrepaidCardModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { isPhone } from 'site/js/native/platform';
import { html } from 'site/js/utils/common/html';
import { UserError } from 'site/js/utils/messages/UserError';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { FormPageView } from 'site/js/views/FormPageView';
import { common } from 'site/nls/i18n';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { refreshBalance } from 'site/packages/player/mobilePayment/utils/refreshBalance';
import { PrepaidCardTmpl } from '../templates/PrepaidCardTmpl';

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

  override send() {
    return beforeSignOut(() => this.#submit());
  }

  async #submit() {
    const card = new PrepaidCardModel({ inputBarcode: String(this.#field.val()) });
    await this.during(externalservicemanager.submitPrepaidCardNumber(card));
    this.#success.prop('hidden', false);
    this.#empty();
    // The card is taken, also when the new balance cannot be read.
    await this.during(refreshBalance().catch(() => undefined));
    this.showInfo(common.prepaidCardSubmitted, common.prepaidCard);
  }

  override onFailure(error: unknown) {
    this.#success.prop('hidden', true);
    this.#empty();
    this.showAlert(UserError.textOf(error), common.prepaidCard);
  }

  /** A browser has no camera to ask: any number stands in for a card. */
  async #read() {
    if (!isPhone()) return String(Math.floor(Math.random() * 1_000_000));
    return (await BarcodeScannerPlugin.scan()).data;
  }

  #empty() {
    this.#field.val('');
    this.form.disarm();
  }

  get #field() {
    return this.$('#prepaidCardIDField');
  }

  get #success() {
    return this.$('[data-qb="success"]');
  }
}
