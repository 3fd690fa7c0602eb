import { html, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/add-plays.css';
import 'site/skin/wizard.css';

/** The list grows above; what adds plays and what leads on stays under the thumb. */
export const WagerWizardStepTwoTmpl = () => html`
  <div class="wizard">
    <div data-qb-selector="fixed-transition-part"></div>
    <div class="wizard__summary">
      <h1 data-qb-selector="numberOfPlays"></h1>
      <p data-qb-selector="costPerDraw"></p>
    </div>
    <ul class="wizard__plays" data-qb-selector="wager-tickets"></ul>
    <p class="sr-only" data-qb-selector="addedPlay" aria-live="polite"></p>
    <div class="bottom-bar">
      <div class="add-plays" data-qb-selector="choiceContainerButtons">
        ${AddPlaysTmpl()}
        <p class="add-plays__shake" data-qb-selector="addAnotherRowShake">${icon('vibrate')}<span>ADD PLAY:<br>SHAKE</span></p>
      </div>
      <p class="bottom-bar__total">${common.subtotal} <b><output data-qb-selector="total"></output></b></p>
      <div class="wizard__buttons">
        <button type="button" class="btn btn--light" data-qb-selector="cancelWizard">${common.cancel}</button>
        <button type="button" class="btn btn--gold btn--disabled" data-qb-selector="goToStepThree">${common.continue}</button>
      </div>
    </div>
  </div>`;

export const AddPlaysTmpl = () => [
  AddPlay('handpicked', icon('grid-3x3'), common.selectYourNumbersStepTwo),
  AddPlay('quickpick', icon('dices'), common.quickPickStepTwo),
];

const AddPlay = (type: 'handpicked' | 'quickpick', sign: Markup, text: string) => html`
  <button type="button" class="add-plays__button" data-qb-selector="addAnotherRow" data-qb-type="${type}">
    ${sign}<span>${t(text)}</span>
  </button>`;
