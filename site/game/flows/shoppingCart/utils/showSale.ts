import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { attempts } from 'site/game/common/utils/buying/attempts';
import { tellRefusal } from 'site/game/common/utils/buying/buyNow';
import type { Outcome } from 'site/game/common/utils/buying/Outcome';
import { endOf, endOfCart, pollForNewBalance } from 'site/game/common/utils/buying/orders';
import { tellCancelled } from 'site/game/common/utils/buying/tellCancelled';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { settleGuestPurchase } from 'site/packages/venuo/anonymousVouchers/utils/guestPurchases';
import { shoppingcartmanager } from './ShoppingCartManager';

/** Before anything is sent: the network may be gone by the time that the receipt is needed. */
export const loadReceipt = () => import('../views/ShoppingCartReceiptView');

/** Leads to the receipt of what a cart has become, or tells of every other end. */
export const showEnd = (outcome: Outcome<OrderModel>, isGameOver: boolean) => {
  if (outcome.end === 'refused') {
    tellRefusal(outcome);
  } else if (outcome.end === 'unknown') {
    globalmessagenotifier.showAlert(common.orderSentButConfirmationNotReceived, common.failureCallbackGenericTitle);
  } else {
    attempts.keepUntilTold('cart', outcome.bought.get('cartId'));
    shoppingcartmanager.order = outcome.bought;
    navutils.redirect('#cartReceipt');
    // It belongs to the receipt's page.
    if (isGameOver) messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'gameOver' });
  }
};

/**
 * For a cart whose end nobody has told, before it takes anything else. The player is on the way to what is put into it:
 * a receipt would go as it comes.
 */
export const tellOfSale = async (cartId: string) => {
  const outcome = await endOfCart(cartId);
  if (!outcome || outcome.end === 'unknown') return;
  // Once is enough, also where the cart turns out to be gone.
  shoppingcartmanager.takeBack();
  inBackground('showSale', pollForNewBalance());
  await settleGuestPurchase();
  const isBought = outcome.end === 'bought';
  const data = {
    header: isBought ? common.thankYou : common.failureCallbackGenericTitle,
    body: isBought ? common.earlierOrderPlaced : common.earlierOrderCancelled,
    confirmButtonLabel: common.ok,
    hideCancelButton: true,
  };
  await ask('confirm', { data });
};

/** For a purchase that nobody waits for any more: the app was left while the cart was sold. Gives how that has ended. */
export const showSale = async (cartId: string) => {
  const buyer = session.playerMark();
  await loadReceipt();
  const outcome = await endOf(cartId);
  inBackground('showSale', pollForNewBalance());
  const isGameOver = outcome.end === 'bought' && (await settleGuestPurchase());
  if (session.playerMark() !== buyer) return undefined;
  if (outcome.end === 'refused') tellCancelled(cartId);
  else showEnd(outcome, isGameOver);
  return outcome.end;
};
