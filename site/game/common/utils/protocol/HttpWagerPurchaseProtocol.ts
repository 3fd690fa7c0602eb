import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { outcomeOf, refusalOf } from 'site/game/common/utils/buying/Outcome';
import { endOf, endOfCart } from 'site/game/common/utils/buying/orders';
import { teach } from 'site/game/common/utils/buying/teach';
import { type CartTotals, cartEntry, totalsOf } from 'site/game/flows/shoppingCart/utils/cartEntries';
import { type CartContent, shoppingcartmanager, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import type { WagerPurchaseProtocol } from './WagerPurchaseProtocol';

/** The platform has bought it before; the reply was lost. */
const boughtBefore = 'CART_ALREADY_PROCESSED';

/** The player's cart is the same on every phone: another one may have put more into it since it was shown here. */
const costsMore = (cart: ShoppingCartModel, confirmed: CartTotals) => {
  const { money, points } = totalsOf(cart.get('items').map(cartEntry));
  return money > confirmed.money || points > confirmed.points;
};

/** What is validated and bought is the cart as it was read last. */
const prepare = async (content?: CartContent, confirmed?: CartTotals) => {
  if (content) await shoppingcartmanager.put([content]);
  const found = await shoppingcartmanager.read();
  if (confirmed && costsMore(found, confirmed)) throw new UserError(common.cartHasChanged);
  await shoppingcartmanager.addFreeTickets(found);
  const cart = await shoppingcartmanager.read();
  if (cart.get('items').length) await externalservicemanager.validateCart();
  return cart;
};

/** Buys by the platform itself. */
export const HttpWagerPurchaseProtocol: WagerPurchaseProtocol = {
  initialize: () => Promise.resolve(),
  hasPermission: () => Promise.resolve(),

  async doWagerPurchase(content, confirmed) {
    const { id } = shoppingcartmanager;
    let cartId = '';
    try {
      const cart = await prepare(content, confirmed);
      const items = cart.get('items');
      if (!items.length) {
        // One that was bought without an answer is gone from the platform.
        return (await endOfCart(id)) ?? { end: 'refused', text: common.cartEmptyTitle, code: 'CART_EMPTY' };
      }
      for (const { attributes } of items) teach(attributes.wager ?? wagerIn(attributes.subscription));
      cartId = String(cart.id);
      // Signing out forgets the cart: it is not for the next player to pay.
      if (shoppingcartmanager.id !== cartId) return { end: 'refused', text: common.sessionTimeout, code: '' };
    } catch (error) {
      const refusal = refusalOf(error);
      if (refusal.code !== boughtBefore) return refusal;
      return (await endOfCart(id)) ?? { end: 'unknown', status: 0, cartId: id };
    }

    try {
      const { model } = await externalservicemanager.checkoutCart(new OrderModel({ cartId }));
      return await endOf(cartId, model);
    } catch (error) {
      const outcome = outcomeOf(error);
      if (outcome.end === 'refused' && outcome.code !== boughtBefore) return outcome;
      const status = outcome.end === 'unknown' ? outcome.status : 0;
      return (await endOfCart(cartId)) ?? { end: 'unknown', status, cartId };
    }
  },
};
