/*
 * Draws the parts of a form: a line of text, a button that stands for a choice made elsewhere, and
 * a group of radio buttons. Each is a plain function from data to markup and keeps no state. The
 * `name` is what ties a part together, because ids, label references and the submitted key are
 * derived from it, so it must be unique on the page.
 */
import { html, type Markup } from 'site/js/utils/common/html';

interface Field {
  /** Also its id. */
  name: string;
  label: string;
  value?: string | null;
  /**
   * Capitals are suggested for words while this and `inputmode` are both 'text'; an email field
   * gets 'off'.
   */
  type?: 'text' | 'email' | 'tel' | 'password';
  inputmode?: 'numeric' | 'decimal' | 'email' | 'tel' | 'text';
  autocomplete?: string;
  placeholder?: string;
  /**
   * Compared with undefined, so a 0 would still be written as a limit.
   */
  maxlength?: number;
  /**
   * Gets the id `name` plus '-hint', which the input names in `aria-describedby`; for 'phone' that
   * is 'phone-hint'.
   */
  hint?: Markup;
  isDisabled?: boolean;
  /** The keyboard's last key sends the form. */
  isLast?: boolean;
}

/** A line of text with its label. */
export const FieldTmpl = ({
  name,
  label,
  value,
  type = 'text',
  inputmode = 'text',
  autocomplete = 'off',
  placeholder,
  maxlength,
  hint,
  isDisabled,
  isLast,
}: Field) => html`
  <div class="input-group">
    <label class="input-group__label" for="${name}">${label}</label>
    <input class="input-group__field" id="${name}" name="${name}" type="${type}" inputmode="${inputmode}" value="${value}"
      placeholder="${placeholder}" autocomplete="${autocomplete}" autocorrect="off" autocapitalize="${type === 'text' && inputmode === 'text' ? 'words' : 'off'}"
      spellcheck="false" enterkeyhint="${isLast ? 'go' : 'next'}" ${maxlength !== undefined && html`maxlength="${maxlength}"`} ${hint !== undefined && html`aria-describedby="${name}-hint"`} ${isDisabled && 'disabled'}>
    ${hint !== undefined && html`<p class="input-group__hint" id="${name}-hint">${hint}</p>`}
  </div>`;

/**
 * The hidden input carries `name` and the button carries the same word as its id. Code that
 * changes the choice must update both the input's value and the button's text, or the form sends
 * something other than it shows.
 */
interface ChosenField {
  name: string;
  label: string;
  /** What is sent, and what the player reads. */
  value: string;
  text: string;
}

/** A button that opens a list, with what was chosen there. */
export const ChosenFieldTmpl = ({ name, label, value, text }: ChosenField) => html`
  <div class="input-group">
    <span class="input-group__label" id="${name}-label">${label}</span>
    <input type="hidden" name="${name}" value="${value}">
    <button type="button" class="input-group__field" id="${name}" aria-labelledby="${name}-label ${name}">${text}</button>
  </div>`;

interface RadioField {
  name: string;
  label: string;
  value?: string;
  /**
   * The one whose value equals the field's `value` is checked; without a match the group starts
   * with none chosen.
   */
  choices: readonly { value: string; label: string }[];
}

/** A few choices, all in sight. */
export const RadioFieldTmpl = ({ name, label, value, choices }: RadioField) => html`
  <fieldset class="input-group" data-qb-selector="group-error-container">
    <legend class="input-group__label">${label}</legend>
    ${choices.map(
      (choice) => html`
        <label class="radio"><input type="radio" name="${name}" value="${choice.value}" ${choice.value === value && 'checked'}> ${choice.label}</label>`,
    )}
  </fieldset>`;
