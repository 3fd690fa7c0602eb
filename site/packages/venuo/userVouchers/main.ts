/*
 * Ties one route to the page of stored vouchers. The view's module is imported through lazyView
 * and built with the start options, and a visit to the route runs its handlePageChange.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * Key of both the route and its permission, so the two cannot drift apart.
 */
const vouchers = 'userVouchersView';

class UserVouchersRouter extends PermissionRouter {
  readonly #vouchers = lazyView(
    () => import('./views/UserVouchersView'),
    ({ UserVouchersView }) => new UserVouchersView(this.options),
  );

  override routes() {
    return { [vouchers]: this.showVouchers };
  }

  override permissions() {
    return { [vouchers]: 'View' };
  }

  showVouchers() {
    this.#vouchers((view) => view.handlePageChange());
  }
}

export const initialize = (options: StartOptions) => new UserVouchersRouter(options);
