/*
 * Starts the promotions package: a router for the catalog, which is a view of the app itself, and
 * a players club page for the history, which is described by its address alone. Both are set up by
 * the one exported function.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { clubPages } from 'site/packages/playersClub/clubPages';

class PromotionsRouter extends PermissionRouter {
  /**
   * The import inside the function keeps the catalog's code from loading before it is first
   * needed, and `this.options` is likewise read only then.
   */
  readonly #catalog = lazyView(
    () => import('./views/PromotionsCatalogView'),
    ({ PromotionsCatalogView }) => new PromotionsCatalogView(this.options),
  );

  override routes() {
    return { 'player/promotions/catalog': this.showCatalog };
  }

  /**
   * Uses the same path as `routes`; change both together, or the permission no longer belongs to
   * the route.
   */
  override permissions() {
    return { 'player/promotions/catalog': 'View' };
  }

  showCatalog() {
    this.#catalog((view) => view.handlePageChange());
  }
}

const history = clubPages({
  promotionsHistoryView: () => ({
    url: mobileconfig.vovUrlPromotionsHistory,
    title: 'Promotions History',
    backUrl: '#myAccount',
  }),
});

/**
 * Sets up the history page as well, but hands only the router back to the caller.
 */
export const initialize = (options: StartOptions) => {
  history(options);
  return new PromotionsRouter(options);
};
