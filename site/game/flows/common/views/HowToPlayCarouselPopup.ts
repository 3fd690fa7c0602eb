import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptions } from 'site/js/views/BasePopupView';
import { HowToPlayCarouselPopupTmpl, type HowToPlaySlide } from '../templates/HowToPlayCarouselPopupTmpl';

export interface HowToPlayOptions extends PopupOptions<{ slides: readonly HowToPlaySlide[]; gameName: string }> {}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    howToPlay: HowToPlayOptions;
  }
}

/** How a game is played, step by step. */
export class HowToPlayCarouselPopup extends BaseCarouselPopupView<HowToPlayOptions> {
  override popupType = 'how-to-play popup--flex';

  override getTemplate() {
    return HowToPlayCarouselPopupTmpl({ slides: [], gameName: '', ...this.options.createElTemplateParams });
  }
}
