import type { CartItemModel } from 'site/externalServices/qb/js/models/CartItemModel';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { purchaseOf } from 'site/game/common/utils/buying/attempts';
import type { Outcome } from 'site/game/common/utils/buying/Outcome';
import { endOfCart } from 'site/game/common/utils/buying/orders';
import { teach } from 'site/game/common/utils/buying/teach';
import { shoppingcartmanager, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** One that another phone has changed in its place keeps its id. */
const contentOf = ({ id, attributes: { wager, subscription } }: CartItemModel) => {
  const content = wager ?? subscription;
  return `${id} ${content && purchaseOf(content)}`;
};

/** The player's cart is the same on every phone. What was only taken out meanwhile may go on being sold for less. */
const holdsOther = (cart: ShoppingCartModel, confirmed: ShoppingCartModel) => {
  const seen = confirmed.get('items').map(contentOf);
  return cart.get('items').some((item) => !seen.includes(contentOf(item)));
};

const withFreeTickets = async (cart: ShoppingCartModel) => {
  if (!cart.get('cartPromotion')) return cart;
  await shoppingcartmanager.addFreeTickets(cart);
  return shoppingcartmanager.read();
};

/** The cart with its free plays, as it is bought; or how the purchase ends where there is nothing in it. */
export const prepareCart = async (confirmed?: ShoppingCartModel): Promise<ShoppingCartModel | Outcome<OrderModel>> => {
  const { id } = shoppingcartmanager;
  const found = await shoppingcartmanager.read();
  if (confirmed && holdsOther(found, confirmed)) throw new UserError(common.cartHasChanged);
  const cart = await withFreeTickets(found);
  if (confirmed && cart.costsMoreThan(confirmed.getTotals())) throw new UserError(common.cartHasChanged);
  if (cart.get('items').length) return cart;
  // One that was bought without an answer is gone from the platform.
  return (await endOfCart(id)) ?? { end: 'refused', text: common.cartEmptyTitle, code: 'CART_EMPTY' };
};

export const teachCart = (cart: ShoppingCartModel) => {
  for (const { attributes } of cart.get('items')) teach(attributes.wager ?? wagerIn(attributes.subscription));
};
