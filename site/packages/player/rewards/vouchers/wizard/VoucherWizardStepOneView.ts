import { WagerWizardStepOneView } from 'site/game/flows/wizard/drawBasedGames/views/WagerWizardStepOneView';
import { games, voucherStep } from './voucherStep';

/** Asks how the first play of a voucher comes about. */
export class VoucherWizardStepOneView extends voucherStep(WagerWizardStepOneView) {
  override allowShake = false;

  /** There are neither favourites nor recent plays to begin with. */
  override async handlePageChange() {
    await super.handlePageChange();
  }

  override renderWayBack() {
    super.renderWayBack(games);
  }

  override startWithQuickPick() {
    this.redirect(this.routeTo(1, 'quickpick'));
  }

  override handpicked() {
    this.redirect(this.routeTo(1, 'handpicked'));
  }
}
