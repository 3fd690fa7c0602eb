import { html, markupOf } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import type { Section } from 'site/packages/player/utils/SectionsDocument';

interface Terms {
  items: Section[];
  /** As it is shown; empty where it is missing. */
  effectiveDate: string;
  introduction?: string;
  privacy: Section[];
}

/** A text to read from top to bottom: the terms, then the privacy policy. */
export const AccordionBaseTmpl = ({ items, effectiveDate, introduction, privacy }: Terms) => html`
  <article class="document">
    <p><b>Terms and Conditions and Privacy Policy for website and Application Use${!!effectiveDate && ` (effective ${effectiveDate})`}</b></p>
    ${introduction ? markupOf(introduction) : null}
    ${items.map(({ title, body }) => html`<section class="document__section"><h2>${title}</h2>${markupOf(body)}</section>`)}
    <h2>${common.privacyPolicyTandC}</h2>
    ${privacy.map(({ title, body }) => html`<section class="document__section"><h3>${title}</h3>${markupOf(body)}</section>`)}
  </article>`;
