/*
 * Routes two addresses to two views: a home page and a page for one SDK, named in the address.
 * Each view is given as a dynamic import, so its module is not bundled into the router's own
 * static imports. The handlers then call the view's method for showing the page.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class BarcodeScannerTestAppRouter extends PermissionRouter {
  readonly #home = lazyView(
    () => import('./views/MainView'),
    ({ MainView }) => new MainView(this.options),
  );
  readonly #sdk = lazyView(
    () => import('./views/SdkView'),
    ({ SdkView }) => new SdkView(this.options),
  );

  override routes() {
    return { barcodeScannerTestApp: this.showHome, 'barcodeScannerTestApp/sdk/:sdkName': this.showSdk };
  }

  override permissions() {
    // The keys repeat the route patterns of routes() and have to change together with them.
    return { barcodeScannerTestApp: 'View', 'barcodeScannerTestApp/sdk/:sdkName': 'View' };
  }

  showHome() {
    this.#home((view) => view.changePage());
  }

  /**
   * The router fills name from the :sdkName part of the address.
   */
  showSdk(name: string) {
    this.#sdk((view) => view.handleChangePage(name));
  }
}

/** Compares the phone's barcode scanners; only in the mode of that name. */
export const initialize = (options: StartOptions) => new BarcodeScannerTestAppRouter(options);
