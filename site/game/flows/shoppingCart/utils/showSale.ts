import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { tellRefusal } from 'site/game/common/utils/buying/buyNow';
import type { Outcome } from 'site/game/common/utils/buying/Outcome';
import { endOf, pollForNewBalance } from 'site/game/common/utils/buying/orders';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { settleGuestPurchase } from 'site/packages/venuo/anonymousVouchers/utils/guestPurchases';
import { shoppingcartmanager } from './ShoppingCartManager';

/** Leads to the receipt of what a cart has become, or tells of every other end. */
export const showEnd = (outcome: Outcome<OrderModel>, isGameOver: boolean) => {
  if (outcome.end === 'refused') {
    tellRefusal(outcome);
  } else if (outcome.end === 'unknown') {
    globalmessagenotifier.showAlert(common.orderSentButConfirmationNotReceived, common.failureCallbackGenericTitle);
  } else {
    shoppingcartmanager.order = outcome.bought;
    navutils.redirect('#cartReceipt');
    // It belongs to the receipt's page.
    if (isGameOver) messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'gameOver' });
  }
};

/** For a purchase that nobody waits for any more: the app was left while the cart was sold. */
export const showSale = async (cartId: string) => {
  const buyer = session.playerMark();
  const outcome = await endOf(cartId);
  inBackground('showSale', pollForNewBalance());
  const isGameOver = outcome.end === 'bought' && (await settleGuestPurchase());
  if (session.playerMark() === buyer) showEnd(outcome, isGameOver);
};
