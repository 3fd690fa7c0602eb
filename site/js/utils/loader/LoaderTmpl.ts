/*
 * Renders the overlay with dots, or an icon on success, above a label that Loader.ts finds by its
 * `data-qb-selector` when it changes the text of an overlay already shown.
 */
import { DotsTmpl } from 'site/js/templates/DotsTmpl';
import { html, type Markup } from 'site/js/utils/common/html';

export const LoaderTmpl = ({ caption, isSuccess }: { caption: string | Markup; isSuccess: boolean }) => html`
  <div class="loader is-open" data-qb-selector="loader" role="status">
    <div class="loader__main" data-qb-selector="mainLoader">
      <div data-qb-selector="loaderIcon" aria-hidden="true">
        ${isSuccess ? html`<i class="qb-icon qb-icon-valid-bullet"></i>` : DotsTmpl()}
      </div>
      <p class="loader__label" data-qb-selector="loaderLabel">${[caption]}</p>
    </div>
  </div>`;
