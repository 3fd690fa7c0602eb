/*
 * Puts keno's config and texts into the shared game configuration and starts a router for its two
 * pages. Each view is imported on demand, and every visit ends in the view's `handlePageChange`.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { config } from './config';
import { i18n } from './nls/i18n';

class KenoRouter extends PermissionRouter {
  readonly #home = lazyView(
    () => import('./views/KenoHomeView'),
    ({ KenoHomeView }) => new KenoHomeView(this.options),
  );
  readonly #howToClaim = lazyView(
    () => import('./views/KenoHowToClaim'),
    ({ KenoHowToClaim }) => new KenoHowToClaim(this.options),
  );

  /**
   * The same two paths are the keys in `permissions`, so a renamed path has to change in both.
   */
  override routes() {
    return { 'game/keno/home': this.showHomeView, 'game/keno/howToClaim': this.showHowToClaimView };
  }

  override permissions() {
    return { 'game/keno/home': 'View', 'game/keno/howToClaim': 'View' };
  }

  showHomeView() {
    this.#home((view) => view.handlePageChange());
  }

  showHowToClaimView() {
    this.#howToClaim((view) => view.handlePageChange());
  }
}

/** Puts the game on sale. */
export const initialize = (options: StartOptions) => {
  // Comes before the router, so that the config is registered when a route opens a view.
  gameconfigmanager.registerLocalGameConfig(config, i18n);
  new KenoRouter(options);
};
