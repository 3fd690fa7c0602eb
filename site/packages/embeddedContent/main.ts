import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { navutils } from 'site/js/utils/common/NavigationUtils';

export class EmbeddedContentRouter extends PermissionRouter {
  readonly #view = lazyView(
    () => import('./views/EmbeddedIFrameView'),
    ({ EmbeddedIFrameView }) => new EmbeddedIFrameView(this.options),
  );

  override routes() {
    return { embedContent: this.showEmbeddedContent };
  }

  override permissions() {
    return { embedContent: 'View' };
  }

  override permissionDenied() {
    return navutils.permissionDeniedRedirect();
  }

  showEmbeddedContent() {
    this.#view((view) => view.changePage());
  }
}

export const initialize = (options: StartOptions) => new EmbeddedContentRouter(options);
