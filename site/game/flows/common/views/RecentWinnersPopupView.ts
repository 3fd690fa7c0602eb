import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptionsWith } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { sharingTextsOf } from 'site/packages/player/socialMedia/sharingTextsOf';
import { SocialSharingWidget } from 'site/packages/player/socialMedia/widgets/SocialSharingWidget';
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
    if (mobileconfig.enableSocialSharing) void this.initSocialSharingWidget(this.#slides);
  }

  async initSocialSharingWidget(slides: readonly RecentWinner[]) {
    try {
      const page = await sharingTextsOf('WinnersPage');
      const host = mobileconfig.serviceHostExact;
      for (const [index, { gameDisplayname }] of slides.entries()) {
        const holder = this.el.querySelector<HTMLElement>(`[data-qb-selector="container${index}"]`);
        if (!holder) continue;
        new SocialSharingWidget(
          holder,
          commonutils.formatMessage(page.message, host),
          commonutils.formatMessage(page.subject, gameDisplayname),
          commonutils.formatMessage(page.image, host, gameDisplayname.toLowerCase().replaceAll(' ', '')),
        ).render();
      }
    } catch {
      this.addNotification(common.generalError, 'E');
    }
  }

  viwAllRecentWinners() {
    this.close();
    this.redirect('#player/winnersGallery');
  }

  get #slides() {
    return this.options.createElTemplateParams.slides;
  }
}
