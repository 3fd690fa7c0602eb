import { RecentPlayManager } from 'site/game/common/managers/RecentPlayManager';
import { DrawGameSummaryView } from 'site/game/common/views/DrawGameSummaryView';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { clean } from 'site/js/utils/common/html';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { on } from 'site/js/views/CommonBaseView';
import { WagerWizardStepOneTmpl } from '../templates/WagerWizardStepOneTmpl';
import { readDynamicFlags, takeWizardNotice } from '../wizardInfoNotice';
import { wizardTitle } from '../wizardTitle';
import { WizardHeaderView } from './WizardHeaderView';

/** Starts a new wager and asks how its first play comes about. */
export class WagerWizardStepOneView extends DrawGameSummaryView {
  override bodyClass = 'page-wizard page-wager-wizard';
  override allowShake = true;

  override events() {
    return {
      'click [data-qb-selector="quickPick"]': this.startWithQuickPick,
      'click [data-qb-selector="handpicked"]': this.handpicked,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.DRAW_GAME_RESET_BOARDS, this.resetForm)];
  }

  override async handlePageChange(params?: string | null) {
    StateManager.resetAll();
    this.initModels();
    await this.changePage();
    if (params === 'recentPlay') this.recentPlay();
    const notice = takeWizardNotice(await this.during(readDynamicFlags()), this.classname);
    if (notice) this.showAlert(clean(notice));
  }

  override render() {
    navmanager.backButtonUrl = `#game/${this.classname}/wizard/0`;
    this.renderPanels({ backUrl: navmanager.backButtonUrl });
    this.renderTemplate(WagerWizardStepOneTmpl());
    new WizardHeaderView(this.$('[data-qb-selector="fixed-transition-part"]'), this.gameConfig, undefined, 1).render();
    return this;
  }

  override updateTitle() {
    document.title = wizardTitle(this.gameConfig, 1);
  }

  startWithQuickPick() {
    this.redirect(`#game/${this.classname}/wizard/2/quickpick`);
  }

  handpicked() {
    this.redirect(`#game/${this.classname}/wizard/2/handpicked`);
  }

  override handleShake() {
    if (!mobileapp.currentPopup) this.startWithQuickPick();
  }

  recentPlay() {
    this.whenSignedIn(() => void RecentPlayManager.showRecentPlayGamesPopup(this.gameConfig));
  }
}
