/*
 * Fills, prepares and validates the cart, then hands it over and checks it out. Failures fall into
 * two stages. Before the handover a refusal is final, unless its code says that the cart was
 * bought before. From the handover on, anything but a plain refusal leads to looking up the cart's
 * order, and to an unknown end when that finds nothing.
 */
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { outcomeOf, refusalOf } from 'site/game/common/utils/buying/Outcome';
import { endOf, endOfCart } from 'site/game/common/utils/buying/orders';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { common } from 'site/nls/i18n';
import { prepareCart, teachCart } from './prepareCart';
import type { WagerPurchaseProtocol } from './WagerPurchaseProtocol';

/** The platform has bought it before; the reply was lost. */
const boughtBefore = 'CART_ALREADY_PROCESSED';

/** Buys by the platform itself. */
export const HttpWagerPurchaseProtocol: WagerPurchaseProtocol = {
  initialize: () => Promise.resolve(),
  hasPermission: () => Promise.resolve(),

  async doWagerPurchase(fillCart, confirmed) {
    // Read before anything can fail: the first catch may run while `cart` is not set yet.
    const { id } = shoppingcartmanager;
    let cart: ShoppingCartModel;
    try {
      await fillCart?.();
      const prepared = await prepareCart(confirmed);
      if ('end' in prepared) return prepared;
      cart = prepared;
      await externalservicemanager.validateCart();
      teachCart(cart);
    } catch (error) {
      const refusal = refusalOf(error);
      if (refusal.code !== boughtBefore) return refusal;
      return (await endOfCart(id)) ?? { end: 'unknown', status: 0, cartId: id };
    }

    const cartId = String(cart.id);
    // Signing out forgets the cart: it is not for the next player to pay.
    if (shoppingcartmanager.id !== cartId) return { end: 'refused', text: common.sessionTimeout, code: '' };
    try {
      shoppingcartmanager.handOver(cartId);
      const { model } = await externalservicemanager.checkoutCart(new OrderModel({ cartId }), cart);
      return await endOf(cartId, model);
    } catch (error) {
      const outcome = outcomeOf(error);
      if (outcome.end === 'refused' && outcome.code !== boughtBefore) return outcome;
      // An unknown outcome with status 503 keeps 503 if `endOfCart` finds nothing; a cart bought
      // before has no such status and gets 0.
      const status = outcome.end === 'unknown' ? outcome.status : 0;
      return (await endOfCart(cartId)) ?? { end: 'unknown', status, cartId };
    }
  },
};
