import { RevealManager } from 'site/game/common/utils/RevealManager';
import type { PopupOptions } from 'site/js/views/BasePopupView';
import { GameOverPopupTmpl } from 'site/packages/player/session/templates/GameOverPopupTmpl';
import { NoFundPopupTmpl } from 'site/packages/player/session/templates/NoFundPopupTmpl';
import { AnonymousBasePopupView } from 'site/packages/venuo/anonymousVouchers/views/AnonymousBasePopupView';

interface GameOverOptions extends PopupOptions {
  /** Something could not be paid; else the last purchase has used the voucher up. */
  isWithoutFunds?: boolean;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    gameOver: GameOverOptions;
  }
}

/** Tells a guest that the voucher's money has come to its end. */
export class GameOverPopupView extends AnonymousBasePopupView<GameOverOptions> {
  override popupType = 'centered';

  override getTemplate() {
    return this.options.isWithoutFunds ? NoFundPopupTmpl() : GameOverPopupTmpl();
  }

  override createEl() {
    super.createEl();
    RevealManager.resetManager();
  }
}
