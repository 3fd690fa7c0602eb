/*
 * Markup of a closing page with a title, a heading, a text and a link to the home page.
 * SummaryView supplies the texts, so every outcome shares this one layout.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export interface Summary {
  title: string;
  heading: string;
  text: string;
}

export const SummaryTmpl = ({ title, heading, text }: Summary) => html`
  <div class="page">
    <h1 class="page__title">${title}</h1>
    <section class="empty-state">
      <span class="empty-state__icon">${icon('circle-check')}</span>
      <h2 class="empty-state__title">${heading}</h2>
      <p class="empty-state__text">${text}</p>
      <a class="btn btn--light btn--block" href="#">${common.menuNavHome}</a>
    </section>
  </div>`;
