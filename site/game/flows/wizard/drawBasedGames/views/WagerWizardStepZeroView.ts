/*
 * Draws a game's page and turns its taps into routes, the ticket scanner or the start of the
 * wizard. Arriving first clears the navigation state left by other pages, then puts the page in
 * place and checks for unknown wagers. Rendering ends by following the game's draws, whose
 * callback fills both the jackpot and the last results.
 */
import { followDraws, pastDraws } from 'site/game/common/utils/gameDraws';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import { showJackpot } from 'site/game/flows/wizard/utils/WizardUtils';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { setHtml } from 'site/js/utils/common/dom';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { openTicketScanner } from 'site/js/utils/session/openTicketScanner';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import { common } from 'site/nls/i18n';
import { GamePageBalls, LoadingBalls } from '../templates/GamePageBalls';
import { WagerWizardStepZeroTmpl } from '../templates/WagerWizardStepZeroTmpl';

/** The page of a draw-based game, from which its wizard starts. */
export class WagerWizardStepZeroView extends DrawGameSummaryView {
  override events() {
    return {
      'click [data-qb-selector="howToPlay"]': this.howToPlay,
      'click [data-qb-selector="oddsAndPrizes"]': this.oddsAndPrizes,
      'click [data-qb-selector="winningNumbers"]': this.winningNumbers,
      'click [data-qb-selector="ticketScanner"]': this.scanBarcode,
      'click [data-qb-selector="playNow"]': this.playNow,
      'click [data-qb-selector="myplayslip"]': this.myPlayslips,
      'click [data-qb-selector="tryAgain"]': this.showDraws,
    };
  }

  override async handlePageChange() {
    // A redirect or back address kept from an earlier page would otherwise outlive it, so both go
    // before this page is drawn.
    mobileapp.redirectAfterLoad = undefined;
    // A link from outside may have led here from a page with a way back of its own.
    navmanager.backButtonUrl = undefined;
    await this.changePage();
    await this.checkForUnknownWagers();
  }

  override render() {
    this.renderPanels({ showNav: true });
    this.renderTemplate(WagerWizardStepZeroTmpl({ gameConfig: this.gameConfig }));
    // Has to follow the template, since showDraws looks up its elements in the page as it stands
    // at that moment.
    this.showDraws();
    return this;
  }

  /** When the next draw is, and what was drawn last. */
  showDraws() {
    const page = this.$el.children();
    const results = page.find('[data-qb-selector="balls"]');
    // Stands in until the first answer. A tap on "tryAgain" runs this method again, so the loading
    // balls then replace the failure text as well.
    setHtml(results, LoadingBalls());
    void followDraws(page[0] as Element, [this.gameConfig], (game, draws, failure) => {
      // Runs on failure too, so the jackpot part hears of it, while the results part chooses
      // between an error text and the past draws.
      showJackpot(page, game, draws, failure);
      if (failure) setHtml(results, FailedTmpl(UserError.textOf(failure)));
      else setHtml(results, GamePageBalls({ game, draws: pastDraws(draws, game) }));
    });
  }

  override updateTitle() {
    document.title = `${this.gameConfig.displayName} ${common.pageTitles.wizardInfoSuffix}`;
  }

  winningNumbers() {
    this.redirect(`#game/${this.classname}/winningNumbers`);
  }

  scanBarcode() {
    openTicketScanner({ isDrawGames: true });
  }

  playNow() {
    redirectSignedIn(wizardRoute(this.gameConfig, 'start'));
  }

  myPlayslips() {
    this.redirect('#playslipHolder');
  }
}
