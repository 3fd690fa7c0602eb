import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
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
    const { id } = shoppingcartmanager;
    let cartId = '';
    try {
      await fillCart?.();
      // What is validated and bought is the cart as it was read last.
      const cart = await prepareCart(confirmed);
      if ('end' in cart) return cart;
      await externalservicemanager.validateCart();
      teachCart(cart);
      cartId = String(cart.id);
      // Signing out forgets the cart: it is not for the next player to pay.
      if (shoppingcartmanager.id !== cartId) return { end: 'refused', text: common.sessionTimeout, code: '' };
    } catch (error) {
      const refusal = refusalOf(error);
      if (refusal.code !== boughtBefore) return refusal;
      return (await endOfCart(id)) ?? { end: 'unknown', status: 0, cartId: id };
    }

    try {
      shoppingcartmanager.handOver(cartId);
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
