/*
 * Runs the last step of the voucher wizard, from the draws and multiplier to the receipt. The
 * button first reads the player's points and opens a confirmation popup; only its `buy` callback
 * starts the purchase. That works on a copy of the wager, which takes on price, payment type and
 * voucher code on its way to the receipt.
 */
import { LoyaltyServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/loyalty/LoyaltyServiceManager';
import { loadReceipt, showReceipt } from 'site/game/common/utils/buying/showReceipt';
import {
  MultiplierTmpl,
  type WagerWizardStepThreeData,
  WagerWizardStepThreeTmpl,
} from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepThreeTmpl';
import { WagerWizardStepThreeView } from 'site/game/flows/wizard/drawBasedGames/views/WagerWizardStepThreeView';
import { TotalWithPlayslipTmpl } from 'site/game/flows/wizard/templates/TotalWithPlayslipTmpl';
import { WayOnTmpl } from 'site/game/flows/wizard/templates/WayOnTmpl';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { session } from 'site/js/utils/session/Session';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { common } from 'site/nls/i18n';
import { buyVoucher } from '../utils/buyVoucher';
import { voucherStep } from './voucherStep';

/** For how many draws the voucher's wager runs, and its multiplier; then it is bought with points. */
export class VoucherWizardStepThreeView extends voucherStep(WagerWizardStepThreeView) {
  /** How the plays came about, for the way back to them. */
  #pickMethod?: string;
  /**
   * Drops further taps while the points are being read, so that only one popup opens.
   */
  #isAsking = false;

  override async handlePageChange(pickMethod?: string | null) {
    // Kept before the base class runs, because renderWayBack reads it. The route's null becomes
    // undefined.
    this.#pickMethod = pickMethod ?? undefined;
    await super.handlePageChange(pickMethod);
  }

  override renderWayBack(_backUrl: string, settings?: PanelSettings) {
    // The address handed in is passed over: after 'quickpick' the way back is step 1 with
    // 'quickpick', so the plays reopen the way they were made.
    super.renderWayBack(this.routeTo(1, this.#pickMethod), settings);
  }

  override getTemplate(data: WagerWizardStepThreeData) {
    // A lotto game gets `false` for its add-ons and so no multiplier; other games get an empty
    // hint where they have no text about points.
    const { gameConfig, wager } = data;
    return WagerWizardStepThreeTmpl(data, {
      addOns:
        !gameConfig.isLotto &&
        MultiplierTmpl(gameConfig, wager.multiplier, gameConfig.i18n.multiplierPointsHintText ?? ''),
      total: TotalWithPlayslipTmpl(),
      buttons: WayOnTmpl({ selector: 'buyNow', text: common.rewards.createVoucher }),
    });
  }

  override buyNow() {
    // An amount of 0 leaves nothing to buy, so the points are not even read.
    if (!this.#isAsking && this.calculateAmount() > 0) void this.#ask();
  }

  /** The popup shows the points that the player has now. */
  async #ask() {
    this.#isAsking = true;
    try {
      const { model } = await this.during(quietly(() => LoyaltyServiceManager.getPoints()));
      messagebus.publish(EVENTS.OPEN_POPUP, {
        popupClass: 'purchaseConfirmation',
        amount: this.calculateAmount(),
        points: Number(model.get('points')),
        paysWithPoints: true,
        // The amount above is worked out for the popup, and #buy works it out again when the
        // player agrees.
        buy: () => beforeSignOut(() => this.#buy()),
      });
    } catch (error) {
      this.showError(error);
    } finally {
      this.#isAsking = false;
    }
  }

  async #buy() {
    // A copy, so that what is set here and below does not end up on the wager that the wizard is
    // still building.
    const wager = this.getWagerModel().clone();
    wager.set({ price: this.calculateAmount(), paymentType: 'POINTS' });
    // Comes before the purchase, so a failure here ends the matter while no points have been
    // spent.
    await loadReceipt();
    // Throws unless the voucher was bought, and then neither the account is read again nor a
    // receipt shown.
    const voucherCode = await buyVoucher(wager);
    // The purchase was paid with points, so the account is read again before the receipt appears.
    await session.loadPlayerAccount();
    wager.set({ voucherCode });
    showReceipt(wager);
  }
}
