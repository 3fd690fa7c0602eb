import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerAttributes } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { cartSellsAll } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { AddOn } from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepThreeTmpl';
import { html, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { AmountPillsTmpl, PillsTmpl } from './PillsTmpl';
import 'site/skin/play.css';
import 'site/skin/wizard.css';

interface DrawOptions {
  gameConfig: GameConfig;
  wager: Partial<WagerAttributes>;
  /** The wager comes from the cart or the playslips, and goes back there. */
  isEdit: boolean;
}

/** What another wizard puts in place of the end of the game's own. */
interface OtherEnd {
  /** The way to those amounts that have no pill. */
  moreAmounts: Markup;
  addOns: Markup;
  total: string;
  buttons: Markup;
}

/** The play, for how many draws and how much it is played, and what it costs. */
export const WagerWizardStepTwoTmpl = (
  { gameConfig, wager, isEdit }: DrawOptions,
  {
    moreAmounts,
    addOns = html`${AddOns(gameConfig, wager)}`,
    total = common.subtotal,
    buttons = Buttons(isEdit),
  }: Partial<OtherEnd> = {},
) => html`
  <div class="wizard">
    <h1 class="sr-only">${common.drawOptions}</h1>
    <div data-qb-selector="fixed-transition-part"></div>
    <div class="wizard__options">
      ${PlayTmpl()}
      <fieldset class="option">
        <legend class="option__label">${common.keno.numberOfDraws}:</legend>
        <div class="choices choices--four option__choice">
          ${PillsTmpl({ name: 'kenoConsecutive', values: gameConfig.durations ?? [], chosen: wager.duration })}
        </div>
      </fieldset>
      <fieldset class="option">
        <legend class="option__label">${common.keno.amountPerDraws}:</legend>
        <div class="choices choices--four option__choice">
          <div class="choices__part" data-qb-selector="amounts">${AmountsTmpl({ gameConfig, wager })}</div>
          ${moreAmounts}
        </div>
      </fieldset>
      ${addOns}
    </div>
    <div class="bottom-bar">
      <p class="bottom-bar__total">${total} <b><output data-qb-selector="total"></output></b></p>
      ${buttons}
    </div>
  </div>`;

/** The numbers; a tap changes them. */
export const PlayTmpl = () => html`
  <div class="play">
    <button type="button" class="play__main play__row" data-qb-selector="editSelection" data-row-index="0">
      <span data-qb-selector="numbers"></span>
      ${icon('pencil', common.clickToEditNumbers)}
    </button>
  </div>`;

export const AmountsTmpl = ({ gameConfig, wager }: Pick<DrawOptions, 'gameConfig' | 'wager'>) =>
  html`${AmountPillsTmpl({ game: gameConfig, name: 'amount', count: 7, chosen: wager.amountPerDraw ?? 0 })}`;

/** The game's texts name an add-on's price for a dollar per draw; the page shows it for the amount that is played. */
export const priceHint = (text = '') =>
  text.replace(/\$(\d+(\.\d+)?)/g, '<span data-qb-price-per-dollar="$1">$&</span>');

/** One at most is played, and shuts the others. */
const AddOns = (
  { i18n }: GameConfig,
  { multiplier = false, trevix = false, doubleTrevix = false }: DrawOptions['wager'],
) => [
  AddOn('multiplier', multiplier, i18n.multiplier, priceHint(i18n.extraone), {
    class: 'kenomulti',
    isShut: trevix || doubleTrevix,
  }),
  AddOn('trevix', trevix, i18n.QX, priceHint(i18n.extraone), {
    class: 'kenotrevix',
    isShut: multiplier || doubleTrevix,
  }),
  AddOn('doubleTrevix', doubleTrevix, i18n.doubleQX, priceHint(i18n.extratwo), {
    class: 'kenodoubleTrevix',
    isShut: multiplier || trevix,
  }),
];

const Buttons = (isEdit: boolean) => {
  const { allowWagering, convenience } = mobileconfig;
  const cancel = html`<button type="button" class="btn btn--light" data-qb-selector="cancelWizard">${common.cancel}</button>`;
  if (allowWagering && isEdit) {
    return html`
      <div class="wizard__buttons">
        ${cancel}
        <button type="button" class="btn btn--gold" id="addToCart" data-qb-selector="buyWager">${common.save}</button>
      </div>`;
  }
  const look = allowWagering ? 'btn--light' : 'btn--gold';
  return html`
    ${allowWagering && html`<button type="button" class="btn btn--gold btn--block" data-qb-selector="buyWager">${common.BuyNowCaps}</button>`}
    <div class="wizard__buttons">
      ${cancel}
      ${
        cartSellsAll() &&
        html`<button type="button" class="btn ${look}" id="addToCart" data-qb-selector="addToCart">
          <span>${t(convenience ? common.addToPlayslip : common.addToCart)}</span>
        </button>`
      }
    </div>`;
};
