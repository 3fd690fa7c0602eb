/*
 * Draws a popup around a player token that its opener passes in createElTemplateParams.
 */
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { PlayerUpgradeTokenPopupTmpl } from 'site/packages/player/templates/PlayerUpgradeTokenPopupTmpl';

interface UpgradeTokenOptions extends PopupOptions<{ playerToken: string }> {
  /**
   * Declared as required here, so that a caller cannot leave out the token and getTemplate can
   * pass the parameters on without checking for undefined.
   */
  createElTemplateParams: { playerToken: string } & { showPopupContainerCloseButton?: boolean };
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    playerUpgradeToken: UpgradeTokenOptions;
  }
}

/** The code with which a voucher player registers on the portal. */
export class PlayerUpgradeTokenPopupView extends BasePopupView<UpgradeTokenOptions> {
  override popupType = 'centered';

  override getTemplate() {
    return PlayerUpgradeTokenPopupTmpl(this.options.createElTemplateParams);
  }
}
