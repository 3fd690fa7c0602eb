import $ from 'jquery';
import { appendHtml, setHtml } from 'site/js/utils/common/dom';
import { BaseSubView } from 'site/js/views/BaseSubView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { type CodeField, CodeFieldTmpl } from './CodeFieldsTmpl';

interface CodeFieldsOptions {
  /** Holds the fields, inside a form that checks them. */
  el: HTMLElement;
  /** `place` counts the fields from the top, from 1 on. */
  fieldOf(place: number): CodeField;
  /** The most fields on screen. */
  max?: number;
}

/** Fields for codes of tickets, as many as the player wants. */
export class CodeFieldsWidget extends BaseSubView {
  readonly #options: CodeFieldsOptions;
  /** Names are never used again while the form is there. */
  #number = 1;

  constructor(options: CodeFieldsOptions) {
    super({ el: options.el });
    this.#options = options;
    setHtml(this.el, CodeFieldTmpl(options.fieldOf(1), 1));
  }

  override events() {
    return { 'click [data-element="removeTicket"]': this.removeField };
  }

  /** As typed, from top to bottom. */
  get codes() {
    return Array.from(this.el.querySelectorAll('input'), ({ value }) => value);
  }

  /** False where there is no room for another field. */
  addField() {
    const { fieldOf, max = Number.POSITIVE_INFINITY } = this.#options;
    if (this.codes.length >= max) return false;
    this.#number += 1;
    appendHtml(this.el, CodeFieldTmpl(fieldOf(this.codes.length + 1), this.#number));
    this.$('input').last().trigger('focus');
    return true;
  }

  removeField({ currentTarget }: ViewEvent) {
    currentTarget.closest('[data-qb="code-field"]')?.remove();
    this.$('[data-qb="code-field"]').each((index, field) => {
      const { label } = this.#options.fieldOf(index + 1);
      $(field).find('label').text(label);
      $(field).find('button').attr('aria-label', `Remove ${label}`);
    });
    // A field would bring up the phone's keyboard.
    this.el.tabIndex = -1;
    this.el.focus();
  }
}
