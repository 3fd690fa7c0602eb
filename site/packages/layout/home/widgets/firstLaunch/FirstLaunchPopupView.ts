/*
 * Shows the welcome as a carousel popup and notes in the store that it was opened, which
 * `firstLaunchWidget` checks before it asks for the popup again.
 */
import { store } from 'site/js/utils/common/store';
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptions } from 'site/js/views/BasePopupView';
import { FirstLaunchPopupTmpl } from './FirstLaunchPopupTmpl';
import { shownKey } from './shownKey';

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    firstLaunch: PopupOptions;
  }
}

/** What can be played in a venue, and how it is paid for. */
export class FirstLaunchPopupView extends BaseCarouselPopupView<PopupOptions> {
  override popupType = 'how-to-play';

  override getTemplate() {
    return FirstLaunchPopupTmpl();
  }

  override open() {
    super.open();
    // Stored on opening, not on closing: leaving the app with the welcome still open doesn't bring
    // it back.
    store.set(shownKey, true);
  }
}
