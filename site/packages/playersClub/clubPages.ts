import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import type { ClubPage } from 'site/js/views/VOVExternalContentIframeView';

class ClubRouter extends PermissionRouter {
  addPage(route: string, page: () => ClubPage) {
    const show = lazyView(
      () => import('site/js/views/VOVExternalContentIframeView'),
      ({ VOVExternalContentIframeView }) => new VOVExternalContentIframeView(this.options),
    );
    this.route(route, () => show((view) => view.handleChangePage(page())));
  }
}

/** The start of a package that consists of club pages. Their addresses are read at each visit. */
export const clubPages = (pages: Record<string, () => ClubPage>) => (options: StartOptions) => {
  const router = new ClubRouter(options);
  for (const [route, page] of Object.entries(pages)) router.addPage(route, page);
  return router;
};
