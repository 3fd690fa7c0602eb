import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { buyUnasked } from 'site/game/common/utils/buying/buyNow';
import { isUnsettled } from 'site/game/common/utils/buying/Outcome';
import { showReceipt } from 'site/game/common/utils/buying/showReceipt';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { whilePlayerStays } from 'site/js/utils/session/whilePlayerStays';

/** Of which nobody knows whether it was bought: it is sent again as it is, and so bought once. */
let unanswered: { wager: WagerModel; offer: string } | undefined;

const pick = async (game: GameConfig, boards: number, duration: number) => {
  const wager = wagermanager.getWagerModel();
  const { model: picks } = await externalservicemanager.getQuickPicks(game, boards);
  wager.addRowsFromQuickPicks(picks, Boolean(game.minSecondarySelections), true);
  return wager.set({ gameName: game.apiName, duration });
};

const buy = async (game: GameConfig, wager: WagerModel, offer: string) => {
  if (!wager.get('stake')) wager.set('stake', game.basePrice);
  wagermanager.putPlayslipWagers(wager);
  const outcome = await buyUnasked(wager, game, showReceipt);
  if (outcome) unanswered = isUnsettled(outcome) ? { wager, offer } : undefined;
};

export const quickBuyManager = {
  /**
   * Buys a wager in one step: so many quick picks for so many draws or, without `quickPick`, the current wager as it is.
   * After a sign-in that this asks for, nothing is bought.
   */
  async handleQuickPickQuickBuy(
    game: GameConfig,
    boards: number,
    duration: number,
    quickPick: boolean,
    loginSuccessCallback?: () => void,
  ) {
    if (!session.isAuthenticated()) {
      messagebus.publish(EVENTS.OPEN_LOGIN_POPUP, {
        createElTemplateParams: { displayPopupWhenLoginComplete: loginSuccessCallback },
      });
      return;
    }
    const offer = [session.getPlayerData()?.fullUserName, game.apiName, boards, duration, quickPick].join();
    try {
      // A spoken command may have started the app.
      await whilePlayerStays(() => gameconfigloader.requireRulesOf(game));
      const repeated = quickPick && unanswered?.offer === offer ? unanswered.wager : undefined;
      const picked = () => (quickPick ? pick(game, boards, duration) : wagermanager.getWagerModel());
      await buy(game, repeated ?? (await picked()), offer);
    } catch (error) {
      globalmessagenotifier.showError(error);
    }
  },
};
