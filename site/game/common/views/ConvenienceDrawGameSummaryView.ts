/*
 * Stores a finished wager in the playslip holder and then tells the page to refresh. The plays are
 * checked before anything is changed, so a refused wager keeps its former source.
 */
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { PlayslipHolderManager } from 'site/game/flows/playslipHolder/utils/PlayslipHolderManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { DrawGameSummaryView } from './DrawGameSummaryView';

/** Finished wagers become playslips on the phone; an edited playslip is replaced. */
export abstract class ConvenienceDrawGameSummaryView extends DrawGameSummaryView {
  override async processWager(wager: WagerModel, subscription: SubscriptionModel) {
    if (!wager.get('rows')?.length) throw new UserError(common.selectOneBoardMsg);
    wager.set('originSource', subscription.get('wager') ? 'sub' : 'wager');
    // A wager has a playslip id only when it was saved before; adding it again would leave the old
    // playslip beside the new one.
    if (wager.get('playslipId')) PlayslipHolderManager.updateWager(wager);
    else PlayslipHolderManager.addToCart(wager);
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
  }
}
