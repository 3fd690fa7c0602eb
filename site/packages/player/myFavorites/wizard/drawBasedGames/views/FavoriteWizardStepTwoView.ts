/*
 * Last step of the draw-based wizard: it puts the favourite's own total and save button into the
 * template of the ordinary wager wizard. The inherited page runs only after open() has given a
 * truthy result.
 */
import {
  MultiplierTmpl,
  type WagerWizardStepThreeData,
  WagerWizardStepThreeTmpl,
} from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepThreeTmpl';
import { WagerWizardStepThreeView } from 'site/game/flows/wizard/drawBasedGames/views/WagerWizardStepThreeView';
import { TotalWithPlayslipTmpl } from 'site/game/flows/wizard/templates/TotalWithPlayslipTmpl';
import { favoriteStep } from '../../FavoriteStep';
import { SavingTmpl } from '../../templates/SavingTmpl';

/** For how many draws a favourite runs, and its multiplier; then it is saved. */
export class FavoriteWizardStepTwoView extends favoriteStep(WagerWizardStepThreeView) {
  /**
   * Counted from 1, whereas routeTo and the dispatcher's lists count from 0, so this page has
   * index 1.
   */
  override step = 2;

  override async handlePageChange() {
    if (await this.open()) await super.handlePageChange('handpicked', 'edit');
  }

  /**
   * For a lotto game addOns is false, so no multiplier is offered.
   */
  override getTemplate(data: WagerWizardStepThreeData) {
    const { gameConfig, wager } = data;
    return WagerWizardStepThreeTmpl(data, {
      addOns: !gameConfig.isLotto && MultiplierTmpl(gameConfig, wager.multiplier),
      total: TotalWithPlayslipTmpl(),
      buttons: SavingTmpl(),
    });
  }

  override backBtnRedirection() {
    return this.routeTo(0);
  }
}
