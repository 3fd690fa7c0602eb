/*
 * Draws the page for a group's plays from the general wizard's template, without the summary and
 * with the ways to add a play folded.
 */
import { FoldedWaysToAddTmpl } from 'site/game/flows/wizard/drawBasedGames/templates/FoldedWaysToAddTmpl';
import { WagerWizardStepTwoTmpl } from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepTwoTmpl';
import { common } from 'site/nls/i18n';

export const GroupPlayWizardStepOneTmpl = () =>
  WagerWizardStepTwoTmpl({
    summary: false,
    waysToAdd: FoldedWaysToAddTmpl(),
    total: common.total,
    next: common.next,
  });
