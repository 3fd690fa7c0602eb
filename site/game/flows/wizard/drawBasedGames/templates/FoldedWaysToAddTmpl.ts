import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { AddPlaysTmpl } from './WagerWizardStepTwoTmpl';
import 'site/skin/add-plays.css';

/** Folded away, it leaves the plays more room. */
export const FoldedWaysToAddTmpl = () => html`
  <details class="add-plays-fold" data-qb-selector="choiceContainerButtons" open>
    <summary class="add-plays-fold__title" data-qb-selector="showOptionsToAddPlay"><span>${common.addPlayButton}</span>${icon('chevron-down')}</summary>
    <div class="add-plays add-plays--even">${AddPlaysTmpl(common.manualPick, common.quickPick)}</div>
  </details>`;
