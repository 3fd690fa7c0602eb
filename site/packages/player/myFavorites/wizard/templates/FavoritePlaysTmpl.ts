import { FoldedWaysToAddTmpl } from 'site/game/flows/wizard/drawBasedGames/templates/FoldedWaysToAddTmpl';
import { WagerWizardStepTwoTmpl } from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepTwoTmpl';
import { common } from 'site/nls/i18n';

/** The page of the plays. Its strip has the amount. */
export const FavoritePlaysTmpl = () =>
  WagerWizardStepTwoTmpl({
    summary: false,
    waysToAdd: FoldedWaysToAddTmpl(),
    total: '',
    next: common.drawOptions,
  });
