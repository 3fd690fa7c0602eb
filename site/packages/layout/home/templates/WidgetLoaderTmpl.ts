/*
 * Draws a card-shaped placeholder that is hidden from screen readers.
 */
import { html } from 'site/js/utils/common/html';

export const WidgetLoaderTmpl = () => html`
  <div class="skeleton skeleton--card" aria-hidden="true"></div>`;
