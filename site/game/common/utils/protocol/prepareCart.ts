import type { CartItemModel } from 'site/externalServices/qb/js/models/CartItemModel';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { purchaseOf } from 'site/game/common/utils/buying/attempts';
import type { Outcome } from 'site/game/common/utils/buying/Outcome';
import { endOf, endOfCart, orderOf } from 'site/game/common/utils/buying/orders';
import { teach } from 'site/game/common/utils/buying/teach';
import { shoppingcartmanager, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { isGone } from 'site/game/flows/shoppingCart/utils/setAside';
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

/** One that was bought without an answer is gone from the platform. */
const isThere = async (cartId: string) => {
  try {
    await externalservicemanager.getShoppingCartItems(cartId);
    return true;
  } catch (error) {
    if (isGone(error)) return false;
    throw error;
  }
};

/** How an earlier try to buy the cart has ended; nothing where it was not bought. */
const endOfEarlier = async (cartId: string): Promise<Outcome<OrderModel> | undefined> => {
  try {
    const order = (await isThere(cartId)) ? undefined : await orderOf(cartId);
    return order && (await endOf(cartId, order));
  } catch {
    return { end: 'unknown', status: 0, cartId };
  }
};

/** The cart with its free plays, as it is bought; or how the purchase ends where it cannot be sold. */
export const prepareCart = async (confirmed?: ShoppingCartModel): Promise<ShoppingCartModel | Outcome<OrderModel>> => {
  const { id, handedOver } = shoppingcartmanager;
  // `read` forgets a cart that is gone, and then nobody would tell what became of it.
  const earlier = handedOver && (await endOfEarlier(handedOver));
  if (earlier) return earlier;
  const found = await shoppingcartmanager.read();
  if (confirmed && holdsOther(found, confirmed)) throw new UserError(common.cartHasChanged);
  const cart = await withFreeTickets(found);
  if (confirmed && cart.costsMoreThan(confirmed.getTotals())) throw new UserError(common.cartHasChanged);
  if (cart.get('items').length) return cart;
  // One that another phone has bought is gone from the platform.
  return (await endOfCart(id)) ?? { end: 'refused', text: common.cartEmptyTitle, code: 'CART_EMPTY' };
};

export const teachCart = (cart: ShoppingCartModel) => {
  for (const { attributes } of cart.get('items')) teach(attributes.wager ?? wagerIn(attributes.subscription));
};
