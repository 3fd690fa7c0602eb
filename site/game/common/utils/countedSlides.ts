import type { CarouselOptions } from 'site/js/widgets/Carousel';

/** For a carousel in which the number of the slide on screen stands between the arrows. */
export const countedSlides = (popup: JQuery): CarouselOptions => ({
  dots: false,
  arrows: popup.find('[data-qb-selector="swipe-arrows"]')[0],
  on: {
    slideChange: ({ activeIndex }) => void popup.find('[data-qb-selector="currentSlideNumber"]').text(activeIndex + 1),
  },
});
