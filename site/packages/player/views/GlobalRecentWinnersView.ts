/*
 * Reads the latest winners, shows them in a carousel and then offers to share them. Opening the
 * page clears the old list first, and the page is drawn again once the new one is there. The view
 * owns the carousel and ends it before each new drawing and when it is removed.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { RecentWinner } from 'site/game/flows/common/templates/RecentWinnersPopupTmpl';
import { winnersOf } from 'site/game/flows/common/utils/winnersOf';
import { BaseView } from 'site/js/views/BaseView';
import { createCarousel, type Swiper } from 'site/js/widgets/Carousel';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { offerWinnersSharing } from 'site/packages/player/socialMedia/offerWinnersSharing';
import { GlobalRecentWinnersTmpl } from '../templates/GlobalRecentWinnersTmpl';

/** The latest big winners of all games. */
export class GlobalRecentWinnersView extends BaseView {
  #winners: readonly RecentWinner[] | undefined;
  #carousel: Swiper | undefined;

  async handlePageChange() {
    this.#winners = undefined;
    void this.changePage();
    try {
      const source = `${mobileconfig.cms.endPoints.recentWinnersPrefix.url}globalrecentwinners.json`;
      // The reply is a list, of which the first entry's content holds the winners.
      this.#winners = await this.during(
        externalcontentmanager.getContent(source, ([{ content }]) => winnersOf(content)),
      );
      this.render();
      await this.during(offerWinnersSharing(this.el, this.#winners));
    } catch {
      // With winners on the page, only the sharing has failed and the player may stay. Without
      // them there is nothing to show, so the alert gets the home route.
      this.showAlert(common.generalError, undefined, this.#winners ? undefined : '#');
    }
  }

  override render() {
    // Must come before the new markup, as the carousel is bound to the elements that are about to
    // go.
    this.#endCarousel();
    this.renderPanels({ showNav: true });
    this.renderTemplate(GlobalRecentWinnersTmpl(this.#winners));
    const carousel = this.$('[data-qb-selector="swipe-carousel"]')[0];
    if (carousel) {
      const arrows = this.$('[data-qb-selector="swipe-arrows"]')[0];
      this.#carousel = createCarousel(carousel, {
        dots: false,
        loop: true,
        slidesPerView: 1.2,
        spaceBetween: 12,
        arrows,
      });
    }
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#endCarousel();
  }

  /**
   * May be called at any time: without a carousel, or a second time, it does nothing.
   */
  #endCarousel() {
    this.#carousel?.destroy();
    this.#carousel = undefined;
  }
}
