import $ from 'jquery';
import { hideKeyboard } from 'site/js/utils/common/keyboard';
import { reveal } from 'site/js/utils/common/motion';

export interface FormOptions extends ValidationSettings {
  /** The fields whose edit switches the button on. */
  armedBy?: string;
  /** The button looks off while a field would fail; a tap on it still says which. */
  showsWhetherValid?: boolean;
  /** Runs when all fields pass; never twice at once. */
  send(): Promise<unknown>;
  /** Tells why it failed. All that was typed is still there. */
  onFailure(error: unknown): void;
  /** Sent with fields that fail; the texts stand beside them. */
  onInvalid?(): void;
}

const checkDelay = 100;

/** A text that comes or goes under a finger moves away the button that it taps: that tap comes first. */
const afterTap = (check: () => void) => {
  const next = () => setTimeout(check);
  if (document.querySelector(':active')) document.addEventListener('mouseup', next, { once: true });
  else next();
};

/** The other fields of its group that are filled: the last day of a month depends on the month. */
const partnersOf = ({ groups }: Validator, field: HTMLInputElement) =>
  [...(field.form?.querySelectorAll('input') ?? [])].filter(
    (other) => other !== field && other.value !== '' && groups[field.name] && groups[field.name] === groups[other.name],
  );

/** A form of a page, a popup or a tab, made anew with its markup, when the fields have been filled. */
export class FormWidget {
  readonly #options: FormOptions;
  readonly #form: JQuery;
  readonly #button: JQuery;
  readonly #validator: Validator;
  #timer = 0;
  #isSending = false;

  constructor(form: JQuery, options: FormOptions) {
    const { armedBy, showsWhetherValid, send, onFailure, onInvalid, ...rules } = options;
    this.#options = options;
    this.#form = form;
    this.#button = form.find('[type="submit"]');
    this.#validator = form.validate({
      onfocusout(field) {
        afterTap(() => {
          if (!field.isConnected) return;
          for (const one of [field, ...partnersOf(this, field)]) $.validator.defaults.onfocusout.call(this, one);
        });
      },
      ...rules,
      // The library's own way of sending makes markup, which the page's policy refuses: the browser would send the form.
      onsubmit: false,
    });
    form.on('submit', (event) => this.#submit(event));
    form.on('input', () => this.#correct());
    if (armedBy) this.disarm();
    if (showsWhetherValid) this.#showWhetherValid();
  }

  /** Switches the button off until the next edit: at the start, and when what was entered is done with. */
  disarm() {
    this.#button.prop('disabled', true);
    this.#form.off('.armed').one('input.armed', this.#options.armedBy, () => this.#button.prop('disabled', false));
  }

  get isSending() {
    return this.#isSending;
  }

  /** Whether all fields would pass. Nothing is shown, and no field counts as visited. */
  get isValid() {
    const submitted = { ...this.#validator.submitted };
    const isValid = this.#validator.checkForm();
    this.#validator.submitted = submitted;
    return isValid;
  }

  /** An error goes as soon as it is corrected, be it by an entry in another field. */
  #correct() {
    for (const field of this.#form.find('[aria-invalid="true"]')) this.#validator.element(field);
    if (!this.#options.showsWhetherValid) return;
    clearTimeout(this.#timer);
    this.#timer = window.setTimeout(() => {
      // The page may have been drawn anew meanwhile, with another form.
      if (this.#form[0]?.isConnected) this.#showWhetherValid();
    }, checkDelay);
  }

  #showWhetherValid() {
    this.#button.toggleClass('btn--disabled', !this.isValid);
  }

  #submit(event: { preventDefault(): void }) {
    event.preventDefault();
    if (this.#isSending) return;
    // The entry is finished: the keyboard goes, and rules may trim the field.
    hideKeyboard();
    this.#button[0]?.focus({ preventScroll: true });
    if (this.#validator.form()) {
      void this.#send();
      return;
    }
    this.#options.onInvalid?.();
    this.#leadToError();
  }

  #leadToError() {
    const wrong = this.#validator.errorList[0]?.element;
    if (!wrong) return;
    // What a hidden field holds is chosen with the button beside it.
    const control = wrong.type === 'hidden' ? $(wrong).siblings('button')[0] : wrong;
    control?.focus({ preventScroll: true });
    reveal($(wrong).closest('.input-group, form > *'));
  }

  async #send() {
    this.#setSending(true);
    try {
      await this.#options.send();
    } catch (error) {
      this.#options.onFailure(error);
    } finally {
      this.#setSending(false);
    }
  }

  #setSending(isSending: boolean) {
    this.#isSending = isSending;
    this.#button.toggleClass('is-loading', isSending).attr('aria-busy', String(isSending));
  }
}
