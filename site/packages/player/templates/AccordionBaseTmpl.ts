import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { markupOf, type Section } from 'site/packages/player/utils/SectionsDocument';

interface Terms {
  title: string;
  items: Section[];
  /** As it is shown. */
  effectiveDate: string;
  introduction?: string;
  privacy: Section[];
}

const sections = (items: Section[]) =>
  items.map(
    ({ title, body }) => html`
      <section class="document__section">
        <h3>${title}</h3>
        ${markupOf(body)}
      </section>`,
  );

/** A text to read from top to bottom: the terms, then the privacy policy. */
export const AccordionBaseTmpl = ({ title, items, effectiveDate, introduction, privacy }: Terms) => html`
  <div class="sub-header"><h1 class="sub-header__title">${t(title)}</h1></div>
  <article class="document">
    <p><b>Terms and Conditions and Privacy Policy for website and Application Use (effective ${effectiveDate})</b></p>
    ${introduction ? markupOf(introduction) : null}
    ${sections(items)}
    <h2>${common.privacyPolicyTandC}</h2>
    ${sections(privacy)}
  </article>`;
