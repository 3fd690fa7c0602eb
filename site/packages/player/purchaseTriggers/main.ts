/*
 * Ties the address of the purchase triggers page to its view, whose module is imported dynamically
 * instead of with the router.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * Routes and permissions both use this string as their key, so the permission holds for exactly
 * this route.
 */
const triggers = 'player/purchasetriggers(/:tab)';

class PurchaseTriggersRouter extends PermissionRouter {
  readonly #page = lazyView(
    () => import('./views/PurchaseTriggersView'),
    ({ PurchaseTriggersView }) => new PurchaseTriggersView(this.options),
  );

  override routes() {
    return { [triggers]: this.showPurchaseTriggers };
  }

  override permissions() {
    return { [triggers]: 'View' };
  }

  /** Opens on the tab chosen last, whatever the address says. */
  showPurchaseTriggers() {
    this.#page((view) => view.handlePageChange());
  }
}

export const initialize = (options: StartOptions) => new PurchaseTriggersRouter(options);
