import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import type { ClubPage } from 'site/js/views/VOVExternalContentIframeView';

class ClubRouter extends PermissionRouter {
  readonly #permissions: Record<string, string>;

  constructor(options: StartOptions, permissions: Record<string, string>) {
    super(options);
    this.#permissions = permissions;
  }

  override permissions() {
    return this.#permissions;
  }

  addPage(route: string, page: () => ClubPage) {
    const show = lazyView(
      () => import('site/js/views/VOVExternalContentIframeView'),
      ({ VOVExternalContentIframeView }) => new VOVExternalContentIframeView(this.options),
    );
    this.route(route, () => show((view) => view.handleChangePage(page())));
  }
}

/** The start of a package that consists of club pages. Their addresses are read at each visit; all may see those without a permission. */
export const clubPages =
  (pages: Record<string, () => ClubPage>, permissions: Record<string, string> = {}) =>
  (options: StartOptions) => {
    const router = new ClubRouter(options, permissions);
    for (const [route, page] of Object.entries(pages)) router.addPage(route, page);
    return router;
  };
