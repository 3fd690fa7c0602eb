/*
 * Shows recent winners as slides and offers to share them. The slides come from the opener's
 * options and serve both the template and the sharing widget, which is started once the element
 * exists.
 */
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptionsWith } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { offerWinnersSharing } from 'site/packages/player/socialMedia/offerWinnersSharing';
import { type RecentWinner, RecentWinnersPopupTmpl } from '../templates/RecentWinnersPopupTmpl';

type RecentWinnersOptions = PopupOptionsWith<{ slides: readonly RecentWinner[] }>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    recentWinners: RecentWinnersOptions;
  }
}

export class RecentWinnersPopupView extends BaseCarouselPopupView<RecentWinnersOptions> {
  override popupType = 'recent-winners';

  override events() {
    return { 'click [data-qb-selector="viewAll"]': this.viwAllRecentWinners };
  }

  override getTemplate() {
    return RecentWinnersPopupTmpl({ slides: this.#slides });
  }

  override createEl() {
    super.createEl();
    // Not awaited, so the popup needn't wait for sharing; failures are caught inside and end as a
    // notification.
    void this.initSocialSharingWidget();
  }

  async initSocialSharingWidget() {
    try {
      await offerWinnersSharing(this.el, this.#slides);
    } catch {
      this.addNotification(common.generalError, 'E');
    }
  }

  viwAllRecentWinners() {
    // Closes the popup before leaving, so it doesn't stay over the gallery.
    this.close();
    this.redirect('#player/winnersGallery');
  }

  get #slides() {
    return this.options.createElTemplateParams.slides;
  }
}
