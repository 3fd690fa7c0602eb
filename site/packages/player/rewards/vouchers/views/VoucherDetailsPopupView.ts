/*
 * Shows one voucher in a popup and downloads it as a document. The popup opens at once with the
 * voucher it was given, then reads the full one in the background for the game and numbers of its
 * wager. A failed download is told inside the popup, which stays open for another try.
 */
import type { DrawGamesVoucher } from 'site/externalServices/qb/js/models/DrawGamesVoucherModel';
import { DrawGamesVoucherServiceManager } from 'site/externalServices/qb/js/services/v2/draw-games/vouchers/DrawGamesVoucherServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { setHtml } from 'site/js/utils/common/dom';
import { inBackground } from 'site/js/utils/common/inBackground';
import { loader, quietly } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { BasePopupView, type PopupOptionsWith } from 'site/js/views/BasePopupView';
import { VoucherDetailsPopupTmpl, VoucherWagerTmpl } from '../templates/VoucherPopupTmpl';
import { playerName } from '../utils/playerName';
import { saveVoucher } from '../utils/saveVoucher';

type VoucherOptions = PopupOptionsWith<{ voucher: DrawGamesVoucher }>;

/**
 * Adds the popup's name and options to the shared interface by declaration merging; this exists
 * for the type checker only and does nothing at run time.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    voucherDetails: VoucherOptions;
  }
}

/** A voucher as a shop sees it: its numbers, and a bar code while it can be used. */
export class VoucherDetailsPopupView extends BasePopupView<VoucherOptions> {
  override popupType = 'centered';

  override events() {
    return { 'click [data-qb-selector="save"]': this.save };
  }

  override getTemplate() {
    return VoucherDetailsPopupTmpl(playerName(), this.options.createElTemplateParams.voucher);
  }

  override open() {
    super.open();
    inBackground('VoucherDetailsPopupView', this.#showWager());
  }

  async save() {
    // `prop` hands back the same element, kept here to enable it again at the end. While it is
    // disabled a second tap cannot start another download.
    const button = this.$('[data-qb-selector="save"]').prop('disabled', true);
    this.clearNotifications();
    loader('show', 'Downloading...');
    try {
      await saveVoucher(this.options.createElTemplateParams.voucher.voucherCode);
      loader('success', 'Done');
      // 'Done' stays for two seconds, but nothing waits for it: the button works again at once.
      setTimeout(() => loader('hide'), 2000);
    } catch (error) {
      loader('hide');
      this.addNotification(UserError.textOf(error), 'E');
    }
    button.prop('disabled', false);
  }

  /** The list's vouchers may lack it. */
  async #showWager() {
    const { voucherCode } = this.options.createElTemplateParams.voucher;
    const { model } = await quietly(() => DrawGamesVoucherServiceManager.getVoucher(voucherCode));
    const wager = model.get('voucherDetail')?.wager;
    const game = gameconfigmanager.getGameConfiguration(wager?.gameName);
    // The popup may have been closed during the reading, or the wager may name no known game; in
    // both cases its place stays empty. A wager without boards still shows the game's name.
    if (game && this.isOpen) setHtml(this.$('[data-qb="wager"]'), VoucherWagerTmpl(game, wager?.boards ?? []));
  }
}
