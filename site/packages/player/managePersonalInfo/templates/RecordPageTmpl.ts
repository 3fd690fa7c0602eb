import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

interface RecordPage {
  heading: string;
  backUrl: string;
  /** None while the record is on its way. */
  fields?: Markup;
}

/** One thing to change, with its two ways out. */
export const RecordPageTmpl = ({ heading, backUrl, fields }: RecordPage) => html`
  <div class="page">
    <h1 class="page__title">${heading}</h1>
    ${
      fields
        ? html`
          <form class="form" novalidate>
            <div class="card form">${fields}</div>
            <button type="submit" class="btn btn--primary btn--block">${common.saveChanges}</button>
            <a class="btn btn--text" href="${backUrl}">${common.cancel}</a>
          </form>`
        : html`<div class="card" aria-busy="true"><span class="skeleton skeleton--title"></span><span class="skeleton skeleton--text"></span></div>`
    }
  </div>`;
