/*
 * Ties the three addresses of the retail locator to their views. Each view's code is imported
 * through `lazyView`, and each route hands the view a callback that starts its `handlePageChange`.
 * The addresses in `routes` return as keys in `permissions`, so a change to one belongs in both.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class RetailLocatorRouter extends PermissionRouter {
  /**
   * The second function needs the imported module, so `this.options` is read when the view is made
   * and not while this field is set up.
   */
  readonly #home = lazyView(
    () => import('./views/RetailLocatorView'),
    ({ RetailLocatorView }) => new RetailLocatorView(this.options),
  );
  readonly #summary = lazyView(
    () => import('./views/RetailStoreListView'),
    ({ RetailStoreListView }) => new RetailStoreListView(this.options),
  );
  readonly #map = lazyView(
    () => import('./views/RetailLocatorMapView'),
    ({ RetailLocatorMapView }) => new RetailLocatorMapView(this.options),
  );

  override routes() {
    return {
      'retailLocator/home': this.showHome,
      'retailLocator/summary': this.showSummary,
      'retailLocator/map': this.showMap,
    };
  }

  override permissions() {
    return { 'retailLocator/home': 'View', 'retailLocator/summary': 'View', 'retailLocator/map': 'View' };
  }

  showHome() {
    this.#home((view) => view.handlePageChange());
  }

  showSummary() {
    this.#summary((view) => view.handlePageChange());
  }

  showMap() {
    this.#map((view) => view.handlePageChange());
  }
}

export const initialize = (options: StartOptions) => new RetailLocatorRouter(options);
