/*
 * Turns the placed wagers of a game into slides and publishes them as a popup request. An empty
 * list is published as well: the popup's template has a sentence for it.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

export const RecentPlayManager = {
  /** Offers the wagers of the last two weeks to be played again. */
  async showRecentPlayGamesPopup(gameConfig: GameConfig) {
    // Loading, filling the rows and publishing share one catch, so a failure shows its error in
    // place of the popup.
    try {
      const { model: wagers } = await externalservicemanager.getWagerModels('PLACED', gameConfig.apiName);
      const slides = wagers.models.map((wager) => wager.populateRowsFromBoards());
      messagebus.publish(EVENTS.OPEN_POPUP, {
        popupClass: 'recentPlay',
        createElTemplateParams: { gameConfig, slides },
      });
    } catch (error) {
      globalmessagenotifier.showError(error, '#');
    }
  },
};
