/*
 * Registers instant tickets as a game and routes its two addresses, home and catalog, to their
 * views. Each view's code is imported dynamically, and each visit ends in the view's
 * `handlePageChange`.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { config } from './config';
import { i18n } from './nls/i18n';

class InstantTicketRouter extends PermissionRouter {
  readonly #home = lazyView(
    () => import('./views/InstantTicketHomeWithCatalog'),
    ({ InstantTicketHomeWithCatalog }) => new InstantTicketHomeWithCatalog(this.options),
  );
  readonly #catalog = lazyView(
    () => import('./views/InstantTicketCatalogView'),
    ({ InstantTicketCatalogView }) => new InstantTicketCatalogView(this.options),
  );

  override routes() {
    return { 'game/instantTicket/home': this.showHome, 'game/instantTicket/catalog': this.showCatalog };
  }

  /**
   * The keys repeat those of `routes`; a new route needs its entry here too.
   */
  override permissions() {
    return { 'game/instantTicket/home': 'View', 'game/instantTicket/catalog': 'View' };
  }

  showHome() {
    this.#home((view) => view.handlePageChange());
  }

  showCatalog() {
    this.#catalog((view) => view.handlePageChange());
  }
}

/** The scratchers that retailers sell. */
export const initialize = (options: StartOptions) => {
  // Comes before the router, so that the game's settings and texts are known by the time its
  // routes exist.
  gameconfigmanager.registerLocalGameConfig(config, i18n);
  return new InstantTicketRouter(options);
};
