import Backbone from 'backbone';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { type CartContent, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { attempts } from './attempts';

const page = '#game/games/receipt';

/** Before anything is sent: the network may be gone by the time that the receipt is needed. */
export const loadReceipt = () => import('site/game/flows/shoppingCart/views/DrawGameReceiptView');

/** Of an earlier purchase: what the player is building stays. */
export const showEarlierReceipt = (bought: CartContent) => {
  wagermanager.putBought(bought);
  // A spoken command also buys while the receipt of another purchase is on screen.
  if (navutils.getCurrentRoute() === page) Backbone.history.loadUrl();
  else navutils.redirect(page);
};

const kindOf = (bought: CartContent) => {
  if (bought instanceof SubscriptionModel) return 'subscription';
  return bought.get('voucherCode') ? 'voucher' : 'wager';
};

/** Leads to the receipt of what was bought at once. */
export const showReceipt = (bought: CartContent) => {
  attempts.keepUntilTold(kindOf(bought), wagerIn(bought)?.get('requestId'));
  messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
  wagermanager.deleteWagerModel();
  wagermanager.deleteSubscriptionModel();
  showEarlierReceipt(bought);
};
