/*
 * Builds the popup that explains a game: a heading with its name and a carousel with one numbered
 * step for each slide.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { html, markupOf } from 'site/js/utils/common/html';
import { CarouselTmpl } from 'site/js/widgets/CarouselTmpl';
import { common } from 'site/nls/i18n';
import 'site/skin/how-to-play.css';

export interface HowToPlaySlide {
  title?: string;
  /**
   * Markup and not plain text, as `Slide` puts it in through `markupOf`.
   */
  body: string;
  /** Path of the picture beside the document. */
  img: string;
}

/**
 * The index starts at 0 and the number shown at 1. The prefix and `img` are joined with nothing
 * between them, so a slash has to come from one of the two.
 */
const Slide = ({ body, img }: HowToPlaySlide, index: number) => html`
  <div class="how-to-play__step">
    <img class="how-to-play__picture" src="${mobileconfig.cms.endPoints.howToPlayPrefix.url}${img}" alt="" aria-hidden="true">
    <span class="how-to-play__number">${index + 1}</span>
    <p>${markupOf(body)}</p>
  </div>`;

export interface HowToPlay {
  slides: readonly HowToPlaySlide[];
  gameName: string;
}

export const HowToPlayCarouselPopupTmpl = ({ slides, gameName }: HowToPlay) => html`
  <div id="howToPlayPopup" class="how-to-play">
    <h2 class="popup__title">${common.howToPlayTitle} ${gameName}</h2>
    ${CarouselTmpl({ slides: slides.map(Slide), label: common.howToPlayTitle })}
  </div>`;
