/*
 * Shows one value under a heading, without a way to edit it; only undefined brings the skeleton,
 * so an empty string counts as loaded.
 */
import { html } from 'site/js/utils/common/html';

interface PersonalFact {
  heading: string;
  /** None while it is on its way. */
  value?: string;
}

export const PersonalFactTmpl = ({ heading, value }: PersonalFact) => html`
  <div class="page">
    <h1 class="page__title">${heading}</h1>
    <p class="card">${value === undefined ? html`<span class="skeleton skeleton--title"></span>` : html`${value}`}</p>
  </div>`;
