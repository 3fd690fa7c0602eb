/*
 * Puts a heading above the accordion and hands it the sections unchanged, in their order, so the
 * first one given is the one shown open.
 */
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import type { Section } from 'site/packages/player/utils/SectionsDocument';
import { StandardAccordionBaseTmpl } from './StandardAccordionBaseTmpl';

export const TermsAndConditionsContentPopupTmpl = ({ items }: { items: Section[] }) => html`
  <div id="termsAndConditionsPopup">
    <h1 class="popup__title">${t(common.termsAndConditions)}</h1>
    ${StandardAccordionBaseTmpl({ items })}
  </div>`;
