import { html, type Markup, t } from 'site/js/utils/common/html';

/** A content document below its title, or what stands in its place. */
export const DocumentPageTmpl = ({ title, content }: { title: string; content: Markup }) => html`
  <div class="sub-header"><h1 class="sub-header__title">${t(title)}</h1></div>
  ${content}`;

/** In the place of a document that is on its way. */
export const DocumentWaitingTmpl = () => html`
  <article class="document" aria-busy="true">
    <span class="skeleton skeleton--title"></span>
    <span class="skeleton skeleton--text"></span>
    <span class="skeleton skeleton--text"></span>
  </article>`;
