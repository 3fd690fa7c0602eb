/*
 * Opens the wizard on a clean slate and sends the player on to the game's 'type' route, with quick
 * pick or handpicked as the way to choose numbers. Opening clears the shared StateManager and the
 * models before the page is shown, so nothing of an earlier wager is carried over. Popups and a
 * notice follow once the page is there.
 */
import { RecentPlayManager } from 'site/game/common/managers/RecentPlayManager';
import { readDynamicFlags } from 'site/game/common/utils/dynamicFlags';
import { wizardRoute } from 'site/game/common/utils/wizardRoute';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { markupOf } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { FavoritesManager } from 'site/packages/player/myFavorites/utils/FavoritesManager';
import { WizardStepView } from '../../views/WizardStepView';
import { WagerWizardStepOneTmpl } from '../templates/WagerWizardStepOneTmpl';
import { takeWizardNotice } from '../wizardInfoNotice';

/** Starts a new wager and asks how its first play comes about. */
export class WagerWizardStepOneView extends WizardStepView {
  override step = 1;
  override allowShake = true;

  override events() {
    return {
      'click [data-qb-selector="quickPick"]': this.startWithQuickPick,
      'click [data-qb-selector="handpicked"]': this.handpicked,
    };
  }

  override async handlePageChange(params?: string | null) {
    // Both resets come before changePage, so that the page is not built on the choices of the
    // wager before.
    StateManager.resetAll();
    this.initModels();
    await this.changePage();
    // The route parameter can ask for a popup at once; it waits for changePage so that it opens
    // over the finished step.
    if (params === 'favorites') this.favorites();
    if (params === 'recentPlay') this.recentPlay();
    const notice = takeWizardNotice(await this.during(readDynamicFlags()), this.classname);
    if (notice) this.showAlert(markupOf(notice));
  }

  override render() {
    this.renderWayBack(wizardRoute(this.gameConfig, 'home'));
    this.renderTemplate(WagerWizardStepOneTmpl());
    this.renderStrip();
    return this;
  }

  startWithQuickPick() {
    this.redirect(wizardRoute(this.gameConfig, 'type', 'quickpick'));
  }

  handpicked() {
    this.redirect(wizardRoute(this.gameConfig, 'type', 'handpicked'));
  }

  override handleShake() {
    this.startWithQuickPick();
  }

  /**
   * A self-excluded player gets the exclusion event in place of the popup. Sign-in is not checked
   * here, whereas recentPlay goes through whenSignedIn.
   */
  favorites() {
    if (session.isSelfExcluded) messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
    else void FavoritesManager.showFavoritesGamesPopup(this.gameConfig);
  }

  recentPlay() {
    this.whenSignedIn(() => void RecentPlayManager.showRecentPlayGamesPopup(this.gameConfig));
  }
}
