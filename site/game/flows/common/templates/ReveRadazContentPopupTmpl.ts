/*
 * Turns the sections of an explanatory document into popup markup: each title as a heading,
 * followed by its body, in the order given.
 */
import { html, markupOf } from 'site/js/utils/common/html';
import type { Section } from 'site/packages/player/utils/SectionsDocument';

/** The document that explains Vexa Match. */
export interface ReveRadazSections {
  items: readonly Section[];
}

export const ReveRadazContentPopupTmpl = ({ items }: ReveRadazSections) => html`
  <div class="document" id="reveRadazPopup">
    ${items.map(({ title, body }) => html`<h2>${title}</h2>${markupOf(body)}`)}
  </div>`;
