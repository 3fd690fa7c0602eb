/*
 * Last step of the keno wizard: it fills the ordinary keno template with a button for more
 * amounts, the multiplier and the save button. The dispatcher lets a player in only from within
 * this favourite's wizard and with at least one play, so there is something to price.
 */
import { AddOn } from 'site/game/flows/wizard/drawBasedGames/templates/WagerWizardStepThreeTmpl';
import { priceHint, WagerWizardStepTwoTmpl } from 'site/game/flows/wizard/kenoGames/templates/WagerWizardStepTwoTmpl';
import { WagerWizardStepTwoView } from 'site/game/flows/wizard/kenoGames/views/WagerWizardStepTwoView';
import { common } from 'site/nls/i18n';
import { favoriteStep } from '../../FavoriteStep';
import { SavingTmpl } from '../../templates/SavingTmpl';
import { MoreAmountsTmpl } from '../templates/MoreAmountsTmpl';

/** For how many draws a keno favourite runs, for how much, and its multiplier; then it is saved. */
export class FavoritesWizardStepTwoView extends favoriteStep(WagerWizardStepTwoView) {
  override step = 2;

  override async handlePageChange() {
    if (await this.open()) await super.handlePageChange('handpicked', 'edit');
  }

  /**
   * The wager's attributes are read at each call, so the multiplier shows its present value. The
   * price hint beside it comes from the game's own texts.
   */
  override getTemplate() {
    const { gameConfig } = this;
    const wager = this.getWagerModel().attributes;
    return WagerWizardStepTwoTmpl(
      { gameConfig, wager, isEdit: true },
      {
        moreAmounts: MoreAmountsTmpl(),
        addOns: AddOn(
          'multiplier',
          wager.multiplier,
          common.keno.doYouWantMultipiler,
          priceHint(gameConfig.i18n.extraone),
        ),
        total: common.total,
        buttons: SavingTmpl(),
      },
    );
  }

  /**
   * Index 0 is the page of the spots and the play; the wizard has just these two steps.
   */
  override backBtnRedirection() {
    return this.routeTo(0);
  }
}
