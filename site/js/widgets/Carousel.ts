import { elementFrom } from 'site/js/utils/common/dom';
import { html, type Markup } from 'site/js/utils/common/html';
import Swiper from 'swiper';
import { A11y, Keyboard, Navigation, Pagination } from 'swiper/modules';
import type { SwiperOptions } from 'swiper/types';
import 'swiper/css';

export type { Swiper, SwiperOptions };

/** Markup of a carousel, which `createCarousel` brings to life. */
export const CarouselTmpl = ({
  slides,
  mark = 'swipe-carousel',
  label,
}: {
  slides: readonly Markup[];
  mark?: 'swipe-carousel' | 'swipe-carousel-recent-winners';
  label?: string;
}) => html`
  <div class="carousel swiper" data-qb-selector="${mark}" aria-label="${label}">
    <div class="swiper-wrapper">${slides.map((slide) => html`<div class="carousel__slide swiper-slide">${slide}</div>`)}</div>
  </div>`;

export interface CarouselOptions extends SwiperOptions {
  dots?: boolean;
  /** Where the arrow buttons go; none without it. */
  arrows?: Element | null;
}

const arrow = (label: string, modifier: string) =>
  elementFrom(
    html`<button type="button" class="carousel__arrow carousel__arrow--${modifier}" aria-label="${label}"></button>`,
  );

/** Keyboards and screen readers find the slide that is shown, and the others through the dots and arrows. */
const showOnlyActive = ({ slides, activeIndex }: Swiper) => {
  for (const [index, slide] of slides.entries()) slide.inert = index !== activeIndex;
};

/** One slide at a time, centred. Listens to the document until its `destroy()`. */
export const createCarousel = (element: HTMLElement, { dots = true, arrows, ...options }: CarouselOptions = {}) => {
  const modules = [A11y, Keyboard];
  const settings: SwiperOptions = {
    slidesPerView: 1,
    centeredSlides: true,
    keyboard: true,
    // A button that has the focus can be dragged like the rest of its slide.
    focusableElements: 'input, select, textarea',
    ...options,
  };
  if (dots) {
    const marks = elementFrom(html`<div class="carousel-dots"></div>`);
    element.append(marks);
    modules.push(Pagination);
    settings.pagination = { el: marks, clickable: true, bulletElement: 'button' };
  }
  if (arrows) {
    const prevEl = arrow('Previous', 'previous');
    const nextEl = arrow('Next', 'next');
    arrows.append(prevEl, nextEl);
    modules.push(Navigation);
    settings.navigation = { prevEl, nextEl };
  }
  const carousel = new Swiper(element, { ...settings, modules });
  carousel.on('slideChange', showOnlyActive);
  showOnlyActive(carousel);
  return carousel;
};
