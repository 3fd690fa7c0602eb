import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { navutils } from 'site/js/utils/common/NavigationUtils';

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

  override permissionDenied() {
    return navutils.permissionDeniedRedirect();
  }

  showMaintenance() {
    this.#page((view) => view.changePage());
  }
}

export const initialize = (options: StartOptions) => new MaintenanceRouter(options);
