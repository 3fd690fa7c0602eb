/*
 * Binds the address `embedContent`, under the permission `View`, to the page with the frame; the
 * view's module is imported through a function given to `lazyView`, and the handler just asks for
 * a page change.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class EmbeddedContentRouter extends PermissionRouter {
  readonly #page = lazyView(
    () => import('./views/EmbeddedIFrameView'),
    ({ EmbeddedIFrameView }) => new EmbeddedIFrameView(this.options),
  );

  override routes() {
    return { embedContent: this.showEmbeddedContent };
  }

  override permissions() {
    return { embedContent: 'View' };
  }

  showEmbeddedContent() {
    this.#page((view) => view.changePage());
  }
}

export const initialize = (options: StartOptions) => new EmbeddedContentRouter(options);
