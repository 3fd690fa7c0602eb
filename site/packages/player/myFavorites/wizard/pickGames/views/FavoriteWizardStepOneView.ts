import { WagerWizardStepTwoView } from 'site/game/flows/wizard/pickGames/views/WagerWizardStepTwoView';
import { FavoritesManager } from '../../../utils/FavoritesManager';
import { favoriteStep } from '../../FavoriteStep';

/** The play type and the draw time of a new favourite; a saved one keeps them. */
export class FavoriteWizardStepOneView extends favoriteStep(WagerWizardStepTwoView) {
  override step = 1;

  override events() {
    return {
      ...super.events(),
      // Both change what the plays cost.
      'change fieldset': this.updateAmount,
    };
  }

  override async handlePageChange() {
    if (await this.open()) await super.handlePageChange('handpicked');
  }

  override backBtnRedirection() {
    return FavoritesManager.adding?.group
      ? super.backBtnRedirection()
      : `#myfavorites/showGames/${this.favGroupId}/existing`;
  }

  override goNext() {
    this.redirect(this.routeTo(1));
  }
}
