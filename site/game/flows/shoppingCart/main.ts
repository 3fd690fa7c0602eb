/*
 * Connects the routes of the cart and its receipts with views whose modules are imported on
 * demand. The route constants are the keys of the tables for handlers, permissions and network, so
 * a route keeps the same spelling in each. Starting up also subscribes to two messages, one about
 * a sale whose answer was not seen and one about the network coming back, and then returns the
 * router.
 */
import { attempts } from 'site/game/common/utils/buying/attempts';
import { tellOfUnanswered } from 'site/game/common/utils/buying/tellOfUnanswered';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { common } from 'site/nls/i18n';

/**
 * The part in brackets is optional, so 'cart' and 'cart/something' both match.
 */
const cart = 'cart(/:params)';
const receipt = 'cartReceipt';
const drawGameReceipt = 'game/games/receipt';
const terminalReceipt = 'terminalWagerCartReceipt';
const bleConfirmation = 'bleConfirmation';

/** The platform's cart, and the receipts of what is bought with it or without. */
class ShoppingCartRouter extends PermissionRouter {
  /**
   * The import stands inside a function, so the module is not fetched when the router is created.
   * The second function builds the view from the loaded module with the router's options.
   */
  readonly #cart = lazyView(
    () => import('./views/ShoppingCartView'),
    ({ ShoppingCartView }) => new ShoppingCartView(this.options),
  );
  readonly #receipt = lazyView(
    () => import('./views/ShoppingCartReceiptView'),
    ({ ShoppingCartReceiptView }) => new ShoppingCartReceiptView(this.options),
  );
  readonly #drawGameReceipt = lazyView(
    () => import('./views/DrawGameReceiptView'),
    ({ DrawGameReceiptView }) => new DrawGameReceiptView(this.options),
  );
  readonly #terminalReceipt = lazyView(
    () => import('./views/ShoppingCartTerminalWagerReceiptView'),
    ({ ShoppingCartTerminalWagerReceiptView }) => new ShoppingCartTerminalWagerReceiptView(this.options),
  );
  readonly #bleConfirmation = lazyView(
    () => import('./views/BleConfirmationView'),
    ({ BleConfirmationView }) => new BleConfirmationView(this.options),
  );

  override routes() {
    return {
      [cart]: this.showCart,
      [receipt]: this.showReceipt,
      [drawGameReceipt]: this.showDrawGameReceipt,
      [terminalReceipt]: this.showTerminalReceipt,
      [bleConfirmation]: this.showBleConfirmation,
    };
  }

  /**
   * The cart asks for 'View' and the four receipt and confirmation routes for 'Edit'. A new route
   * needs an entry here as well as in routes().
   */
  override permissions() {
    return {
      [cart]: 'View',
      [receipt]: 'Edit',
      [drawGameReceipt]: 'Edit',
      [terminalReceipt]: 'Edit',
      [bleConfirmation]: 'Edit',
    };
  }

  /** What was bought is told also when the network has gone meanwhile. */
  override network() {
    return { [receipt]: 'offline', [drawGameReceipt]: 'offline' } as const;
  }

  showCart() {
    this.#cart((view) => view.handlePageChange());
  }

  showReceipt() {
    this.#receipt((view) => view.handlePageChange());
  }

  showDrawGameReceipt() {
    this.#drawGameReceipt((view) => view.handlePageChange());
  }

  showTerminalReceipt() {
    this.#terminalReceipt((view) => view.handlePageChange());
  }

  showBleConfirmation() {
    this.#bleConfirmation((view) => view.changePage());
  }
}

/**
 * The attempt is marked to be kept before anything is awaited, so that the mark stands even if the
 * import fails. The catch covers both a module that does not load and a failure while leading to
 * the sale; in either case the player gets an alert that the order was sent but not confirmed.
 */
const showUnseenSale = async (cartId: string) => {
  attempts.keepUntilTold('cart', cartId);
  try {
    const { leadToSale } = await import('site/game/common/utils/buying/showUnanswered');
    await beforeSignOut(() => leadToSale(cartId));
  } catch {
    globalmessagenotifier.showAlert(common.orderSentButConfirmationNotReceived, common.failureCallbackGenericTitle);
  }
};

export const initialize = (options: StartOptions) => {
  // The handler gets the cart's id from the message.
  messagebus.subscribe(EVENTS.CART_SOLD_UNSEEN, null, named({ showUnseenSale }));
  // Without it nobody could be told of an answer that was lost.
  messagebus.subscribe(EVENTS.NETWORK_NO_CONNECTION_MODE_OFF, null, named({ tellOfUnanswered }));
  return new ShoppingCartRouter(options);
};
