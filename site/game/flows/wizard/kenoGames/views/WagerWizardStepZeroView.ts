import { followDraws } from 'site/game/common/utils/gameDraws';
import { WagerWizardStepZeroView as GamePageView } from 'site/game/flows/wizard/drawBasedGames/views/WagerWizardStepZeroView';
import { updateHtml } from 'site/js/utils/common/dom';
import { common } from 'site/nls/i18n';
import { LastDrawTmpl, WagerWizardStepZeroTmpl } from '../templates/WagerWizardStepZeroTmpl';
import { WizardHeaderView } from './WizardHeaderView';

/** Keno's page. Whoever comes here begins anew. */
export class WagerWizardStepZeroView extends GamePageView {
  header?: WizardHeaderView;

  override events() {
    return {
      ...super.events(),
      'click [data-qb-selector="quickPick"]': this.playNow,
      'click [data-qb-selector="home"]': this.goToKenoHome,
    };
  }

  override handlePageChange() {
    this.initModels();
    return super.handlePageChange();
  }

  override render() {
    this.renderPanels({ showNav: true });
    this.renderTemplate(WagerWizardStepZeroTmpl(this.gameConfig));
    const page = this.$el.children();
    this.header = new WizardHeaderView(page, 1).render();
    const lastDraw = page.find('[data-qb-selector="balls"]');
    void followDraws([this.gameConfig], ({ apiName }, draws) =>
      updateHtml(lastDraw, LastDrawTmpl(draws.getLatestClosedDraw(apiName))),
    );
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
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
