import { html } from 'site/js/utils/common/html';
import { markupOf } from 'site/packages/player/utils/SectionsDocument';

/** Of the document that explains Vexa Match; the body is markup, written with entities. */
export interface ReveRadazSection {
  title: string;
  body: string;
}

export const ReveRadazContentPopupTmpl = ({ items }: { items: readonly ReveRadazSection[] }) => html`
  <div class="document" id="reveRadazPopup">
    ${items.map(({ title, body }) => html`<h3>${title}</h3>${markupOf(body)}`)}
  </div>`;
