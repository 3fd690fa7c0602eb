/*
 * Routes `logout`, with or without a reason after the slash, to a view that is loaded on demand;
 * an absent reason is handed on as undefined, never null, since the view compares with undefined.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class LogoutRouter extends PermissionRouter {
  readonly #page = lazyView(
    () => import('./views/LogoutView'),
    ({ LogoutView }) => new LogoutView(this.options),
  );

  override routes() {
    return { 'logout(/:param)': this.showLogout };
  }

  override permissions() {
    return { 'logout(/:param)': 'View' };
  }

  showLogout(reason?: string | null) {
    this.#page((view) => view.handlePageChange(reason ?? undefined));
  }
}

export const initialize = (options: StartOptions) => new LogoutRouter(options);
