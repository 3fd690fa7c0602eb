/*
 * Leads the route of the scanner's home page to its view, whose module is imported on demand and
 * which is made with the router's options.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class BarcodeScannerRouter extends PermissionRouter {
  readonly #home = lazyView(
    () => import('./views/barcodeScannerHomeView'),
    ({ BarcodeScannerHomeView }) => new BarcodeScannerHomeView(this.options),
  );

  override routes() {
    return { 'barcodeScanner/home': this.showHome };
  }

  /**
   * Keyed by the same path as `routes`, so a renamed route has to be renamed in both.
   */
  override permissions() {
    return { 'barcodeScanner/home': 'View' };
  }

  showHome() {
    this.#home((view) => view.changePage());
  }
}

export const initialize = (options: StartOptions) => new BarcodeScannerRouter(options);
