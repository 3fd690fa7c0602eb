/*
 * Builds the markup of a banner, for which only the image is required. Button, text and link are
 * left out one by one when their content is missing. The text is inserted as markup, so tags in it
 * take effect.
 */
import { html, markupOf } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export interface BannerContent {
  bannerImage: string;
  /** May hold line breaks as markup. */
  contentText?: string;
  /**
   * Needs linkAction beside it; either one alone gives no link.
   */
  linkText?: string;
  /** A route or an address. */
  linkAction?: string;
  closeBtn?: boolean;
}

export const BannerContentTemplate = ({
  bannerImage,
  contentText,
  linkText,
  linkAction,
  closeBtn,
}: BannerContent) => html`
  <div class="banner">
    <img class="banner__image" src="${bannerImage}" alt="">
    ${closeBtn && html`<button type="button" class="banner__close" aria-label="${common.close}" data-qb-selector="bannerClose">${icon('x')}</button>`}
    ${!!contentText && html`<h2 class="banner__text">${markupOf(contentText)}</h2>`}
    ${!!(linkAction && linkText) && html`<a class="btn banner__link" href="${linkAction}" data-qb-selector="bannerLink">${linkText}</a>`}
  </div>`;
