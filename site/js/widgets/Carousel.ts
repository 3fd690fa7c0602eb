import { elementFrom } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import Swiper from 'swiper';
import { A11y, Keyboard, Navigation, Pagination } from 'swiper/modules';
import type { SwiperOptions } from 'swiper/types';

export type { Swiper };

export interface CarouselOptions extends SwiperOptions {
  dots?: boolean;
  /** Where the arrow buttons go; none without it. */
  arrows?: Element | null;
}

/** Swiper gives it its name. */
const arrow = (modifier: string) =>
  elementFrom(html`<button type="button" class="carousel__arrow carousel__arrow--${modifier}"></button>`);

/** Keyboards and screen readers find the slide that is shown, and the others through the dots and arrows. */
const showOnlyActive = ({ slides, activeIndex }: Swiper) => {
  for (const [index, slide] of slides.entries()) slide.inert = index !== activeIndex;
};

/** Each dot bears the name in its slide's first picture: the game's, as a rule. */
const dotsOf = (element: HTMLElement) => {
  const slides = [...element.querySelectorAll('.swiper-slide')];
  const names = slides.map((slide) => slide.querySelector<HTMLImageElement>('img:not([alt=""])')?.alt ?? 'Slide');
  return (index: number, className: string) =>
    String(
      html`<button type="button" class="${className}" aria-label="${names[index]}, ${index + 1} of ${names.length}"></button>`,
    );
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
    settings.pagination = { el: marks, clickable: true, renderBullet: dotsOf(element) };
  }
  if (arrows) {
    const prevEl = arrow('previous');
    const nextEl = arrow('next');
    arrows.append(prevEl, nextEl);
    modules.push(Navigation);
    settings.navigation = { prevEl, nextEl };
  }
  const carousel = new Swiper(element, { ...settings, modules });
  carousel.on('slideChange', showOnlyActive);
  showOnlyActive(carousel);
  return carousel;
};
