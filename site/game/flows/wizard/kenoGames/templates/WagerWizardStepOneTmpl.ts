/*
 * Offers the numbers of spots as pills with none chosen, and below them the two ways to pick the
 * numbers. The ways stand in a disabled fieldset, which shuts both buttons until the view enables
 * it on the first choice of spots. Each button's data-value goes into the route of the next step,
 * so the texts "handpicked" and "quickpick" have to match what that route expects.
 */
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';
import { icon } from 'site/skin/icons';
import { PillsTmpl } from './PillsTmpl';
import 'site/skin/play-choice.css';
import 'site/skin/wizard.css';

/**
 * The indexes 0 to 9 become the spots 1 to 10.
 */
export const spots = Array.from({ length: 10 }, (_, index) => index + 1);

/** How many numbers are played, and then how they come about. */
export const WagerWizardStepOneTmpl = () => html`
  <div class="wizard">
    <h1 class="sr-only">${common.keno.playOptions}</h1>
    <div data-qb-selector="fixed-transition-part"></div>
    <div class="wizard__options">
      <fieldset class="option">
        <legend class="option__label">${common.howManySpotsPick}?</legend>
        <div class="choices choices--five option__choice">${PillsTmpl({ name: 'numberOfSpots', values: spots })}</div>
      </fieldset>
    </div>
    <fieldset class="wizard__start" data-qb-selector="waysToPlay" disabled>
      <legend class="wizard__question"><h2 class="card__title">${common.chooseTheWayMsg}</h2></legend>
      <button type="button" class="play-choice" data-qb-selector="selection" data-value="handpicked">
        ${icon('grid-3x3')}<span>${common.selectMyNumbers}</span>${icon('chevron-right')}
      </button>
      <button type="button" class="play-choice play-choice--gold" data-qb-selector="selection" data-value="quickpick">
        ${icon('dices')}<span>${common.quickPick}</span>${icon('chevron-right')}
      </button>
      <p class="wizard__shake">${icon('vibrate')}<span>OR... ${common.shakeDevice}</span></p>
    </fieldset>
  </div>`;
