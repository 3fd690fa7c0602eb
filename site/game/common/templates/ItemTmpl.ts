import { html, type Markup } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { gameImage } from 'site/skin/images';

export interface Item {
  /** Tells it from the others on the page. */
  id: string;
  name: string;
  /** Names the game's logo and colours; unknown where the game is not on sale here. */
  classname?: string;
  /** Below the name. */
  detail?: string | Markup;
  /** "$12.00", or what stands in the place of a price. */
  cost: string | Markup;
  /** Below the name and the cost. */
  note?: Markup | false;
  /** Always shown, over the whole width. */
  body?: Markup;
  /** Round buttons, beside the one that unfolds the details. */
  actions?: Markup;
  /** Folded at first: the page binds `toggleDetails`. */
  details?: Markup;
  isNew?: boolean;
}

/** A wager, a ticket or a game in a list of what is saved, in the cart or bought. */
export const ItemTmpl = ({ id, name, classname = '', detail, cost, note, body, actions, details, isNew }: Item) => html`
  <li class="wager-item ${classname && `game--${classname}`} ${isNew && 'is-new'}" data-qb-selector="wagerItem">
    <img src="${gameImage(classname)}" alt="${name}">
    <div>
      <b class="wager-item__title">${name}</b>
      ${detail !== undefined && html`<p class="wager-item__detail">${[detail]}</p>`}
    </div>
    <b class="wager-item__cost" data-qb-selector="wager-item-cost">${[cost]}</b>
    ${note}
    ${body && html`<div class="wager-item__body">${body}</div>`}
    ${
      (details || actions) &&
      html`
        <div class="wager-item__actions">
          ${details && html`<button type="button" class="btn btn--text btn--small" data-qb-selector="wager-details-trigger" aria-expanded="false" aria-controls="details-${id}">${common.showDetails}</button>`}
          ${actions}
        </div>`
    }
    ${details && html`<div class="wager-item__details" id="details-${id}" data-qb-selector="wager-details" hidden>${details}</div>`}
  </li>`;
