/*
 * Connects the four gavrels routes with their views: the lobby, the two steps of sending and the
 * entry of a code. Each view sits behind its own lazy loader, and a route's handler hands the
 * loader what to call on the view. The keys in routes and permissions have to match, so a new
 * route needs an entry in both.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/** Players send each other money. */
class GavrelsRouter extends PermissionRouter {
  /**
   * The options are read inside the arrow function, when the view is built, not when the router
   * is.
   */
  readonly #lobby = lazyView(
    () => import('./views/MainView'),
    ({ MainView }) => new MainView(this.options),
  );
  readonly #receiver = lazyView(
    () => import('./views/SendGift1View'),
    ({ SendGift1View }) => new SendGift1View(this.options),
  );
  readonly #amount = lazyView(
    () => import('./views/SendGift2View'),
    ({ SendGift2View }) => new SendGift2View(this.options),
  );
  readonly #code = lazyView(
    () => import('./views/EnterGiftCodeView'),
    ({ EnterGiftCodeView }) => new EnterGiftCodeView(this.options),
  );

  override routes() {
    return {
      gavrels: this.showLobby,
      'gavrels/send': this.showReceiver,
      'gavrels/send/2': this.showAmount,
      'gavrels/enterGiftCode': this.showCode,
    };
  }

  /** The receiver reads who sends a gift: of a guest that would be the voucher's code, and with it the money. */
  override permissions() {
    return {
      gavrels: 'full',
      'gavrels/send': 'light full',
      'gavrels/send/2': 'light full',
      'gavrels/enterGiftCode': 'Edit',
    };
  }

  showLobby() {
    this.#lobby((view) => view.handleChangePage());
  }

  showReceiver() {
    this.#receiver((view) => view.handleChangePage());
  }

  showAmount() {
    // The second step is entered through changePage directly, unlike the other three views, which
    // start with handleChangePage.
    this.#amount((view) => view.changePage());
  }

  showCode() {
    this.#code((view) => view.handleChangePage());
  }
}

export const initialize = (options: StartOptions) => new GavrelsRouter(options);
