/*
 * Wraps related fields in a card with an optional heading and an optional info button.
 */
import { html, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

/**
 * Rendered only beside a heading; a card without one ignores its tip.
 */
interface Tip {
  title: string;
  /**
   * Travels with the title in data attributes on the button, for whatever opens the tooltip.
   */
  body: string;
}

/** Fields that belong together. */
export const CardTmpl = ({ heading, tip, fields }: { heading?: string; tip?: Tip; fields: Markup }) => html`
  <section class="card form">
    ${
      heading !== undefined &&
      html`<div class="card__head"><h2 class="card__title">${t(heading)}</h2>${tip && TipTmpl(tip)}</div>`
    }
    ${fields}
  </section>`;

/** Explains what is asked for, and why. */
const TipTmpl = ({ title, body }: Tip) => html`
  <button type="button" class="btn btn--text btn--icon" data-qb-selector="info-tooltip" data-title="${title}" data-body="${body}" aria-label="${title}: ${common.showDetails}">${icon('info')}</button>`;
