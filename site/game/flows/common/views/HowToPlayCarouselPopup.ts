/*
 * Feeds the steps passed in by the opener to a carousel template and leaves the rest to the base
 * popup.
 */
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptionsWith } from 'site/js/views/BasePopupView';
import { type HowToPlay, HowToPlayCarouselPopupTmpl } from '../templates/HowToPlayCarouselPopupTmpl';

/**
 * Merges an entry into the base module's interface; this affects types and registers nothing at
 * run time.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    howToPlay: PopupOptionsWith<HowToPlay>;
  }
}

/** How a game is played, step by step. */
export class HowToPlayCarouselPopup extends BaseCarouselPopupView<PopupOptionsWith<HowToPlay>> {
  override popupType = 'how-to-play';

  override getTemplate() {
    return HowToPlayCarouselPopupTmpl(this.options.createElTemplateParams);
  }
}
