import type { OrderItemModel } from 'site/externalServices/qb/js/models/OrderItemModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { again } from 'site/game/common/utils/again';
import { boughtIn } from 'site/game/common/utils/buying/orders';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { cart } from 'site/game/flows/shoppingCart/utils/cart';

/** Puts what an item of an order was about into the cart, as a new wager or subscription at the price of today. */
export const buyAgain = async (item: OrderItemModel) => {
  const { wager: inner, autoRenew = false, ...outer } = boughtIn(item) ?? {};
  const wager = again(new WagerModel(inner ?? outer).populateRowsFromBoards());
  const game = gameconfigmanager.gameNamed(wager.get('gameName'));
  await gameconfigloader.requireRulesOf(game);
  // The platform does not keep it; taken as the ticket's, the stake would count an add-on that it does not hold.
  wager.set('amountPerDraw', wager.get('stake'));
  await cart.put([inner ? new SubscriptionModel({ autoRenew, wager }) : wager]);
};
