/*
 * Builds the form that asks for a ticket's PIN. The markup limits neither the length nor the
 * characters, and the numeric `inputmode` only suggests a keypad, so whoever handles the submit
 * must check the value.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const InstantTicketPinPopupTmpl = () => html`
  <form class="popup__dialog" name="instantTicketPinForm" autocomplete="off" novalidate>
    <h3 class="popup__title">${common.pleaseEnterPin}</h3>
    <div class="input-group">
      <label class="input-group__label" for="pin">${common.threeDigitNumber}</label>
      <input class="input-group__field" id="pin" name="pin" type="text" inputmode="numeric" placeholder="${common.threeDigitNumber}" autocomplete="off" enterkeyhint="go">
    </div>
    <div class="popup__actions">
      <button type="submit" class="btn btn--primary btn--block">${common.submit}</button>
    </div>
  </form>`;
