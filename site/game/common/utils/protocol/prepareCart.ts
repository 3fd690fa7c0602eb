import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import type { Outcome } from 'site/game/common/utils/buying/Outcome';
import { endOfCart } from 'site/game/common/utils/buying/orders';
import { teach } from 'site/game/common/utils/buying/teach';
import { type CartTotals, cartEntry, totalsOf } from 'site/game/flows/shoppingCart/utils/cartEntries';
import { shoppingcartmanager, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** The player's cart is the same on every phone: another one may have put more into it since it was shown here. */
const costsMore = (cart: ShoppingCartModel, confirmed: CartTotals) => {
  const { money, points } = totalsOf(cart.get('items').map(cartEntry));
  return money > confirmed.money || points > confirmed.points;
};

/** The cart with its free plays, as it is bought; or how the purchase ends where there is nothing in it. */
export const prepareCart = async (confirmed?: CartTotals): Promise<ShoppingCartModel | Outcome<OrderModel>> => {
  const { id } = shoppingcartmanager;
  const found = await shoppingcartmanager.read();
  if (confirmed && costsMore(found, confirmed)) throw new UserError(common.cartHasChanged);
  await shoppingcartmanager.addFreeTickets(found);
  const cart = await shoppingcartmanager.read();
  if (cart.get('items').length) return cart;
  // One that was bought without an answer is gone from the platform.
  return (await endOfCart(id)) ?? { end: 'refused', text: common.cartEmptyTitle, code: 'CART_EMPTY' };
};

export const teachCart = (cart: ShoppingCartModel) => {
  for (const { attributes } of cart.get('items')) teach(attributes.wager ?? wagerIn(attributes.subscription));
};
