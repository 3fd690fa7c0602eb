/*
 * Draws the form in which a player picks a price and a number of plays for the cart. Both choices
 * are radio groups named `price` and `count`, made by the same small template. The total starts as
 * the price of one play, which fits the count of 1 that is ticked at first; nothing here updates
 * it.
 */
import { dollars } from 'site/game/common/utils/costLabels';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

interface Picker {
  /** Cents. */
  prices: readonly number[];
  /**
   * Ticked at the start only if it equals one of `prices`.
   */
  price: number;
  /** How many fit into the cart, of how many in all. */
  room: number;
  /**
   * With `max` 5 and `room` 3, 1 is ticked, 2 and 3 are free, 4 and 5 are disabled, and the hint
   * shows. With `room` 0 even 1 is disabled and nothing is ticked.
   */
  max: number;
}

/**
 * `state` is a bare attribute, `checked` or `disabled`, or `false` for neither.
 */
const ChoiceTmpl = (name: string, value: number, text: string | number, state: string | false) => html`
  <label class="choice"><input type="radio" name="${name}" value="${value}" ${state}>${text}</label>`;

/** At which price, and how many of them. */
export const DetailsPickerTmpl = ({ prices, price, room, max }: Picker) => html`
  <form class="instant-game__picker">
    <fieldset class="input-group">
      <legend class="input-group__label">${common.ticketPrice}</legend>
      <div class="choices">${prices.map((one) => ChoiceTmpl('price', one, dollars(one), one === price && 'checked'))}</div>
    </fieldset>
    <fieldset class="input-group">
      <legend class="input-group__label">${common.howManyGamesHeader}</legend>
      ${room < max && html`<p class="input-group__hint">${common.yourShoppingCartIsAlmostFull}</p>`}
      <div class="choices choices--five">
        ${Array.from({ length: max }, (_, index) => {
          const count = index + 1;
          return ChoiceTmpl('count', count, count, count > room ? 'disabled' : count === 1 && 'checked');
        })}
      </div>
    </fieldset>
    <p class="instant-game__total">Total <output>${dollars(price)}</output></p>
    <div class="popup__actions">
      <button type="submit" class="btn btn--primary btn--block">${common.addToCart}</button>
      <button type="button" class="btn btn--text btn--block" data-qb-selector="closePicker">${common.cancel}</button>
    </div>
  </form>`;
