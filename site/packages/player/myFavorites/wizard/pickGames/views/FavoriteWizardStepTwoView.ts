import { WagerWizardStepThreeView } from 'site/game/flows/wizard/pickGames/views/WagerWizardStepThreeView';
import { favoriteStep } from '../../FavoriteStep';
import { FavoritePlaysTmpl } from '../../templates/FavoritePlaysTmpl';

/** The plays of a favourite, as its play type wants them. */
export class FavoriteWizardStepTwoView extends favoriteStep(WagerWizardStepThreeView) {
  override step = 2;

  /** Without a play the first one is picked at once. */
  override async handlePageChange() {
    if (await this.open()) await super.handlePageChange('handpicked', 'edit');
  }

  override getTemplate() {
    return FavoritePlaysTmpl();
  }

  override get nextRoute() {
    return this.routeTo(2);
  }

  override backBtnRedirection() {
    return this.wagerId === 'null' ? this.routeTo(0) : super.backBtnRedirection();
  }
}
