/*
 * Ties two addresses of the player's subscriptions to their views. The import of each view stands
 * inside a function handed to lazyView, so loading the router does not load the views.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

const list = 'player/subscriptions';
const detail = 'player/mytransactions/subscription/detail/:uuid';

class PlayerSubscriptionsRouter extends PermissionRouter {
  readonly #list = lazyView(
    () => import('./views/MySubscriptionsView'),
    ({ MySubscriptionsView }) => new MySubscriptionsView(this.options),
  );
  readonly #detail = lazyView(
    () => import('./views/SubscriptionDetailsView'),
    ({ SubscriptionDetailsView }) => new SubscriptionDetailsView(this.options),
  );

  /**
   * Both maps take their keys from the same two constants, so a changed pattern reaches the
   * handlers and the permissions together.
   */
  override routes() {
    return { [list]: this.showMySubscriptions, [detail]: this.showDetails };
  }

  override permissions() {
    return { [list]: 'Edit', [detail]: 'Edit' };
  }

  showMySubscriptions() {
    this.#list((view) => view.handlePageChange());
  }

  /**
   * The id is what stood for :uuid in the address.
   */
  showDetails(id: string) {
    this.#detail((view) => view.handlePageChange(id));
  }
}

export const initialize = (options: StartOptions) => new PlayerSubscriptionsRouter(options);
