import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class StyleguideRouter extends PermissionRouter {
  readonly #page = lazyView(
    () => import('./views/StyleguideView'),
    ({ StyleguideView }) => new StyleguideView(this.options),
  );

  override routes() {
    return { styleguide: this.showStyleguide };
  }

  showStyleguide() {
    this.#page((view) => view.changePage());
  }
}

/** Only for the people who build screens: not called in what players get. */
export const initialize = (options: StartOptions) => new StyleguideRouter(options);
