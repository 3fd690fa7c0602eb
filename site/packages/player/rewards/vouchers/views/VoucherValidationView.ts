/*
 * Takes a voucher's code from the form or the scanner, looks the voucher up and offers it in a
 * popup for confirmation. Both ways meet in #offer, which changes nothing yet: the voucher is
 * added only when the player confirms there. Errors part again, since a scan shows its own while
 * those of the form go through onFailure.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { DrawGamesVoucher } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { isPhone } from 'site/js/native/platform';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { FormPageView } from 'site/js/views/FormPageView';
import { common } from 'site/nls/i18n';
import { BarcodeScannerPlugin } from 'site/packages/barcodeScanner/utils/BarcodeScannerPlugin';
import { VoucherValidationTmpl } from '../templates/VoucherValidationTmpl';

/** Read where there is no camera. */
const sampleVoucher = 'FREEPLAY';

const scanVoucher = async () => {
  // Off a phone, or with mocked services, the sample is given without opening the scanner.
  if (!isPhone() || mobileconfig.externalServiceManagerMockEnabled) return sampleVoucher;
  const { data } = await BarcodeScannerPlugin.scan();
  // A scan that ends without data becomes an error with a text for the player, so no empty code is
  // looked up.
  if (!data) throw new UserError(common.scannerTryagain);
  return data;
};

/** Takes the code of a voucher, typed or scanned, that is to pay for a wager of the player's. */
export class VoucherValidationView extends FormPageView {
  #isScanning = false;

  override events() {
    return { 'click [data-qb-selector="scanTicketBtn"]': this.scan };
  }

  override render() {
    navmanager.backButtonUrl = '#player/rewards';
    this.renderPanels({ backUrl: navmanager.backButtonUrl });
    return super.render();
  }

  override getTemplate() {
    return VoucherValidationTmpl();
  }

  override formOptions() {
    // The form can only check that a code is there; whether it belongs to a voucher shows in
    // #offer.
    return { rules: { code: { required: true } }, showsWhetherValid: true };
  }

  override async send() {
    await this.#offer(String(this.$('[name="code"]').val()));
  }

  /** A code that is no voucher's does not stay. */
  override onFailure(error: unknown) {
    // The field is emptied in the callback handed to the alert. A value set by script raises no
    // event, so 'input' is triggered by hand for whatever listens to the field.
    this.showAlert(UserError.textOf(error), common.failureCallbackGenericMessage, undefined, () =>
      this.$('[name="code"]').val('').trigger('input'),
    );
  }

  async scan() {
    // Holds from the tap until the voucher has been looked up, so a second tap cannot start
    // another scan or open a second popup.
    if (this.#isScanning) return;
    this.#isScanning = true;
    try {
      await this.#offer(await this.during(scanVoucher()));
    } catch (error) {
      this.showError(error);
    } finally {
      this.#isScanning = false;
    }
  }

  async #offer(code: string) {
    // A failure is not caught here and keeps the popup from opening; it goes on to the caller.
    const { model } = await this.during(DrawGamesVoucherServiceManager.getVoucher(code));
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'voucherValidation',
      createElTemplateParams: { voucher: model.attributes as DrawGamesVoucher },
    });
  }
}
