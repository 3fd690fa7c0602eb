/*
 * Routes prepaidCard to its view, which requires the 'Edit' permission. The view's module is
 * imported through lazyView, and the view is built with the router's options.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class PrepaidCardRouter extends PermissionRouter {
  readonly #card = lazyView(
    () => import('./views/PrepaidCardView'),
    ({ PrepaidCardView }) => new PrepaidCardView(this.options),
  );

  override routes() {
    return { prepaidCard: this.showCard };
  }

  override permissions() {
    return { prepaidCard: 'Edit' };
  }

  showCard() {
    this.#card((view) => view.changePage());
  }
}

export const initialize = (options: StartOptions) => new PrepaidCardRouter(options);
