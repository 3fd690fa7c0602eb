/*
 * Ties the addresses of the wizard, the summaries, the playslips and the pages around winning
 * numbers to what shows them, and gives each address its permission. Wizard steps and summaries go
 * to one dispatcher, which decides where a link ends. The other pages are opened through lazyView,
 * whose import() keeps their code out of this module. Two pages first pass through
 * whenTriggersAllowed.
 */
import type { OpenedDraw } from 'site/game/common/utils/drawHistory';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { whenTriggersAllowed } from 'site/game/flows/common/utils/whenTriggersAllowed';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { WizardDispatcher } from './utils/WizardDispatcher';

/**
 * The optional parts fill from the left: "3/handpicked/create" gives step "3", params "handpicked"
 * and editMode "create". An edit mode can therefore not be given without params; "2/edit" would
 * take "edit" for params.
 */
const wizard = 'game/:gameName/wizard/:step(/:params)(/:editMode)';
const summary = 'game/:gameName/summary(/:params)';
const pickGameSummary = 'game/:gameName/pickGameSummary(/:params)';
const playslips = 'playslipHolder(/:params)';
const prizeSimulation = 'game/keno/prizeSimulation';
const winningNumbers = 'game/:gameName/winningNumbers';
/**
 * A route has to match the whole address, so the shorter one above does not catch this one.
 */
const winningNumbersDetails = 'game/:gameName/winningNumbers/details';
const winAgain = 'game/:gameName/winAgain';
const jackpotTriggers = 'game/:gameName/jackpotTriggers';

/** The pages on which wagers are built and kept, the same for all games. */
class CartRouter extends PermissionRouter {
  /**
   * Fields of a subclass are set after the base constructor has run, so the options are there by
   * now. For the same reason routes() and permissions() should not read these private fields.
   */
  readonly #dispatcher = new WizardDispatcher(this.options);
  readonly #playslipHolder = lazyView(
    () => import('site/game/flows/playslipHolder/views/PlayslipHolderView'),
    ({ PlayslipHolderView }) => new PlayslipHolderView(this.options),
  );

  readonly #prizeSimulation = lazyView(
    () => import('./kenoGames/views/KenoPrizeSimulationView'),
    ({ KenoPrizeSimulationView }) => new KenoPrizeSimulationView(this.options),
  );

  /**
   * Both views below hold this same object, so what is written into it by one is seen by the
   * other. Change its contents and do not put a new object in its place.
   */
  readonly #openedDraw: OpenedDraw = { draws: [], index: 0 };
  readonly #winningNumbers = lazyView(
    () => import('site/game/flows/common/views/WinningNumbersView'),
    ({ WinningNumbersView }) => new WinningNumbersView(this.options, this.#openedDraw),
  );

  readonly #winningNumbersDetails = lazyView(
    () => import('site/game/flows/common/views/WinningNumbersDetailsView'),
    ({ WinningNumbersDetailsView }) => new WinningNumbersDetailsView(this.options, this.#openedDraw),
  );

  readonly #winAgain = lazyView(
    () => import('site/game/flows/common/views/WinAgainView'),
    ({ WinAgainView }) => new WinAgainView(this.options),
  );

  readonly #jackpotTriggers = lazyView(
    () => import('site/game/flows/common/views/JackpotTriggerView'),
    ({ JackpotTriggerView }) => new JackpotTriggerView(this.options),
  );

  /**
   * Uses the same constants as permissions(), so the two lists have to be kept alike. Both kinds
   * of summary lead to one method.
   */
  override routes() {
    return {
      [wizard]: this.showStep,
      [summary]: this.showPlays,
      [pickGameSummary]: this.showPlays,
      [playslips]: this.showPlayslips,
      [prizeSimulation]: this.showPrizeSimulation,
      [winningNumbers]: this.showWinningNumbers,
      [winningNumbersDetails]: this.showWinningNumbersDetails,
      [winAgain]: this.showWinAgain,
      [jackpotTriggers]: this.showJackpotTriggers,
    };
  }

  override permissions() {
    return {
      [wizard]: 'View',
      [summary]: 'View',
      [pickGameSummary]: 'View',
      [playslips]: 'Logged',
      [prizeSimulation]: 'View',
      [winningNumbers]: 'View',
      [winningNumbersDetails]: 'View',
      [winAgain]: 'full',
      [jackpotTriggers]: 'full',
    };
  }

  /**
   * The parts come as text from the address, or as null where an optional one is absent, and go to
   * the dispatcher unchecked.
   */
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

  showWinningNumbers(gameName: string) {
    this.#winningNumbers((view) => view.handlePageChange(gameName));
  }

  showWinningNumbersDetails(gameName: string) {
    this.#winningNumbersDetails((view) => view.handlePageChange(gameName));
  }

  showWinAgain(gameName: string) {
    // The view is opened from the callback, which brings the game itself and the address to go
    // back to.
    void whenTriggersAllowed(gameName, (game, backUrl) => {
      this.#winAgain((view) => view.handlePageChange(game, backUrl));
    });
  }

  showJackpotTriggers(gameName: string) {
    // Its plays are those of the wager that is being built.
    wagermanager.deleteWagerModel();
    // Both models go before the triggers are looked at, so they are gone even if the page does not
    // open.
    wagermanager.deleteSubscriptionModel();
    void whenTriggersAllowed(gameName, ({ classname }, backUrl) => {
      this.#jackpotTriggers((view) => {
        // One view serves all games, so it has to be told the game before each page change.
        view.classname = classname;
        return view.handlePageChange(backUrl);
      });
    });
  }
}

/**
 * Call it before Backbone.history.start, so that the first address already finds its route.
 */
export const initialize = (options: StartOptions) => new CartRouter(options);
