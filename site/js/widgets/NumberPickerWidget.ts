import type { NumberEntry } from 'site/externalServices/qb/js/models/WagerModel';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';

export type PickerMode = 'primary' | 'secondary';

/** What the player just did to a number. */
export type PickAction = 'select' | 'deselect';

export interface NumberSet {
  /** How many numbers to pick. */
  count: number;
  low: number;
  high: number;
  /** The game whose colours the numbers have. */
  class?: string;
}

export interface NumberPickerOptions {
  primary: NumberSet;
  secondary: NumberSet;
  /** Digits, in the order of picking and more than once. */
  isPickGame?: boolean;
  /** Picked before. */
  numbers?: Partial<PickedNumbers>;
}

export type PickedNumbers = Record<PickerMode, readonly NumberEntry[]>;

const withoutBlanks = (list: readonly NumberEntry[] = []) =>
  list.filter(({ number }) => number !== '' && number != null);

const isNumber = (number: number) => (entry: NumberEntry) => Number(entry.number) === number;

/**
 * A grid of numbers to pick from. It answers when the finger comes down; when the touch turns out to be the start of
 * scrolling, what it did is taken back.
 */
export class NumberPickerWidget {
  #mode: PickerMode = 'primary';
  #numbers: PickedNumbers;
  /** The cell under the finger, and what was picked before it came down. */
  #touch: { cell: Element; before: readonly NumberEntry[] } | undefined;

  constructor(
    readonly element: HTMLElement,
    readonly options: NumberPickerOptions,
    readonly onChange: (action?: PickAction) => void = () => undefined,
  ) {
    const { primary, secondary } = options.numbers ?? {};
    this.#numbers = { primary: withoutBlanks(primary), secondary: withoutBlanks(secondary) };
    element.addEventListener('pointerdown', (event) => this.#down(event));
    element.addEventListener('pointercancel', () => this.#takeBack());
    element.addEventListener('click', (event) => this.#click(event));
    this.displayPrimary();
  }

  displayPrimary() {
    this.#display('primary');
  }

  displaySecondary() {
    this.#display('secondary');
  }

  getMode() {
    return this.#mode;
  }

  getNumbers(): PickedNumbers {
    return { ...this.#numbers };
  }

  isPrimaryFilled() {
    return this.#isFilled('primary');
  }

  isSecondaryFilled() {
    return this.#isFilled('secondary');
  }

  /** Adds the number or takes it away; gives nothing when there is no room for it. */
  clickNumber(number: number, quickPick = false): PickAction | undefined {
    const list = this.#numbers[this.#mode];
    if (!this.options.isPickGame && list.some(isNumber(number))) {
      this.#put(list.filter((entry) => !isNumber(number)(entry)));
      return 'deselect';
    }
    if (this.#isFilled(this.#mode)) return undefined;
    this.#put([...list, { number, quickPick }]);
    return 'select';
  }

  deleteLast() {
    this.#put(this.#numbers[this.#mode].slice(0, -1));
  }

  clear() {
    this.#numbers = { primary: [], secondary: [] };
    this.displayPrimary();
  }

  #isFilled(mode: PickerMode) {
    return this.#numbers[mode].length === this.options[mode].count;
  }

  #put(list: readonly NumberEntry[]) {
    this.#numbers = { ...this.#numbers, [this.#mode]: list };
    this.#mark();
  }

  #display(mode: PickerMode) {
    this.#mode = mode;
    const { low, high, class: setClass } = this.options[mode];
    const numbers = Array.from({ length: high - low + 1 }, (_, index) => low + index);
    setHtml(
      this.element,
      html`
        <div class="number-grid ${setClass && `game--${setClass}`} ${this.options.isPickGame && 'number-grid--digits'}">
          ${numbers.map(
            (number) => html`
              <button type="button" class="number-grid__number" id="${number}button" data-number="${number}"><span>${number}</span></button>`,
          )}
        </div>`,
    );
    this.#mark();
  }

  #mark() {
    const { isPickGame } = this.options;
    this.element.firstElementChild?.classList.toggle('is-full', this.#isFilled(this.#mode));
    for (const cell of this.element.querySelectorAll<HTMLElement>('[data-number]')) {
      const isSelected = !isPickGame && this.#numbers[this.#mode].some(isNumber(Number(cell.dataset.number)));
      cell.classList.toggle('is-selected', isSelected);
      if (!isPickGame) cell.setAttribute('aria-pressed', String(isSelected));
    }
  }

  #down(event: PointerEvent) {
    const cell = cellOf(event);
    if (!cell || event.button !== 0) return;
    this.#touch = { cell, before: this.#numbers[this.#mode] };
    this.#pick(cell);
  }

  #takeBack() {
    if (this.#touch && this.#touch.before !== this.#numbers[this.#mode]) {
      this.#put(this.#touch.before);
      this.onChange('deselect');
    }
    this.#touch = undefined;
  }

  /** Keys and screen readers click without touching. */
  #click(event: MouseEvent) {
    const cell = cellOf(event);
    const isAnswered = event.detail > 0 && this.#touch?.cell === cell;
    this.#touch = undefined;
    if (cell && !isAnswered) this.#pick(cell);
  }

  #pick(cell: HTMLElement) {
    const action = this.clickNumber(Number(cell.dataset.number));
    if (action) this.onChange(action);
  }
}

const cellOf = ({ target }: Event) => (target instanceof Element ? target.closest<HTMLElement>('[data-number]') : null);
