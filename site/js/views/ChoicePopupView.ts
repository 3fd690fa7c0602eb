/*
 * Shows a list of choices and hands the value of the tapped one to `onAnswer`. A long list also
 * gets a search field, and typing there redraws the rows alone, so the field keeps its text and
 * focus.
 */
import { type Choice, ChoicePopupTmpl, ChoiceRowsTmpl } from 'site/js/templates/ChoicePopupTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { common } from 'site/nls/i18n';
import { BasePopupView, type PopupOptions } from './BasePopupView';
import type { ViewEvent } from './CommonBaseView';

interface ChoiceOptions extends PopupOptions {
  title: string;
  choices: readonly Choice[];
  /** The one that holds now. */
  value?: string;
  onAnswer?: (value: string) => void;
}

declare module './BasePopupView' {
  interface PopupClasses {
    choice: ChoiceOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    choice: string;
  }
}

/** More can hardly be seen at a glance. */
const searchedFrom = 15;

/** One of a list: a game, a state, a language. */
export class ChoicePopupView extends BasePopupView<ChoiceOptions> {
  /**
   * Stands before `popupType`, which reads it: fields are set in the order they are written. With
   * 15 choices there is a search, with 14 there is none.
   */
  readonly #isSearched = this.options.choices.length >= searchedFrom;
  override popupType = this.#isSearched ? 'plain-white' : 'standard';

  override events() {
    return { 'click .list__row': this.choose, 'input [type="search"]': this.search };
  }

  override getTemplate() {
    const { title, choices, value } = this.options;
    return ChoicePopupTmpl({ title, rows: ChoiceRowsTmpl(choices, value), isSearched: this.#isSearched });
  }

  override open() {
    super.open();
    // Comes after `super.open()`, since only a row that is laid out can be scrolled to. Without a
    // pressed row nothing moves.
    this.$('[aria-pressed="true"]')[0]?.scrollIntoView({ block: 'center' });
  }

  choose({ currentTarget }: ViewEvent) {
    this.options.onAnswer?.(currentTarget.dataset.value ?? '');
    this.close();
  }

  search({ currentTarget }: ViewEvent) {
    const wanted = (currentTarget as HTMLInputElement).value.trim().toLowerCase();
    // Filters the full list each time, so deleting letters brings rows back, and an empty field
    // matches every label.
    const found = this.options.choices.filter(({ label }) => label.toLowerCase().includes(wanted));
    setHtml(this.$('.list'), ChoiceRowsTmpl(found, this.options.value));
    this.$('[role="status"]').text(found.length ? '' : common.noResults);
  }
}
