/*
 * Sells the phone's cart through a terminal reached by Bluetooth. `sell` gets the cart ready and
 * wraps it in a `CartSale`, which carries the proof and the count of tries through both ways of
 * reaching a terminal. `sellAtTerminal` first lets the phone offer the cart, where that is
 * configured and supported, and otherwise has it search. The resulting code goes to `endOfSale`;
 * an error goes to `endOfFailure`, which asks whether the cart was sold after all before it
 * reports a refusal.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import type { ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { type Outcome, refusalOf } from 'site/game/common/utils/buying/Outcome';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { bluetooth } from 'site/js/native/bluetooth';
import { showWork } from 'site/js/utils/loader/Loader';
import { UserError } from 'site/js/utils/messages/UserError';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import { common } from 'site/nls/i18n';
import { CartSale } from './CartSale';
import { endOfSale } from './endOfSale';
import { resultCodes } from './frames';
import { offerToTerminal } from './offerToTerminal';
import { prepareCart, teachCart } from './prepareCart';
import { searchForTerminal } from './searchForTerminal';
import type { WagerPurchaseProtocol } from './WagerPurchaseProtocol';

/** A terminal has the cart bought, and answers. */
const sellAtTerminal = async (sale: CartSale): Promise<number> => {
  const { central, peripheral } = bluetooth();
  const offers = mobileconfig.blePeripheralMode && (await peripheral?.isSupported());
  const code = offers && peripheral ? await offerToTerminal(peripheral, sale) : undefined;
  // Code 0 means sold, so a test for truth instead of undefined would go on to search with a cart
  // that is already bought.
  if (code !== undefined) return code;
  if (!central) throw new UserError(common.cannotEnableBle);
  return searchForTerminal(central, sale);
};

/** Nobody is told to try again while the cart may be bought. */
const endOfFailure = async (error: unknown, sale?: CartSale): Promise<Outcome<OrderModel>> => {
  sale?.noteAbort('Iteration TimeOut');
  try {
    // `isSold` is false at once for a cart that no terminal can have. The awaits keep a rejection
    // inside this try, where it becomes an unknown end.
    if (sale && (await sale.isSold())) return await endOfSale(sale, resultCodes.unanswered);
  } catch {
    return { end: 'unknown', status: 0, cartId: sale?.cartId };
  }
  return { ...refusalOf(error), cartId: sale?.mayBeSold ? sale.cartId : undefined };
};

const sell = async (fillCart?: () => Promise<void>, confirmed?: ShoppingCartModel): Promise<Outcome<OrderModel>> => {
  let sale: CartSale | undefined;
  try {
    // With `fillCart` the cart is only read here; `CartSale.complete` does the filling later, just
    // before a terminal gets it.
    const cart = fillCart ? await shoppingcartmanager.read() : await prepareCart(confirmed);
    if ('end' in cart) return cart;
    const cartId = cart.id ? String(cart.id) : await shoppingcartmanager.ensureId();
    sale = new CartSale(cartId, fillCart);
    if (!fillCart) teachCart(cart);
    return await endOfSale(sale, await sellAtTerminal(sale));
  } catch (error) {
    return endOfFailure(error, sale);
  }
};

/** A retailer's terminal buys the cart, which it gets from the phone by Bluetooth. */
export const BleWagerPurchaseProtocol: WagerPurchaseProtocol = {
  hasPermission: () => DevicePermissionsPlugin.requestPermissions('bluetooth'),

  async initialize() {
    const { central, peripheral } = bluetooth();
    if (!central) throw new Error('The phone cannot search by Bluetooth.');
    await central.switchOn();
    if (mobileconfig.blePeripheralMode) peripheral?.prepare();
  },

  doWagerPurchase: (fillCart, confirmed) => showWork(() => sell(fillCart, confirmed)),
};
