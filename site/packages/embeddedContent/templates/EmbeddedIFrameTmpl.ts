/*
 * Draws a heading and below it a frame with the page at `url`; without a title, the general one
 * serves as a heading for screen readers and as the name of the frame.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/embedded-page.css';

export const EmbeddedIFrameTmpl = ({ url, title, overflow }: { url: string; title?: string; overflow: string }) => html`
  <div class="embedded-page">
    ${
      title
        ? html`<div class="sub-header"><h1 class="sub-header__title">${title}</h1></div>`
        : html`<h1 class="sr-only">${common.genericPageTitle}</h1>`
    }
    <div class="embedded-page__frame" style="overflow: ${overflow}">
      <iframe id="embeddedContentIFrame" src="${url}" title="${title ?? common.genericPageTitle}" sandbox="allow-same-origin allow-scripts allow-popups allow-forms allow-top-navigation">${common.yourBrowserDoesNotSupportIframes}</iframe>
    </div>
  </div>`;
