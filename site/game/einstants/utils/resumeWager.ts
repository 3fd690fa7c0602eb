import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { store } from 'site/js/utils/common/store';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { common } from 'site/nls/i18n';
import { einstantspurchasemanager } from './einstantspurchasemanager';
import { takeUpWager } from './takeUpWager';

/** Starts the game of a wager that waits to be played. The player is told of a failure. */
export const resumeWager = async (wager: EinstantWagerModel) => {
  try {
    await takeUpWager(wager);
    await einstantspurchasemanager.launchUnfinishedGame();
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};

/** As `resumeWager`, for one that was not begun: only so many games may be open at once. */
export const startPurchasedGame = async (wager: EinstantWagerModel) => {
  const limit = store.get<string>('unfinished_wager_count');
  try {
    const { model: unfinished } = await externalservicemanager.getEinstanceUnfinishedWagers();
    if (limit === undefined || unfinished.length < Number(limit)) {
      await resumeWager(wager);
      return;
    }
    globalmessagenotifier.showInfo(common.eInstantUnfishedGamePopupMessage, common.failureCallbackGenericTitle);
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};
