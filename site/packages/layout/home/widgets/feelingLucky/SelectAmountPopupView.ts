/*
 * Asks for an amount in a popup and hands it to onAnswer in cents. An offered value is taken from
 * its button, a typed one is read from the field whenever it is needed; both end in #answer.
 */
import { currencyDollarToCentDeformatted, typedNumber } from 'site/js/utils/common/money';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { selectAmountPopupTmpl } from './selectAmountPopupTmpl';

interface SelectAmountOptions extends PopupOptions {
  /** Cents. */
  values: readonly number[];
  onAnswer?: (amount: number) => void;
}

/**
 * Makes the name selectAmount known to the types, with these options and, below, a number as its
 * answer.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    selectAmount: SelectAmountOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    /** Cents. */
    selectAmount: number;
  }
}

/** More than nothing and less than a thousand dollars, in whole cents; else nothing. */
const centsIn = (entry: string) =>
  /^\d{0,3}(\.\d{0,2})?$/.test(typedNumber(entry)) ? currencyDollarToCentDeformatted(entry) || 0 : 0;

/** How much the player wants to spend: one of the amounts offered, or any other. */
export class SelectAmountPopupView extends BasePopupView<SelectAmountOptions> {
  override popupType = 'centered';

  override events() {
    return {
      'click [data-qb-selector="value"]': this.chooseValue,
      'input [name="amount"]': this.checkAmount,
      'submit form': this.chooseAmount,
    };
  }

  override getTemplate() {
    return selectAmountPopupTmpl({ values: this.options.values });
  }

  chooseValue({ currentTarget }: ViewEvent) {
    this.#answer(Number(currentTarget.dataset.qbValue));
  }

  checkAmount() {
    this.$('[data-qb-selector="submitBtn"]').prop('disabled', !this.#amount);
  }

  chooseAmount(event: ViewEvent) {
    // Otherwise the browser would submit the form and leave the page.
    event.preventDefault();
    if (this.#amount) this.#answer(this.#amount);
  }

  /**
   * Zero stands for an entry that does not count: "999.5" gives 99950, while "1000" has a digit
   * too many and "0.005" a decimal too many.
   */
  get #amount() {
    return centsIn(String(this.$('[name="amount"]').val()).trim());
  }

  #answer(amount: number) {
    // Closes before it answers, so onAnswer does not run under an open popup.
    this.close(false);
    this.options.onAnswer?.(amount);
  }
}
