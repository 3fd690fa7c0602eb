/*
 * Builds a carousel from its template and checks the dots' names and what a click on one does.
 */
import { elementFrom } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { expect, it } from 'vitest';
import { createCarousel } from './Carousel';
import { CarouselTmpl } from './CarouselTmpl';

it('has a dot for each slide, named after its game', () => {
  // The second slide's unnamed picture is passed over for the next; the third has none and falls
  // back to "Slide".
  const slides = [
    html`<img src="data:," alt="Lotto">`,
    html`<img src="data:," alt=""><img src="data:," alt="Pick &quot;3&quot;">`,
    html`Rules`,
  ];
  const element = elementFrom(CarouselTmpl({ slides }));
  document.querySelector('#pageContent')?.append(element);
  // Without a transition the click's result can be read at once.
  const carousel = createCarousel(element, { speed: 0 });
  const dots = [...element.querySelectorAll('button')];
  expect(dots.map((dot) => dot.ariaLabel)).toEqual(['Lotto, 1 of 3', 'Pick "3", 2 of 3', 'Slide, 3 of 3']);
  dots[1]?.click();
  expect([carousel.activeIndex, dots[1]?.ariaCurrent]).toEqual([1, 'true']);
  carousel.destroy();
});
