/*
 * First step of the keno wizard, where the count of numbers and the numbers themselves share one
 * page. A change of count discards the play, and only a wager with a play leads on to the amount
 * and the draws.
 */
import { WagerWizardStepOneView } from 'site/game/flows/wizard/kenoGames/views/WagerWizardStepOneView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { favoriteStep } from '../../FavoriteStep';
import { FavoritesWizardStepOneTmpl } from '../templates/FavoritesWizardStepOneTmpl';

/** The play of a keno favourite: for how many numbers, and which. */
export class FavoritesWizardStepOneView extends favoriteStep(WagerWizardStepOneView) {
  override step = 1;

  override events() {
    return {
      ...super.events(),
      'click [data-qb-selector="editSelection"]': this.editRow,
      'click [data-qb-selector="nextStep"]': this.nextStep,
      'click [data-qb-selector="cancelWizard"]': this.cancelWizard,
    };
  }

  override async handlePageChange() {
    if (await this.open()) await this.changePage();
  }

  override render() {
    // While the favourite is still being opened the inherited render draws the page; the template
    // below needs the spot count of the opened wager.
    if (this.isOpening) return super.render();
    this.renderWayBack();
    this.renderTemplate(FavoritesWizardStepOneTmpl(this.getWagerModel().get('spot')));
    this.updateTicket();
    return this;
  }

  override updateTicket() {
    super.updateTicket();
    this.updateAmount();
  }

  /** Numbers picked for another count are picked anew. */
  override numberSpot(event: ViewEvent) {
    // The play is emptied and the ticket updated before the picker opens, so closing the picker
    // leaves zero plays and $0.00 on the page.
    super.numberSpot(event);
    this.getWagerModel().set('rows', []);
    this.updateTicket();
    this.addBlankTicket();
  }

  override editRow(event: ViewEvent) {
    if (this.getWagerModel().get('spot')) super.editRow(event);
    else this.#askForSpots();
  }

  nextStep() {
    // Matches the dispatcher, which refuses the last step to a wager without plays.
    if (this.rows.length) this.redirect(this.routeTo(1));
    else this.#askForSpots();
  }

  #askForSpots() {
    this.showAlert(common.selectOneSpotMsg, '');
  }
}
