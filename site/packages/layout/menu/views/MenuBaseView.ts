import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { BaseView } from 'site/js/views/BaseView';

declare module 'site/js/bootstrap/namespace' {
  interface MobileApp {
    /** The page from which the menu was opened. */
    menuCloseURL?: string;
  }
}

/** What the menu and its sub-menus have in common: they fill the screen, without the phone's status bar. */
export abstract class MenuBaseView extends BaseView {
  override hideStatusBar = true;

  protected readonly headerSettings: PanelSettings = {
    hideShoppingCartButton: true,
    headerCancelFunction: () => {
      navmanager.backButtonUrl = undefined;
      navutils.redirect(mobileapp.menuCloseURL ?? '#');
    },
  };

  override changePage() {
    const opener = mobileapp.callbacks.prev?.route;
    if (!opener?.startsWith('#menu')) mobileapp.menuCloseURL = opener;
    return super.changePage();
  }

  /** The next page slides in from the other side. */
  protected slideBack() {
    mobileapp.direction = 'right';
  }
}
