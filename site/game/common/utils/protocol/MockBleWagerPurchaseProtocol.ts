/*
 * Reserves an invented device for the cart, with the limit of tries that `Tries` sets for this
 * step, and then leaves the purchase to `HttpWagerPurchaseProtocol`. When the reservation fails
 * for good, its refusal is returned and no checkout begins.
 */
import { refusalOf } from 'site/game/common/utils/buying/Outcome';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { loader, showWork } from 'site/js/utils/loader/Loader';
import { common } from 'site/nls/i18n';
import { BleWagerPurchaseProtocol } from './BleWagerPurchaseProtocol';
import { reserveDongle } from './dongles';
import { HttpWagerPurchaseProtocol } from './HttpWagerPurchaseProtocol';
import { Tries } from './Tries';
import type { WagerPurchaseProtocol } from './WagerPurchaseProtocol';

/** As at a terminal, but without one: the platform reserves a device that is made up, and sells the cart itself. */
export const MockBleWagerPurchaseProtocol: WagerPurchaseProtocol = {
  initialize: () => Promise.resolve(),
  hasPermission: BleWagerPurchaseProtocol.hasPermission,

  doWagerPurchase: (fillCart, confirmed) =>
    showWork(async () => {
      const inventedDongle = String(Math.floor(1000 * Math.random()));
      try {
        // A reservation is made for a cart id, so there must be one before `fillCart` has put
        // anything in.
        const cartId = await shoppingcartmanager.ensureId();
        loader('show', common.bleMessages.reserving);
        await new Tries().run('RESERVE_DONGLE', () => reserveDongle(cartId, [{ id: inventedDongle }]));
      } catch (error) {
        return refusalOf(error);
      }
      return HttpWagerPurchaseProtocol.doWagerPurchase(fillCart, confirmed);
    }),
};
