import $ from 'jquery';
import { mobileapp } from 'site/js/bootstrap/namespace';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { MenuView } from './views/menuView';
import { SubMenuView } from './views/subMenuView';

class MenuRouter extends PermissionRouter {
  /** Made at the start: without network their code could not be fetched. */
  readonly #menu = new MenuView(this.options);
  readonly #subMenu = new SubMenuView(this.options);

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
    return this.#menu.changePage();
  }

  showSubMenu(name: string) {
    keepHeaderStill();
    return this.#subMenu.handlePageChange(name);
  }
}

const keepHeaderStill = () => {
  mobileapp.offset = $('#defaultHeader').outerHeight();
};

export const initialize = (options: StartOptions) => new MenuRouter(options);
