/*
 * Draws one labelled, required input for a code, with a button that takes it away on all but
 * number 1.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';

export interface CodeField {
  label: string;
  placeholder: string;
}

/** The first field stays; the others can be taken away. */
export const CodeFieldTmpl = ({ label, placeholder }: CodeField, number: number) => {
  // Ties the label to its input, so it must be unique in the form. `CodeFieldsWidget` only counts
  // up: with `code-2` removed, the next is `code-3`, though its label counts places.
  const name = number === 1 ? 'code' : `code-${number}`;
  return html`
    <div class="input-group" data-qb="code-field">
      <label class="input-group__label" for="${name}">${label}</label>
      <div class="input-group__box">
        <input class="input-group__field" id="${name}" name="${name}" required data-msg-required="${common.required}" placeholder="${placeholder}"
          autocomplete="off" autocorrect="off" autocapitalize="characters" spellcheck="false" enterkeyhint="go">
        ${number > 1 && html`<button type="button" class="input-group__reveal" data-element="removeTicket" aria-label="Remove ${label}">${icon('x')}</button>`}
      </div>
    </div>`;
};
