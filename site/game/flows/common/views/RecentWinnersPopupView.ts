import { mobileconfig } from 'site/config/MobileConfig';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { BaseCarouselPopupView } from 'site/js/views/BaseCarouselPopupView';
import type { PopupOptionsWith } from 'site/js/views/BasePopupView';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { SocialSharingWidget } from 'site/packages/player/socialMedia/widgets/SocialSharingWidget';
import { type RecentWinner, RecentWinnersPopupTmpl } from '../templates/RecentWinnersPopupTmpl';

type RecentWinnersOptions = PopupOptionsWith<{ slides: readonly RecentWinner[] }>;

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    recentWinners: RecentWinnersOptions;
  }
}

interface SharingTexts {
  gamepage: string;
  message: string;
  subject: string;
  image: string;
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
      const { socialSharingContent } = mobileconfig.cms.endPoints;
      const texts = await externalcontentmanager.getContent<SharingTexts>(socialSharingContent);
      const page = texts.find(({ gamepage }) => gamepage === 'WinnersPage');
      if (!page) throw new Error('There are no texts for sharing winners.');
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
