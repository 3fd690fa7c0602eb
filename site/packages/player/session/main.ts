/*
 * Ties the page for changing session limits to its route and permission, and imports the view's
 * code through lazyView instead of at the start.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * Key of both maps below: the permission applies to the route by this same string.
 */
const limits = 'player/session/editSessionLimits';

class SessionLimitsRouter extends PermissionRouter {
  readonly #limits = lazyView(
    () => import('./views/EditSessionLimitsView'),
    ({ EditSessionLimitsView }) => new EditSessionLimitsView(this.options),
  );

  override routes() {
    return { [limits]: this.showLimits };
  }

  override permissions() {
    return { [limits]: 'Edit' };
  }

  showLimits() {
    this.#limits((view) => view.handlePageChange());
  }
}

export const initialize = (options: StartOptions) => new SessionLimitsRouter(options);
