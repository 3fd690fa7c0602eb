/*
 * Draws a form that asks how many numbers to play, as one radio group named `spots`. None is
 * ticked beforehand, so the form itself supplies no default.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/**
 * Sets the length of the row: index 0 to 9 becomes the choices 1 to 10.
 */
const mostSpots = 10;

export const EinstantGameAdditionalInfoPopupTmpl = () => html`
  <form class="popup__dialog">
    <h3 class="popup__title" id="spotsTitle">${common.selectNumbersToPlay}</h3>
    <div class="choices choices--five" role="radiogroup" aria-labelledby="spotsTitle">
      ${Array.from(
        { length: mostSpots },
        (_, index) =>
          html`<label class="choice"><input type="radio" name="spots" value="${index + 1}">${index + 1}</label>`,
      )}
    </div>
    <div class="popup__actions">
      <button type="submit" class="btn btn--gold btn--block">${common.play}</button>
    </div>
  </form>`;
