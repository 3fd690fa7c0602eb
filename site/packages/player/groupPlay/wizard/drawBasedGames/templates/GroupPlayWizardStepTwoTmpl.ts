/*
 * Draws the page for draws and multiplier from the general wizard's template, with the group's own
 * total and a single button onwards.
 */
import {
  MultiplierTmpl,
  type WagerWizardStepThreeData,
  WagerWizardStepThreeTmpl,
} from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepThreeTmpl';
import { WayOnTmpl } from 'site/game/flows/wizard/templates/WayOnTmpl';
import { html } from 'site/js/utils/common/html';
import { common } from 'site/nls/i18n';

export const GroupPlayWizardStepTwoTmpl = (data: WagerWizardStepThreeData) => {
  const { gameConfig, wager } = data;
  // For a lotto game this is false, so no multiplier is offered. The total's output element starts
  // empty.
  return WagerWizardStepThreeTmpl(data, {
    addOns: !gameConfig.isLotto && MultiplierTmpl(gameConfig, wager.multiplier),
    total: html`<p class="bottom-bar__total">${common.total} <b><output data-qb-selector="total"></output></b></p>`,
    buttons: WayOnTmpl({ selector: 'next', text: common.next }),
  });
};
