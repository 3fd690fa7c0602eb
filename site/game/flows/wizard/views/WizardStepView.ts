import { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import type { PanelSettings } from 'site/js/views/BasePanelView';
import { WizardHeaderView } from '../drawBasedGames/views/WizardHeaderView';

/**
 * A step of a wizard. Its page serves other wizards too: they extend it, and give it their own way back and strip, their
 * own texts by `getTemplate`, and another place to go on to.
 */
export abstract class WizardStepView extends DrawGameSummaryView {
  /** Draws the header; the settings tell what the player is asked before the wager is lost. */
  renderWayBack(backUrl: string, settings: PanelSettings = {}) {
    navmanager.backButtonUrl = backUrl;
    this.renderPanels({ ...settings, backUrl });
  }

  /** The top of the page: what is being built, and how far it has come. */
  renderStrip() {
    new WizardHeaderView(this.strip, this.gameConfig, this.step).render();
  }

  get strip() {
    return this.$('[data-qb-selector="fixed-transition-part"]');
  }
}
