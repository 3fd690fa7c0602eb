/*
 * Connects the routes of the message list and of a single message with their views. Each view's
 * module comes through a dynamic import wrapped in `lazyView`, and the handlers pass the captured
 * parts of the route on to `handlePageChange`. Both routes ask for the same permission.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * The type is optional, so this also matches the bare 'player/messages'.
 */
const list = 'player/messages(/:type)';
const detail = 'player/messages/:type/:id';

class MessagesRouter extends PermissionRouter {
  readonly #list = lazyView(
    () => import('./views/MessagesView'),
    ({ MessagesView }) => new MessagesView(this.options),
  );
  readonly #detail = lazyView(
    () => import('./views/MessageDetailView'),
    ({ MessageDetailView }) => new MessageDetailView(this.options),
  );

  override routes() {
    return { [list]: this.showList, [detail]: this.showDetail };
  }

  override permissions() {
    return { [list]: 'Edit', [detail]: 'Edit' };
  }

  showList(type?: string | null) {
    this.#list((view) => view.handlePageChange(type));
  }

  /**
   * The route yields the type first, but the view takes the id first.
   */
  showDetail(type: string, id: string) {
    this.#detail((view) => view.handlePageChange(id, type));
  }
}

export const initialize = (options: StartOptions) => new MessagesRouter(options);
