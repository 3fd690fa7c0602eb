/*
 * Sends the devicesManager route, which carries the 'Edit' permission, to a lazily loaded view.
 * The view's module is imported in a callback rather than with the router, and showDevices calls
 * handleChangePage on the view it gets.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class DevicesManagerRouter extends PermissionRouter {
  readonly #devices = lazyView(
    () => import('./views/DevicesManagerView'),
    ({ DevicesManagerView }) => new DevicesManagerView(this.options),
  );

  override routes() {
    return { devicesManager: this.showDevices };
  }

  override permissions() {
    return { devicesManager: 'Edit' };
  }

  showDevices() {
    this.#devices((view) => view.handleChangePage());
  }
}

export const initialize = (options: StartOptions) => new DevicesManagerRouter(options);
