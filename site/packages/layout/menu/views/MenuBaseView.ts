import { mobileapp } from 'site/js/bootstrap/namespace';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { BaseView } from 'site/js/views/BaseView';

/** What the menu and its sub-menus have in common: they fill the screen, without the phone's status bar. */
export abstract class MenuBaseView extends BaseView {
  override hideStatusBar = true;

  /** The header's controls beside the close button, which leads home. */
  protected readonly headerSettings: PanelSettings = { hideShoppingCartButton: true, showHeaderCancelButton: true };

  /** The next page slides in from the other side. */
  protected slideBack() {
    mobileapp.direction = 'right';
  }
}
