import { html, type Markup } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';

interface TicketsCarousel {
  id: string;
  label: string;
  slides: readonly Markup[];
  /** In the place of the tickets, where there are none. */
  empty: Markup;
}

/** One ticket at a time; the arrows stand below. */
export const TicketsCarouselTmpl = ({ id, label, slides, empty }: TicketsCarousel) => html`
  <div id="${id}" data-qb-selector="KenoTicketsCarousel">${slides.length ? CarouselTmpl({ slides, label }) : empty}</div>
  <div class="carousel__arrows" data-qb-selector="swipe-arrows"></div>`;
