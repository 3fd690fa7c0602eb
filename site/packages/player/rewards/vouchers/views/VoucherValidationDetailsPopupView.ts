/*
 * Asks the player to confirm a voucher found by its code and then adds it by that code. The popup
 * closes whether this works or fails, and the outcome is told outside it.
 */
import type { DrawGamesVoucher } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { VoucherValidationDetailsPopupTmpl } from '../templates/VoucherPopupTmpl';
import { playerName } from '../utils/playerName';

type ValidationOptions = PopupOptionsWith<{ voucher: DrawGamesVoucher }>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    voucherValidation: ValidationOptions;
  }
}

/** Has the player confirm a voucher that pays for a wager of theirs. */
export class VoucherValidationDetailsPopupView extends BasePopupView<ValidationOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'click [data-qb-selector="save"]': this.confirm,
      'click [data-qb-selector="popupClose"]': this.closePopup,
    };
  }

  override getTemplate() {
    // A name of 'First Last' gives 'First' for the title; if no name is known, splitting '' still
    // gives one empty string.
    const [firstName = ''] = playerName().split(' ');
    return VoucherValidationDetailsPopupTmpl(firstName, this.options.createElTemplateParams.voucher);
  }

  /** The alert takes the popup's place. */
  async confirm() {
    // Takes in the close button too, so nothing can be tapped while the voucher is being added.
    // They are not enabled again, as both outcomes close the popup.
    this.$('button').prop('disabled', true);
    try {
      await DrawGamesVoucherServiceManager.addVoucher(this.options.createElTemplateParams.voucher.voucherCode);
      this.close();
      this.showAlert('Success!');
    } catch (error) {
      this.close();
      this.showError(error);
    }
  }
}
