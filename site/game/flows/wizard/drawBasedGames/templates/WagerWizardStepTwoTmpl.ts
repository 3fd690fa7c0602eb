import { html, type Markup, t } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { WayOnTmpl } from '../../templates/WayOnTmpl';
import 'site/skin/add-plays.css';
import 'site/skin/wizard.css';

/** What another wizard puts in place of the texts of the game's own. */
interface AddPlaysPage {
  /** Between the strip at the top and the plays. */
  summary: Markup | false;
  waysToAdd: Markup;
  /** Names the amount; without it none is shown. */
  total: string;
  next: string;
}

/** The list grows above; what adds plays and what leads on stays under the thumb. */
export const WagerWizardStepTwoTmpl = ({
  summary = SummaryTmpl(),
  waysToAdd = WaysToAddTmpl(),
  total = common.subtotal,
  next = common.continue,
}: Partial<AddPlaysPage> = {}) => html`
  <div class="wizard">
    <div data-qb-selector="fixed-transition-part"></div>
    ${summary}
    <ul class="wizard__plays" data-qb-selector="wager-tickets"></ul>
    <p class="sr-only" data-qb-selector="addedPlay" aria-live="polite"></p>
    <div class="bottom-bar">
      ${waysToAdd}
      ${total !== '' && html`<p class="bottom-bar__total">${total} <b><output data-qb-selector="total"></output></b></p>`}
      ${WayOnTmpl({ selector: 'goToStepThree', text: next, isShut: true })}
    </div>
  </div>`;

const SummaryTmpl = () => html`
  <div class="wizard__summary">
    <h1 data-qb-selector="numberOfPlays"></h1>
    <p data-qb-selector="costPerDraw"></p>
  </div>`;

const WaysToAddTmpl = () => html`
  <div class="add-plays" data-qb-selector="choiceContainerButtons">
    ${AddPlaysTmpl()}
    <p class="add-plays__shake" data-qb-selector="addAnotherRowShake">${icon('vibrate')}<span>ADD PLAY:<br>SHAKE</span></p>
  </div>`;

export const AddPlaysTmpl = (
  handpicked: string = common.selectYourNumbersStepTwo,
  quickpick: string = common.quickPickStepTwo,
) => [AddPlay('handpicked', icon('grid-3x3'), handpicked), AddPlay('quickpick', icon('dices'), quickpick)];

const AddPlay = (type: 'handpicked' | 'quickpick', sign: Markup, text: string) => html`
  <button type="button" class="add-plays__button" data-qb-selector="addAnotherRow" data-qb-type="${type}">
    ${sign}<span>${t(text)}</span>
  </button>`;
