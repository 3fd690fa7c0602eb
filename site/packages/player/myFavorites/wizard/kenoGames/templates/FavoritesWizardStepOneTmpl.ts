import { PillsTmpl } from 'site/game/flows/wizard/kenoGames/templates/PillsTmpl';
import { spots } from 'site/game/flows/wizard/kenoGames/templates/WagerWizardStepOneTmpl';
import { PlayTmpl } from 'site/game/flows/wizard/kenoGames/templates/WagerWizardStepTwoTmpl';
import { WayOnTmpl } from 'site/game/flows/wizard/templates/WayOnTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

/** How many numbers are played, and which. */
export const FavoritesWizardStepOneTmpl = (chosen?: number) => html`
  <div class="wizard">
    <h1 class="sr-only">${common.keno.playOptions}</h1>
    <div data-qb-selector="fixed-transition-part"></div>
    <div class="wizard__options">
      ${PlayTmpl()}
      <fieldset class="option">
        <legend class="option__label">${common.howManySpotsPick}?</legend>
        <div class="choices choices--five option__choice">${PillsTmpl({ name: 'numberOfSpots', values: spots, chosen })}</div>
      </fieldset>
    </div>
    <div class="bottom-bar">
      <p class="bottom-bar__total">${common.total} <b><output data-qb-selector="total"></output></b></p>
      ${WayOnTmpl({ selector: 'nextStep', text: common.continue })}
    </div>
  </div>`;
