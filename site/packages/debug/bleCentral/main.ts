/*
 * Opens the page that tests the search for a terminal at its own route. The view's module is
 * imported through lazyView and not with the router, and showing the route changes to that view.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class BleCentralTestRouter extends PermissionRouter {
  readonly #test = lazyView(
    () => import('./views/BleCentralTestView'),
    ({ BleCentralTestView }) => new BleCentralTestView(this.options),
  );

  override routes() {
    return { bleCentralTest: this.showBleCentralTest };
  }

  showBleCentralTest() {
    this.#test((view) => view.changePage());
  }
}

/** A test of searching for a retailer's terminal, in cycles. */
export const initialize = (options: StartOptions) => new BleCentralTestRouter(options);
