/*
 * Last step of the pick wizard. It borrows the draw-based template for the page but keeps the
 * behaviour of the ordinary pick wizard's fourth step, and ends with the save button.
 */
import {
  type WagerWizardStepThreeData,
  WagerWizardStepThreeTmpl,
} from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepThreeTmpl';
import { WagerWizardStepFourView } from 'site/game/flows/wizard/pickGames/views/WagerWizardStepFourView';
import { TotalWithPlayslipTmpl } from 'site/game/flows/wizard/templates/TotalWithPlayslipTmpl';
import { favoriteStep } from '../../FavoriteStep';
import { SavingTmpl } from '../../templates/SavingTmpl';

/** For how many draws a favourite runs, and for how much each play; then it is saved. */
export class FavoriteWizardStepThreeView extends favoriteStep(WagerWizardStepFourView) {
  override step = 3;

  override async handlePageChange() {
    if (await this.open()) await super.handlePageChange('handpicked', 'edit');
  }

  override getTemplate(data: WagerWizardStepThreeData) {
    // No add-ons here, unlike the last steps of the other two wizards, which can offer a
    // multiplier.
    return WagerWizardStepThreeTmpl(data, {
      addOns: false,
      total: TotalWithPlayslipTmpl(),
      buttons: SavingTmpl(),
    });
  }

  override backBtnRedirection() {
    // Index 1 is the page of the plays, as the play type comes before it at index 0.
    return this.routeTo(1);
  }
}
