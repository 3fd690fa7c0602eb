/*
 * Serves the no-network route with a single view that is built along with the router. Each visit
 * shows that same instance, and `initialize` passes the start options on to the view through the
 * router.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { NetworkConnectionView } from './views/NetworkConnectionView';

class NetworkConnectionRouter extends PermissionRouter {
  /** Made at the start: its code cannot be fetched when it is needed. */
  readonly #page = new NetworkConnectionView(this.options);

  override routes() {
    return { networkConnection: this.showNetworkConnection };
  }

  override permissions() {
    return { networkConnection: 'View' };
  }

  showNetworkConnection() {
    return this.#page.changePage();
  }
}

export const initialize = (options: StartOptions) => new NetworkConnectionRouter(options);
