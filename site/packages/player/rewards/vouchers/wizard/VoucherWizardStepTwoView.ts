/*
 * Turns the plays page of a game's wager wizard into a step of the voucher wizard: back leads to
 * step 0, next to step 2, and giving up ends the wizard.
 */
import { WagerWizardStepTwoView } from 'site/game/flows/wizard/drawBasedGames/views/WagerWizardStepTwoView';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { voucherStep } from './voucherStep';

/** The plays of a voucher. */
export class VoucherWizardStepTwoView extends voucherStep(WagerWizardStepTwoView) {
  /** Plays that are there already are shown, and none is added. */
  override async handlePageChange(pickMethod?: string | null) {
    await super.handlePageChange(pickMethod, this.rows.length ? 'edit' : 'create');
  }

  override renderWayBack(_backUrl: string, settings?: PanelSettings) {
    super.renderWayBack(this.routeTo(0), settings);
  }

  override get nextRoute() {
    // With "handpicked" this ends in /wizard/2/handpicked; routeTo leaves the pick method out for
    // step 0 alone.
    return this.routeTo(2, this.pickMethod);
  }

  override abortWizard() {
    this.endWizard();
    navutils.redirect(this.exitRoute, { replace: true });
  }
}
