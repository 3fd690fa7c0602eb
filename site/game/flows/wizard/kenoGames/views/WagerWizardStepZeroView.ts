/*
 * Puts keno's own template and header on the page that other draw games use as their first.
 * Arriving resets the wager before the inherited page change runs. The header then loads the draws
 * and counts down by itself, so this view has to end it when the draws are shown anew and when the
 * page goes.
 */
import { LoadingBalls } from 'site/game/flows/wizard/drawBasedGames/templates/GamePageBalls';
import { WagerWizardStepZeroView as GamePageView } from 'site/game/flows/wizard/drawBasedGames/views/WagerWizardStepZeroView';
import { setHtml } from 'site/js/utils/common/dom';
import { common } from 'site/nls/i18n';
import { WagerWizardStepZeroTmpl } from '../templates/WagerWizardStepZeroTmpl';
import { WizardHeaderView } from './WizardHeaderView';

/** Keno's page. Whoever comes here begins anew. */
export class WagerWizardStepZeroView extends GamePageView {
  /**
   * Unset until the draws are first shown, hence the optional calls.
   */
  header?: WizardHeaderView;

  override events() {
    return {
      ...super.events(),
      'click [data-qb-selector="quickPick"]': this.playNow,
      'click [data-qb-selector="home"]': this.goToKenoHome,
    };
  }

  override handlePageChange() {
    // Goes first, so that the inherited steps already find the new wager.
    this.initModels();
    return super.handlePageChange();
  }

  override render() {
    this.renderPanels({ showNav: true });
    this.renderTemplate(WagerWizardStepZeroTmpl(this.gameConfig));
    this.showDraws();
    return this;
  }

  override showDraws() {
    const page = this.$el.children();
    setHtml(page.find('[data-qb-selector="balls"]'), LoadingBalls());
    // An ended header cannot be started again, and one left running would write to the same clock
    // as its successor. So the old one is ended and a new one made.
    this.header?.clearTimeouts();
    this.header = new WizardHeaderView(page, 1).render();
  }

  override onViewRemove() {
    super.onViewRemove();
    // Stops the countdown, the pending check and a request that is still under way.
    this.header?.clearTimeouts();
  }

  /** The page is the first step of three. */
  override updateTitle() {
    document.title = `${this.gameConfig.displayName} ${common.betslipWizardTitle} 1`;
  }

  goToKenoHome() {
    this.redirect('#game/keno/home');
  }
}
