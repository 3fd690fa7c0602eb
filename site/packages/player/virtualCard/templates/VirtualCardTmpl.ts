/*
 * Builds the markup for the two pages of the virtual card. The first shows name, barcode, number
 * and instructions, or a skeleton as long as no card is given; the second shows a barcode above
 * its instructions.
 */
import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import 'site/skin/barcode.css';

interface CardData {
  name: string;
  id: string;
  /**
   * Left out when the barcode may not be shown or there is none; name and number appear all the
   * same.
   */
  barcode?: Markup;
}

/** Without a card while it is on its way. */
export const VirtualCardTmpl = (card?: CardData) => html`
  <div class="page">
    <h1 class="page__title">${common.virtualCard}</h1>
    ${
      card
        ? html`
          <section class="card">
            <p class="card__title">${card.name}</p>
            ${card.barcode}
            <p>${common.playerCardId}: <b>${card.id}</b></p>
          </section>
          <section class="card">
            <h2 class="card__title">${common.Instructions}:</h2>
            <p>${common.virtualCardBarcodeInstructions}</p>
            <p class="list__detail">${common.screenBrightnessMessage}</p>
          </section>`
        : html`<span class="skeleton skeleton--card" aria-busy="true"></span>`
    }
  </div>`;

export const VirtualCardBarcodeTmpl = (barcode?: Markup) => html`
  <div class="page">
    ${barcode}
    <p class="card">${common.virtualCardBarcodeInstructions}</p>
  </div>`;
