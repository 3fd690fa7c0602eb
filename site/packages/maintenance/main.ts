/*
 * Leads the maintenance route to its page. The view's code sits behind a dynamic import and is not
 * loaded together with the router.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class MaintenanceRouter extends PermissionRouter {
  readonly #page = lazyView(
    () => import('./views/MaintenanceView'),
    ({ MaintenanceView }) => new MaintenanceView(this.options),
  );

  override routes() {
    return { maintenance: this.showMaintenance };
  }

  override permissions() {
    return { maintenance: 'View' };
  }

  /**
   * Passes a callback, since the view may still have to be loaded.
   */
  showMaintenance() {
    this.#page((view) => view.changePage());
  }
}

export const initialize = (options: StartOptions) => new MaintenanceRouter(options);
