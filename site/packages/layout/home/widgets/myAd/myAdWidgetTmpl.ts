/*
 * Draws the advertisement as a banner with a picture, a text and two buttons. The link isn't part
 * of the markup: `myAdWidget` opens it when `myAdWidgetClick` is tapped.
 */
import { html, markupOf, unescaped } from 'site/js/utils/common/html';
import { icon } from 'site/skin/icons';
import 'site/skin/advertisement.css';

/** The texts come with their markup characters written as entities. */
export interface Advertisement {
  imageUrl: string;
  text: string;
  buttonText: string;
  buttonLink: string;
}

/**
 * No field goes in as it came: the address is decoded for use as an attribute, and the texts pass
 * through `markupOf`.
 */
export const myAdWidgetTmpl = ({ imageUrl, text, buttonText }: Advertisement) => html`
  <div class="advertisement">
    <div class="banner">
      <img class="banner__image" src="${unescaped(imageUrl)}" alt="">
      <button type="button" class="banner__close" id="myAdWidgetCancelButton" aria-label="Close Panel">${icon('x')}</button>
      <p class="banner__text">${markupOf(text)}</p>
      <button type="button" class="btn banner__link" id="myAdWidgetClick">${markupOf(buttonText)}</button>
    </div>
  </div>`;
