import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { t } from 'site/js/utils/common/html';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';

export const RecentPlayManager = {
  /** Offers the wagers of the last two weeks to be played again. */
  async showRecentPlayGamesPopup(gameConfig: GameConfig) {
    try {
      const { model: wagers } = await externalservicemanager.getWagerModels('PLACED', gameConfig.apiName);
      const slides = wagers.models.map((wager) => wager.populateRowsFromBoards());
      messagebus.publish(EVENTS.OPEN_POPUP, {
        popupClass: 'recentPlay',
        createElTemplateParams: { gameConfig, slides },
      });
    } catch (reason) {
      globalmessagenotifier.showAlert(t((reason as Error).message), common.failureCallbackGenericTitle, '#');
    }
  },
};
