/*
 * Turns the game and step in the address into a page of the voucher wizard. The checks run from
 * cheap to dear: first whether game and step exist, then whether a wager can be built, and last
 * whether the final page has plays to show.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import { canBuild, currentWager } from 'site/game/flows/wizard/utils/canBuild';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { games } from './voucherStep';

/** Finds the page on which a voucher's wager is built. */
export class VoucherWizardDispatcher {
  /**
   * The place in this list is the step number in the address, so the order of the entries matters.
   */
  readonly #steps: ((show: (view: DrawGameSummaryView) => unknown) => void)[];

  constructor(options: StartOptions) {
    this.#steps = [
      lazyView(
        () => import('./VoucherWizardStepOneView'),
        ({ VoucherWizardStepOneView }) => new VoucherWizardStepOneView(options),
      ),
      lazyView(
        () => import('./VoucherWizardStepTwoView'),
        ({ VoucherWizardStepTwoView }) => new VoucherWizardStepTwoView(options),
      ),
      lazyView(
        () => import('./VoucherWizardStepThreeView'),
        ({ VoucherWizardStepThreeView }) => new VoucherWizardStepThreeView(options),
      ),
    ];
  }

  async handlePageChange(gameName: string, step: string, params?: string | null) {
    const game = gameconfigmanager.getGameConfiguration(gameName);
    // '0' to '2' find a page; '3' or 'x', which becomes NaN, gives undefined and leads to the
    // choice of games.
    const showStep = this.#steps[Number(step)];
    if (!game?.showInCreateVoucherPage || !showStep) return navutils.redirect(games, { replace: true });
    if (!(await canBuild(game, games))) return;
    // The last page needs plays, so without rows in the current wager its address leads back to
    // the first step.
    if (Number(step) === 2 && !currentWager()?.get('rows')?.length) {
      return navutils.redirect(`#player/rewards/voucher/${game.classname}/wizard/0`, { replace: true });
    }
    showStep((view) => {
      // Set before the page change, so that the page is built for the game in this address.
      view.classname = game.classname;
      return view.handlePageChange(params);
    });
  }
}
