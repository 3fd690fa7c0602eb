import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import 'site/skin/play-choice.css';
import 'site/skin/wizard.css';

/** How the first play comes about. */
export const WagerWizardStepOneTmpl = () => html`
  <div class="wizard">
    <div data-qb-selector="fixed-transition-part"></div>
    <div class="wizard__start">
      <h1 class="wizard__question">${common.chooseTheWayMsg}</h1>
      <button type="button" class="play-choice" data-qb-selector="handpicked">
        ${icon('grid-3x3')}<span>${common.selectMyNumbers}</span>${icon('chevron-right')}
      </button>
      <button type="button" class="play-choice play-choice--gold" data-qb-selector="quickPick">
        ${icon('dices')}<span>${common.quickPick}</span>${icon('chevron-right')}
      </button>
      <p class="wizard__shake">${icon('vibrate')}<span>OR... ${common.shakeDevice}</span></p>
    </div>
  </div>`;
