import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { navutils } from 'site/js/utils/common/NavigationUtils';

/** A page of the players club: the partner's site shows it to the player whose token it gets. */
export interface ClubPage {
  url: string;
  title: string;
  /** The token becomes part of the address; else the partner's sign-in passes it on. */
  encryptToken?: boolean;
  /** Shows the menu's button. */
  showNav?: boolean;
  backUrl?: string;
}

class ClubRouter extends PermissionRouter {
  addPage(route: string, page: () => ClubPage) {
    const show = lazyView(
      () => import('site/js/views/VOVExternalContentIframeView'),
      ({ VOVExternalContentIframeView }) => new VOVExternalContentIframeView(this.options),
    );
    this.route(route, () => {
      const { url, title, encryptToken = false, showNav = false, backUrl } = page();
      show((view) => view.handleChangePage(url, title, true, encryptToken, showNav, backUrl));
    });
  }

  override permissionDenied() {
    return navutils.permissionDeniedRedirect();
  }
}

/** The start of a package that consists of club pages. Their addresses are read at each visit. */
export const clubPages = (pages: Record<string, () => ClubPage>) => (options: StartOptions) => {
  const router = new ClubRouter(options);
  for (const [route, page] of Object.entries(pages)) router.addPage(route, page);
  return router;
};
