import type { GameConfig } from 'site/game/common/GameConfig';
import { html, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/option.css';
import 'site/skin/wizard.css';

interface WagerWizardStepThreeData {
  gameConfig: GameConfig;
  /** "2 Draws" */
  currentDraws: string;
  isDrawSelected: boolean;
  multiplier?: boolean;
  doubleplay?: boolean;
}

/** For how many draws the wager runs, what is played with it, and what it costs. */
export const WagerWizardStepThreeTmpl = (data: WagerWizardStepThreeData) => html`
  <div class="wizard">
    <h1 class="sr-only">${common.drawOptions}</h1>
    <div data-qb-selector="fixed-transition-part"></div>
    <div class="wizard__options">
      ${Draws(data)}
      ${AddOns(data)}
    </div>
    <div class="bottom-bar">
      <p class="bottom-bar__total">${common.subtotal} <b><output data-qb-selector="total"></output></b></p>
      <div class="wizard__buttons">
        <button type="button" class="btn btn--light" data-qb-selector="cancelWizard">${common.cancel}</button>
        <button type="button" class="btn btn--gold ${!data.isDrawSelected && 'btn--disabled'}" id="addToCart" data-qb-selector="addToCart" data-qb-apptype="convenience">
          <span>${t(common.addToPlayslip)}</span>
        </button>
      </div>
    </div>
  </div>`;

const Draws = ({ currentDraws, isDrawSelected }: WagerWizardStepThreeData) => html`
  <div class="option">
    <span class="option__label" id="drawsLabel">${common.drawsToPlay}</span>
    <button type="button" class="option__picker ${isDrawSelected && 'is-selected'}" data-qb-selector="numberOfDrawsPicker" aria-haspopup="dialog" aria-labelledby="drawsLabel draws">
      <span id="draws">${currentDraws.toUpperCase()}</span>${icon('chevron-down')}
    </button>
  </div>`;

const AddOns = ({ gameConfig, multiplier, doubleplay }: WagerWizardStepThreeData) => {
  const { isLotto, isReveRadaz, isPowerball, i18n } = gameConfig;
  const vexaMatch = `(Extra $1.00 per ${isLotto ? '2 Plays' : 'Play'})`;
  return [
    isReveRadaz && AddOn('multiplier', multiplier, 'Vexa Match?', vexaMatch),
    !isReveRadaz &&
      !isLotto &&
      !!i18n.megaplier &&
      AddOn('multiplier', multiplier, i18n.multiplierLabel, i18n.multiplierHintText),
    isPowerball && AddOn('doubleplay', doubleplay, i18n.doubleplayLabel, i18n.doubleplayHintText),
  ];
};

const AddOn = (name: 'multiplier' | 'doubleplay', isPlayed = false, label = '', hint = '') => html`
  <fieldset class="option">
    <legend class="option__label">${t(label)} <small>${t(hint)}</small></legend>
    <div class="segmented option__choice">
      ${Choice(name, name, true, isPlayed)}
      ${Choice(name, `no${name}`, false, !isPlayed)}
    </div>
  </fieldset>`;

const Choice = (name: string, id: string, value: boolean, isChosen: boolean) => html`
  <label class="segmented__item">
    <input type="radio" name="${name}" id="${id}" value="${String(value)}" data-qb-selector="${name}"${isChosen && t(' checked')}>
    ${(value ? common.yes : common.no).toUpperCase()}
  </label>`;
