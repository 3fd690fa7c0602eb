import { BasePopupView } from 'site/js/views/BasePopupView';
import { LogoutPopupTmpl } from 'site/packages/player/templates/LogoutPopupTmpl';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    logout: PopupOptions;
  }
}

/** Tells that the player has been signed out; closed by its own button only. */
export class LogoutPopupView extends BasePopupView {
  override popupType = 'centered popup--dark';

  override events() {
    return { 'click [data-qb-selector="popupContainerDismiss"]': this.closePopup };
  }

  override get hasCloseButton() {
    return false;
  }

  override getTemplate() {
    return LogoutPopupTmpl();
  }
}
