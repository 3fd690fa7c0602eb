import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { WizardDispatcher } from './utils/WizardDispatcher';

const wizard = 'game/:gameName/wizard/:step(/:params)(/:editMode)';
const summary = 'game/:gameName/summary(/:params)';
const pickGameSummary = 'game/:gameName/pickGameSummary(/:params)';
const playslips = 'playslipHolder(/:params)';
const prizeSimulation = 'game/keno/prizeSimulation';

/** The pages on which wagers are built and kept, the same for all games. */
class CartRouter extends PermissionRouter {
  readonly #dispatcher = new WizardDispatcher(this.options);
  readonly #playslipHolder = lazyView(
    () => import('site/game/flows/playslipHolder/views/PlayslipHolderView'),
    ({ PlayslipHolderView }) => new PlayslipHolderView(this.options),
  );

  readonly #prizeSimulation = lazyView(
    () => import('./kenoGames/views/KenoPrizeSimulationView'),
    ({ KenoPrizeSimulationView }) => new KenoPrizeSimulationView(this.options),
  );

  override routes() {
    return {
      [wizard]: this.showStep,
      [summary]: this.showPlays,
      [pickGameSummary]: this.showPlays,
      [playslips]: this.showPlayslips,
      [prizeSimulation]: this.showPrizeSimulation,
    };
  }

  override permissions() {
    return {
      [wizard]: 'View',
      [summary]: 'View',
      [pickGameSummary]: 'View',
      [playslips]: 'Logged',
      [prizeSimulation]: 'View',
    };
  }

  showStep(gameName: string, step: string, params: string | null, editMode: string | null) {
    void this.#dispatcher.handlePageChange(gameName, step, params, editMode);
  }

  showPlays(gameName: string) {
    void this.#dispatcher.showPlays(gameName);
  }

  showPlayslips() {
    this.#playslipHolder((view) => view.handlePageChange());
  }

  showPrizeSimulation() {
    this.#prizeSimulation((view) => view.handlePageChange());
  }
}

export const initialize = (options: StartOptions) => new CartRouter(options);
