/*
 * Builds the markup of a popup in which the player picks an amount, either with a ready-made
 * button or by typing one. The buttons carry their amount in cents in `data-qb-value`, while the
 * label is the same number passed through `ticketAmount`. Nothing here reacts to a click or to
 * typing; that is left to the code that shows the popup.
 */
import { html } from 'site/js/utils/common/html';
import { ticketAmount } from 'site/js/utils/common/money';
import { common } from 'site/nls/i18n';
import 'site/skin/select-amount.css';

const { buttonLabel, inputLabel, submitLabel } = common.feelingLucky;

/**
 * The submit button starts out disabled, so other code has to enable it once the field holds
 * something usable. `novalidate` keeps the browser's own checks and messages away.
 */
export const selectAmountPopupTmpl = ({ values }: { values: readonly number[] }) => html`
  <div id="feelingLuckyPopup" class="popup__dialog select-amount">
    <h2 class="popup__title">${buttonLabel}</h2>
    <div class="select-amount__values">
      ${values.map(
        (cents) => html`
          <button type="button" class="btn btn--light select-amount__value" data-qb-selector="value" data-qb-value="${cents}">${ticketAmount(cents)}</button>`,
      )}
    </div>
    <p class="or">OR</p>
    <form class="form" novalidate>
      <label class="input-group">
        <span class="input-group__label">${inputLabel}</span>
        <span class="select-amount__field">
          <span class="select-amount__currency" aria-hidden="true">${common.currencySymbol}</span>
          <input class="input-group__field" name="amount" type="text" inputmode="decimal" enterkeyhint="go" autocomplete="off" maxlength="6">
        </span>
      </label>
      <button type="submit" class="btn btn--primary btn--block" data-qb-selector="submitBtn" disabled>${submitLabel}</button>
    </form>
  </div>`;
