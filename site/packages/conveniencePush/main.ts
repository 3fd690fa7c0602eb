/*
 * Binds the route of the page for pushes to its view. The view's module is imported through
 * lazyView and not with the router, and showing the route has the view ask the platform for the
 * state anew.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class ConveniencePushRouter extends PermissionRouter {
  readonly #push = lazyView(
    () => import('./views/ConveniencePushView'),
    ({ ConveniencePushView }) => new ConveniencePushView(this.options),
  );

  override routes() {
    return { conveniencePush: this.showPush };
  }

  /**
   * Keyed by the route's name, so the two must be renamed together.
   */
  override permissions() {
    return { conveniencePush: 'View' };
  }

  showPush() {
    this.#push((view) => view.handleChangePage());
  }
}

export const initialize = (options: StartOptions) => new ConveniencePushRouter(options);
