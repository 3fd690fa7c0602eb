import $ from 'jquery';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class MenuRouter extends PermissionRouter {
  readonly #menu = lazyView(
    () => import('./views/menuView'),
    ({ MenuView }) => new MenuView(this.options),
  );
  readonly #subMenu = lazyView(
    () => import('./views/subMenuView'),
    ({ SubMenuView }) => new SubMenuView(this.options),
  );

  override routes() {
    return { menu: this.showMenu, 'menu/submenu/:name': this.showSubMenu };
  }

  override permissions() {
    return { menu: 'View', 'menu/submenu/:name': 'View' };
  }

  override network() {
    return { menu: 'offline', 'menu/submenu/:name': 'offline' } as const;
  }

  /** Comes down over the page, or from the side on the way back from a sub-menu; then the header stays where it is. */
  showMenu() {
    mobileapp.direction ??= 'down';
    if (mobileapp.direction === 'left' || mobileapp.direction === 'right') keepHeaderStill();
    this.#menu((view) => view.changePage());
  }

  showSubMenu(name: string) {
    keepHeaderStill();
    this.#subMenu((view) => view.handlePageChange(name));
  }
}

const keepHeaderStill = () => {
  mobileapp.offset = $('#defaultHeader').outerHeight();
};

export const initialize = (options: StartOptions) => new MenuRouter(options);
