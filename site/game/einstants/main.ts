/*
 * Hooks the instant games into the app. `initialize` registers their configuration and texts,
 * subscribes the launch handler to the message bus and creates the router, which ties four
 * addresses to four views. Views and launch code are imported dynamically, so starting the app
 * does not load them. A game can thus be launched by a message from anywhere, without passing
 * through one of these routes.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { config } from './config';
import { i18n } from './nls/i18n';

class EinstantsRouter extends PermissionRouter {
  /**
   * The import stands inside a function, so it runs when `lazyView` calls it and not when the
   * router is created. The second function builds the view from the loaded module with the
   * router's options.
   */
  readonly #home = lazyView(
    () => import('./views/EinstantGamesHomeView'),
    ({ EinstantGamesHomeView }) => new EinstantGamesHomeView(this.options),
  );
  readonly #catalog = lazyView(
    () => import('./views/EinstantsCatalogView'),
    ({ EinstantsCatalogView }) => new EinstantsCatalogView(this.options),
  );
  readonly #details = lazyView(
    () => import('./views/EinstantGamesInfoView'),
    ({ EinstantGamesInfoView }) => new EinstantGamesInfoView(this.options),
  );
  readonly #purchased = lazyView(
    () => import('./views/EinstantsPurchasedGamesView'),
    ({ EinstantsPurchasedGamesView }) => new EinstantsPurchasedGamesView(this.options),
  );

  override routes() {
    return {
      'game/einstants/home': this.showHome,
      'game/einstants/catalog': this.showCatalog,
      'game/einstants/details/:id/:lotteryGrid': this.showDetails,
      'game/einstants/purchased': this.showPurchased,
    };
  }

  /**
   * The keys repeat the patterns of `routes()` letter for letter; a renamed route has to be
   * renamed here as well.
   */
  override permissions() {
    return {
      'game/einstants/home': 'View',
      'game/einstants/catalog': 'View',
      'game/einstants/details/:id/:lotteryGrid': 'View',
      'game/einstants/purchased': 'View',
    };
  }

  showHome() {
    this.#home((view) => view.handlePageChange());
  }

  showCatalog() {
    this.#catalog((view) => view.handlePageChange());
  }

  /**
   * The route also carries `:lotteryGrid`, but only the id is passed on to the view.
   */
  showDetails(id: string) {
    this.#details((view) => view.handlePageChange(id));
  }

  showPurchased() {
    this.#purchased((view) => view.handlePageChange());
  }
}

/** Wherever a game is tapped, or a link names one. */
const launchGame = async (game: EinstantRevealSummary) => {
  // Covers the import as well as the launch: code that cannot be fetched, as when offline, is
  // reported to the player like a failed start.
  try {
    const { EinstantsActionManager } = await import('./utils/EinstantsActionManager');
    await EinstantsActionManager.itemClickHandler(game);
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};

/** The instant games that are played on the phone. */
export const initialize = (options: StartOptions) => {
  // With the games switched off nothing is registered, so neither the routes nor the launch
  // message lead anywhere.
  if (!mobileconfig.allowEInstants) return;
  gameconfigmanager.registerLocalGameConfig(config, i18n);
  messagebus.subscribe(EVENTS.LAUNCH_EINSTANT_GAME, launchGame, named({ launchGame }));
  new EinstantsRouter(options);
};
