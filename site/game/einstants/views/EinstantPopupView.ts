import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import { EinstantPopupTmpl } from '../templates/EinstantPopupTmpl';
import 'site/skin/game-frame.css';

interface GamePopupOptions extends PopupOptions {
  /** Settles when the game is on screen. */
  drawn: Promise<void>;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    einstantGame: GamePopupOptions;
  }
}

/** Holds a running game. It can be closed from outside until the game is there; then the game itself ends it. */
export class EinstantPopupView extends BasePopupView<GamePopupOptions> {
  override popupType = 'game';
  #isRunning = false;

  override get canBeDismissed() {
    return !this.#isRunning;
  }

  override getTemplate() {
    return EinstantPopupTmpl();
  }

  /** Whoever has opened the game hears of its end, whatever that is. */
  override close() {
    super.close();
  }

  override open() {
    super.open();
    void this.options.drawn.then(() => {
      this.#isRunning = true;
      this.$el.closest('[data-qb-selector="popupContainer"]').find('[data-qb-selector="popupClose"]').remove();
      this.$('iframe').trigger('focus');
    });
  }
}
