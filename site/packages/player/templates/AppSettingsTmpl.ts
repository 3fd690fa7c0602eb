/*
 * Builds the page for choosing the text size, with a slider between two buttons and a way to reset
 * it. The slider takes its ends from sizes, and steps of one pixel give it seven positions, from
 * 12 to 18.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/text-size.css';

/** In pixels. */
export const sizes = { smallest: 12, usual: 14, largest: 18 };

const { title, description, decreaseBtn, increaseBtn, reset } = common.appSettings;

/**
 * A size outside that range is not refused: the browser moves the slider to the nearer end, so 20
 * would show as 18.
 */
export const AppSettingsTmpl = (size: number) => html`
  <div class="page">
    <h1 class="page__title">${title}</h1>
    <section class="card">
      <h2 class="card__title">${description}</h2>
      <div class="text-size">
        <button type="button" class="btn btn--light btn--icon" data-qb="decrease" aria-label="${decreaseBtn}"><small>A</small></button>
        <input type="range" min="${sizes.smallest}" max="${sizes.largest}" step="1" value="${size}" aria-label="${description}">
        <button type="button" class="btn btn--light btn--icon" data-qb="increase" aria-label="${increaseBtn}"><big>A</big></button>
      </div>
      <button type="button" class="btn btn--text" data-qb="reset">${reset}</button>
    </section>
  </div>`;
