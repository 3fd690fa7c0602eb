import $ from 'jquery';
import { BasePopupView, type PopupOptions } from 'site/js/views/BasePopupView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { RetailLocatorPopupTmpl } from '../templates/RetailLocatorPopupTmpl';

/** A ZIP code or a city; around the player without it. */
interface Answer {
  near?: string;
}

interface RetailLocatorOptions extends PopupOptions {
  onAnswer?: (answer: Answer) => void;
}

declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    retailLocator: RetailLocatorOptions;
  }
}
declare module 'site/js/utils/messages/ask' {
  interface PopupAnswers {
    retailLocator: Answer;
  }
}

const digits = 5;
const isNumber = (text: string) => !Number.isNaN(Number(text));

/** Asks where to look for retailers. */
export class RetailLocatorPopupView extends BasePopupView<RetailLocatorOptions> {
  override popupType = 'centered';

  override events() {
    return { 'input #retailerPlace': this.check, 'click #retailerPopupCurrentLocation': this.lookAround };
  }

  override getTemplate() {
    return RetailLocatorPopupTmpl();
  }

  override createEl() {
    super.createEl();
    this.formSubmit('form', this.find);
  }

  override open() {
    super.open();
    // Where the keyboard goes away, the page may stay as far up as it had pushed it.
    $(document).on(`focusout.${this.cid}`, () => window.scrollTo(0, 0));
  }

  /** A number that is still too short may become a ZIP code. */
  check({ currentTarget }: ViewEvent) {
    const text = (currentTarget as HTMLInputElement).value.trim();
    this.#showError(isNumber(text) && text.length > digits);
  }

  find() {
    const near = String(this.$('#retailerPlace').val()).trim();
    if (isNumber(near) && near.length !== digits) this.#showError(true);
    else this.#answer({ near });
  }

  lookAround() {
    this.#answer({});
  }

  #answer(answer: Answer) {
    this.options.onAnswer?.(answer);
    this.close();
  }

  #showError(isWrong: boolean) {
    this.$('#retailerPlace').attr('aria-invalid', String(isWrong));
    this.$('#retailerPlaceError').text(isWrong ? common.retailLocators.invalidZipcodeError : '');
  }
}
