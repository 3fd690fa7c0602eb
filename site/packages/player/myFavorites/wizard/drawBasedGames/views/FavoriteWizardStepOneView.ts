import { WagerWizardStepTwoView } from 'site/game/flows/wizard/drawBasedGames/views/WagerWizardStepTwoView';
import { favoriteStep } from '../../FavoriteStep';
import { FavoritePlaysTmpl } from '../../templates/FavoritePlaysTmpl';

/** The plays of a favourite. */
export class FavoriteWizardStepOneView extends favoriteStep(WagerWizardStepTwoView) {
  override step = 1;

  /** Without a play the first one is picked at once. */
  override async handlePageChange() {
    if (await this.open()) await super.handlePageChange('handpicked', this.rows.length ? 'edit' : 'create');
  }

  override getTemplate() {
    return FavoritePlaysTmpl();
  }

  override get nextRoute() {
    return this.routeTo(1);
  }

  /** The number picker was closed before the first play was whole. */
  override abortWizard() {
    this.getWagerModel().set('rows', []);
    this.renderNumbers();
  }
}
