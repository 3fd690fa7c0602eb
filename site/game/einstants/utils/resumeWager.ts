import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { einstantspurchasemanager } from './einstantspurchasemanager';
import { mayOpenGames } from './mayOpenGames';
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

/** As `resumeWager`, for one that was not begun. */
export const startPurchasedGame = async (wager: EinstantWagerModel) => {
  try {
    if (await mayOpenGames(1)) await resumeWager(wager);
  } catch (error) {
    globalmessagenotifier.showError(error);
  }
};
