/*
 * Wraps the slides in the class names that Swiper looks for and loads its base styles; dots and
 * arrows are added by `createCarousel`, not here.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import 'swiper/css';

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
  <div class="carousel swiper" data-qb-selector="${mark}" role="group" aria-label="${label}">
    <div class="swiper-wrapper">${slides.map((slide) => html`<div class="carousel__slide swiper-slide">${slide}</div>`)}</div>
  </div>`;
