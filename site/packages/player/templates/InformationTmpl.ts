/*
 * Renders an information page in one of three states, chosen by the text alone: a skeleton while
 * it is undefined, a failure notice when it is null, and the content once it is a string.
 */
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { html, markupOf } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

interface Information {
  title: string;
  /** None while it is on its way; null when it cannot be read. */
  text: string | null | undefined;
}

/**
 * An empty string counts as content that has arrived and gives an empty card, not the failure
 * notice.
 */
export const InformationTmpl = ({ title, text }: Information) => html`
  <div class="page">
    <div class="section-head"><h1 class="page__title">${title}</h1><span data-qb="share"></span></div>
    ${text === undefined && html`<div class="card" aria-busy="true"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></div>`}
    ${text === null && FailedTmpl(common.unableToLoadContent)}
    ${typeof text === 'string' && html`<div class="card document">${markupOf(text)}</div>`}
  </div>`;
