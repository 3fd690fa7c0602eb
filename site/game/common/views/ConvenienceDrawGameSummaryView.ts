import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { PlayslipHolderManager } from 'site/game/flows/playslipHolder/utils/PlayslipHolderManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import { DrawGameSummaryView } from './DrawGameSummaryView';

/** Finished wagers become playslips on the phone; an edited playslip is replaced. */
export abstract class ConvenienceDrawGameSummaryView extends DrawGameSummaryView {
  override async processWager(wager: WagerModel, subscription: SubscriptionModel) {
    const game = gameconfigmanager.getGameConfiguration(wager.get('gameName') ?? '');
    if (!game || !wager.get('rows')?.length) throw new Error(common.selectOneBoardMsg);

    wager.set('originSource', subscription.get('wager') ? 'sub' : 'wager');
    if (wager.get('playslipId')) {
      wager.set('price', wagerutils.calculateWagerPrice(wager));
      PlayslipHolderManager.updateWager(wager);
    } else {
      PlayslipHolderManager.addToCart(game, wager);
    }
    wagermanager.deleteWagerModel();
    wagermanager.deleteSubscriptionModel();
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
  }
}
