/*
 * Turns the order that the cart manager holds into receipt entries, and lets an instant game be
 * started from them. The order is taken out of the manager first, so a second visit lists nothing
 * and gives no thanks. Failed entries add a message to the page.
 */
import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { startPurchasedGame } from 'site/game/einstants/utils/resumeWager';
import { dclick } from 'site/js/utils/common/taps';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { ShoppingCartReceiptTmpl } from '../templates/ShoppingCartReceiptTmpl';
import { receiptEntry } from '../utils/receiptEntry';
import { shoppingcartmanager } from '../utils/ShoppingCartManager';
import { ReceiptView } from './ReceiptView';

/** What a cart has become. */
export class ShoppingCartReceiptView extends ReceiptView {
  override readonly gamepage = 'CartReceiptPage';

  override events() {
    return { ...super.events(), 'click [data-qb-selector="unattempted-game"]': dclick(this.playInstantGame) };
  }

  async handlePageChange() {
    const { order } = shoppingcartmanager;
    shoppingcartmanager.order = undefined;
    // A function is passed and not a list, because `show` catches what goes wrong while the
    // entries are built and still thanks for the purchase. Without an order it gets `undefined`,
    // which means nothing was bought.
    await this.show(order && (() => (order.get('items') ?? []).map(receiptEntry)), order?.get('cartId'));
    if (this.entries.some(({ isFailed }) => isFailed)) {
      this.showInfo(common.cartReciptFailedWagerMsgNew, common.failureCallbackGenericTitle);
    }
  }

  /** Of several plays of the same game the next one that waits. */
  async playInstantGame({ currentTarget }: ViewEvent) {
    const bought = this.entries.find(({ id }) => id === currentTarget.dataset.ticketId)?.instantPlay;
    if (!bought) return;
    const reading = EinstantGamesServiceManager.getEinstanceUnattemptedWagers();
    const waiting = await reading.then(
      ({ model }) => model.models,
      () => [],
    );
    // The last waiting play with the same `revealId` is started; if the list cannot be read or
    // holds none, the play from the receipt is.
    await startPurchasedGame(
      waiting.filter((play) => play.get('revealId') === bought.get('revealId')).at(-1) ?? bought,
    );
  }

  override getTemplate() {
    return ShoppingCartReceiptTmpl(this.entries);
  }
}
