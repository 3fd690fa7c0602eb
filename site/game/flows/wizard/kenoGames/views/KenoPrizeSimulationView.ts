/*
 * Lets the player try spots and stakes against keno's pay tables, then turns the choice into a
 * wager. Arriving resets the state and draws the page, and draws it again once the odds are there.
 * From then on a choice changes a field and redraws the table alone. Submitting has numbers drawn,
 * begins a new wager with them and goes on to the plays step.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { rulesOf } from 'site/game/common/utils/rulesOf';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { haveRules } from 'site/game/flows/wizard/utils/haveRules';
import { type KenoOddsRow, readKenoOdds } from 'site/game/keno/utils/readKenoOdds';
import { setHtml } from 'site/js/utils/common/dom';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { KenoPrizeSimulationTableTmpl } from '../templates/KenoPrizeSimulationTableTmpl';
import { AmountsTmpl, KenoPrizeSimulationTmpl } from '../templates/KenoPrizeSimulationTmpl';
import { amountsOf, askForAmount } from '../utils/amounts';
import { beginWager } from '../utils/beginWager';

const chosen = ({ currentTarget }: ViewEvent) => (currentTarget as HTMLInputElement).value;

/** Tries out what keno plays could win, and begins a wager with what the player has chosen. */
export class KenoPrizeSimulationView extends BaseView {
  odds: readonly KenoOddsRow[] = [];
  numberOfSpots?: string;
  /** Cents per draw. */
  stake = 0;
  /**
   * True while numbers are being drawn, so that a second tap does not begin a second wager.
   */
  #isPicking = false;

  override events() {
    return {
      'change [name="numberOfSpots"]': this.selectNumberOfSpots,
      'change [name="amountPerDraw"]': this.selectAmountPerDraw,
      'click [data-qb-selector="showAmountPerDrawPicker"]': this.showAmountPerDrawPicker,
      'click [data-qb-selector="submitBtn"]': this.submit,
    };
  }

  get gameConfig() {
    return gameconfigmanager.gameNamed('keno');
  }

  async handlePageChange() {
    if (!(await haveRules(this.gameConfig))) return;
    this.odds = [];
    this.#isPicking = false;
    // The first amount the game offers, or 0 where it lists none.
    this.stake = amountsOf(this.gameConfig)[0] ?? 0;
    // Not awaited yet, so the odds are requested while the page is still coming into place. Both
    // have ended when this method does.
    const inPlace = this.changePage();
    await this.getData();
    await inPlace;
  }

  override render() {
    this.renderPanels({
      title: 'Prize Pools Table',
      showLogin: false,
      backUrl: navmanager.backButtonUrl ?? '#',
      hideShoppingCartButton: true,
    });
    this.renderTemplate(KenoPrizeSimulationTmpl(this));
    // Needed after each full render, as the template brings the skeleton back.
    this.showOdds();
    return this;
  }

  async getData() {
    try {
      this.odds = await this.during(readKenoOdds());
      this.numberOfSpots = this.odds[0]?.spots;
      // The whole page is drawn again, since the spot pills are made from the odds.
      this.render();
    } catch {
      const back = navmanager.backButtonUrl ?? '#game/keno/home';
      this.showAlert(common.generalError, common.failureCallbackGenericMessage, back);
    }
  }

  showOdds() {
    // Both sides are texts, as the pay table and the radio inputs give them; a number would match
    // no row. Before the odds have loaded nothing is found, and the skeleton stays.
    const row = this.odds.find(({ spots }) => spots === this.numberOfSpots);
    if (row) setHtml(this.$('[data-qb-selector="oddsTable"]'), KenoPrizeSimulationTableTmpl(row, this.stake));
  }

  selectNumberOfSpots(event: ViewEvent) {
    this.numberOfSpots = chosen(event);
    this.showOdds();
  }

  selectAmountPerDraw(event: ViewEvent) {
    this.stake = Number(chosen(event));
    this.showOdds();
  }

  async showAmountPerDrawPicker() {
    const amount = await this.during(askForAmount(this.gameConfig, this.stake));
    // A popup closed without a choice gives undefined, and the stake stays as it was.
    if (!amount) return;
    this.stake = amount;
    // The chosen amount may have had no pill, so the pills are made anew. The spots keep their
    // choice, as they are not redrawn.
    setHtml(this.$('[data-qb-selector="amounts"]'), AmountsTmpl(this));
    this.showOdds();
  }

  /** Goes on to the draw options with numbers that the platform has drawn. */
  async submit() {
    if (!this.numberOfSpots || this.#isPicking) return;
    this.#isPicking = true;
    const spot = Number(this.numberOfSpots);
    try {
      const rules = rulesOf(this.gameConfig, { attributes: { spot } });
      const { model } = await this.during(externalservicemanager.getQuickPicks(rules, 1, true));
      // Comes after the awaited draw on purpose: beginWager replaces the wager being built, so a
      // failed draw leaves that one untouched.
      beginWager({ spot, amountPerDraw: this.stake }).addRowsFromQuickPicks(model);
      this.redirect(wizardRoute(this.gameConfig, 'plays', 'quickpick'));
    } catch {
      this.showAlert(common.generalError, common.failureCallbackGenericTitle);
    }
    // Reached after success and failure alike, because the catch does not throw again. The player
    // can therefore retry after the alert.
    this.#isPicking = false;
  }
}
