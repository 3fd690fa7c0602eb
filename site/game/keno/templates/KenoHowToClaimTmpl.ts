/*
 * Renders the page's heading and an empty article for the text.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const KenoHowToClaimTmpl = () => html`
  <div class="sub-header"><h1 class="sub-header__title">${common.howToClaim}</h1></div>
  <article class="document"></article>`;
