/*
 * Draws the empty container of the home page, headed only for screen readers.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/home.css';

export const LandingPageTmpl = () => html`
  <div id="widgetContainer" class="home">
    <h1 class="sr-only">${common.menuNavHome}</h1>
  </div>`;
