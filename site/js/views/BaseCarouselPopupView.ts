import { type CarouselOptions, createCarousel, type Swiper } from 'site/js/widgets/Carousel';
import { BasePopupView, type PopupOptions } from './BasePopupView';

/** Share of the screen's width left free beside a slide of recent winners. */
const winnersMargin = () => (window.innerWidth >= 750 ? 0.3 : window.innerWidth >= 550 ? 0.2 : 0.1);

/** A popup whose content is swiped through. */
export abstract class BaseCarouselPopupView<Options extends PopupOptions> extends BasePopupView<Options> {
  override popupType = 'centered';
  /** The carousel while the popup is open. */
  carousel?: Swiper;

  carouselOptions(): CarouselOptions {
    return {};
  }

  override open() {
    super.open();
    const find = (mark: string) => this.el.querySelector<HTMLElement>(`[data-qb-selector="${mark}"]`);
    const carousel = find('swipe-carousel');
    const winners = find('swipe-carousel-recent-winners');
    if (carousel) this.carousel = createCarousel(carousel, this.carouselOptions());
    if (winners) {
      const options = {
        loop: true,
        dots: false,
        arrows: find('swipe-arrows'),
        spaceBetween: winnersMargin() * window.innerWidth,
      };
      this.carousel = createCarousel(winners, { ...options, ...this.carouselOptions() });
    }
  }

  override close(cancelled?: boolean) {
    // The slide on screen stays in its place while the popup leaves.
    this.carousel?.destroy(true, false);
    this.carousel = undefined;
    super.close(cancelled);
  }
}
