/*
 * Builds the wizard page where the draws and add-ons are set, with the total and the buttons in a
 * bar below. The game's flags decide which options appear, and another wizard can replace the
 * add-ons, the total or the buttons through the second argument. Values chosen in a popup are
 * drawn by Picker, those chosen on the page by Choices. The total is an empty output element, to
 * be filled after rendering.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { WagerAttributes } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { dollars, pricesOfPlay } from 'site/game/common/utils/costLabels';
import { html, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/option.css';
import 'site/skin/wizard.css';

/**
 * What the page shows. The wager is partial, so a missing stake is shown as 0 and a missing draw
 * name as nothing.
 */
export interface WagerWizardStepThreeData {
  gameConfig: GameConfig;
  wager: Partial<WagerAttributes>;
  /** "2 Draws" */
  currentDraws: string;
  isSubscription: boolean;
  /**
   * Marks the draws picker as selected. On the playslip's page the add button also carries
   * btn--disabled until this is true.
   */
  isDrawSelected: boolean;
  /**
   * This and isDrawNameSelected are read by DayDraws only, so they matter just for isAON games.
   */
  isStakeSelected: boolean;
  isDrawNameSelected: boolean;
  /**
   * Puts a single save button in place of the pair for cart and buying. It has no effect where
   * wagering is not allowed.
   */
  endsWithSave: boolean;
}

/** What another wizard puts in place of the end of the game's own. */
interface OtherEnd {
  /**
   * Passing false leaves the add-ons out. Leaving the key away keeps the game's own, since a
   * default replaces only undefined.
   */
  addOns: Markup | false;
  total: Markup;
  buttons: Markup;
}

/** For how many draws the wager runs, what is played with it, and what it costs. */
export const WagerWizardStepThreeTmpl = (
  data: WagerWizardStepThreeData,
  { addOns = html`${AddOns(data)}`, total = TotalTmpl(data), buttons = Buttons(data) }: Partial<OtherEnd> = {},
) => html`
  <div class="wizard">
    <h1 class="sr-only">${common.drawOptions}</h1>
    <div data-qb-selector="fixed-transition-part"></div>
    <div class="wizard__options">
      ${data.gameConfig.isPickGame && AmountPerPlay(data.wager)}
      ${Picker('numberOfDrawsPicker', common.drawsToPlay, data.currentDraws.toUpperCase(), data.isDrawSelected)}
      ${data.gameConfig.isAON && DayDraws(data)}
      ${addOns}
    </div>
    <div class="bottom-bar">
      ${total}
      ${buttons}
    </div>
  </div>`;

const TotalTmpl = ({ gameConfig }: WagerWizardStepThreeData) => html`
  <p class="bottom-bar__total">${gameConfig.isPickGame ? common.total : common.subtotal} <b><output data-qb-selector="total"></output></b></p>`;

/**
 * Without wagering the page can only add to a playslip, so neither saving nor buying is offered
 * there.
 */
const Buttons = (data: WagerWizardStepThreeData) =>
  mobileconfig.allowWagering ? BuyingButtons(data) : PlayslipButtons(data);

/**
 * btn--disabled is a class and not the disabled attribute, so the button still fires click events.
 */
const PlayslipButtons = ({ isDrawSelected }: WagerWizardStepThreeData) => html`
  <div class="wizard__buttons">
    <button type="button" class="btn btn--light" data-qb-selector="cancelWizard">${common.cancel}</button>
    <button type="button" class="btn btn--gold ${!isDrawSelected && 'btn--disabled'}" id="addToCart" data-qb-selector="addToCart" data-qb-apptype="convenience">
      <span>${t(common.addToPlayslip)}</span>
    </button>
  </div>`;

/**
 * The save button shares the id addToCart with the cart button but has the selector saveChanges,
 * so the two are told apart by selector, not by id. Only one of them is drawn at a time.
 */
const BuyingButtons = ({ endsWithSave }: WagerWizardStepThreeData) =>
  endsWithSave
    ? html`<button type="button" class="btn btn--gold btn--block" id="addToCart" data-qb-selector="saveChanges">${common.save}</button>`
    : html`
      <div class="wizard__buttons wizard__buttons--even">
        <button type="button" class="btn btn--light" id="addToCart" data-qb-selector="addToCart">${common.addToCart}</button>
        <button type="button" class="btn btn--gold" data-qb-selector="buyNow">${common.buyNow}</button>
      </div>`;

/** Opens a popup in which the value is chosen. */
const Picker = (selector: string, label: string, value: string, isSelected: boolean) => html`
  <div class="option">
    <span class="option__label" id="${selector}Label">${label}</span>
    <button type="button" class="option__picker ${isSelected && 'is-selected'}" data-qb-selector="${selector}" aria-haspopup="dialog" aria-labelledby="${selector}Label ${selector}Value">
      <span id="${selector}Value">${value}</span>${icon('chevron-down')}
    </button>
  </div>`;

/** What is played for in a game with several draws a day, and in which of them. */
const DayDraws = ({ wager, isSubscription, isStakeSelected, isDrawNameSelected }: WagerWizardStepThreeData) => [
  Picker('stakePicker', `${common.amountPlayDraw}:`, dollars(wager.stake ?? 0), isStakeSelected),
  !isSubscription && Picker('drawNamesPicker', 'Draw Names:', wager.drawNames?.[0] ?? '', isDrawNameSelected),
];

/**
 * Each stake serves as the radio's value and as part of its id, as in stake50 and stake100. A
 * stake that pricesOfPlay does not list for the bet type stays visible but disabled.
 */
const AmountPerPlay = ({ betType, stake: chosen }: Partial<WagerAttributes>) =>
  Choices(
    t(`${common.selectAmountPlayDrawPick}:`),
    [50, 100].map((stake) => ({
      name: 'stake',
      id: `stake${stake}`,
      value: stake,
      text: dollars(stake),
      isChosen: stake === chosen,
      isDisabled: !pricesOfPlay(betType).includes(stake),
    })),
  );

/** The game's Vexa Match or multiplier. `hint` tells the multiplier's price. */
export const MultiplierTmpl = (
  { isLotto, isReveRadaz, hasMultiplier, i18n }: GameConfig,
  isPlayed?: boolean,
  hint = i18n.multiplierHintText,
) => {
  // Tested before isLotto, so a lotto game with this flag still gets the add-on, priced per 2
  // plays instead of per play. The hint argument is not used here.
  if (isReveRadaz) {
    return AddOn('multiplier', isPlayed, 'Vexa Match?', `(Extra $1.00 per ${isLotto ? '2 Plays' : 'Play'})`);
  }
  // Gives false, and so no add-on, for a lotto game or one without a multiplier.
  return !isLotto && hasMultiplier && AddOn('multiplier', isPlayed, i18n.multiplierLabel, hint);
};

/**
 * A Powerball game can show two add-ons, the multiplier first and doubleplay after it; other games
 * show at most the first.
 */
const AddOns = ({ gameConfig, wager: { multiplier, doubleplay } }: WagerWizardStepThreeData) => {
  const { isPowerball, i18n } = gameConfig;
  return [
    MultiplierTmpl(gameConfig, multiplier),
    isPowerball && AddOn('doubleplay', doubleplay, i18n.doubleplayLabel, i18n.doubleplayHintText),
  ];
};

/** A pair of "yes" and "no". One that another add-on may shut has a `group`, by which it is found. */
export const AddOn = (name: string, isPlayed = false, label = '', hint = '', group?: ChoiceGroup) =>
  Choices(
    html`${t(label)} <small>${t(hint)}</small>`,
    [
      { name, id: name, value: 'true', text: common.yes.toUpperCase(), isChosen: isPlayed },
      { name, id: `no${name}`, value: 'false', text: common.no.toUpperCase(), isChosen: !isPlayed },
    ],
    group,
  );

/**
 * The name is shared by the radios of one group and doubles as their data-qb-selector, so one
 * selector finds them all. The id has to differ for each: a multiplier's pair has multiplier and
 * nomultiplier.
 */
interface Choice {
  name: string;
  id: string;
  value: string | number;
  text: string;
  isChosen: boolean;
  isDisabled?: boolean;
}

/**
 * isShut disables the whole fieldset, and with it the radios inside, whatever their own isDisabled
 * says.
 */
interface ChoiceGroup {
  class: string;
  isShut: boolean;
}

/**
 * Draws one radio group. At most one choice should be marked as chosen, since a browser keeps a
 * single radio checked per name.
 */
const Choices = (legend: Markup, choices: readonly Choice[], group?: ChoiceGroup) => html`
  <fieldset class="option ${group?.class}"${group?.isShut && t(' disabled')}>
    <legend class="option__label">${legend}</legend>
    <div class="segmented option__choice">
      ${choices.map(
        ({ name, id, value, text, isChosen, isDisabled }) => html`
          <label class="segmented__item">
            <input type="radio" name="${name}" id="${id}" value="${value}" data-qb-selector="${name}"${isChosen && t(' checked')}${isDisabled && t(' disabled')}>
            ${text}
          </label>`,
      )}
    </div>
  </fieldset>`;
