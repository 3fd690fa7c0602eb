/*
 * Connects the addresses of the history and of its four kinds of detail page with their views. A
 * route calls its method, which passes the tab, id or code to `handlePageChange` of the view that
 * `lazyView` supplies. The path constants are keys in both `routes` and `permissions`, which keeps
 * the two in step.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * The part in parentheses is optional, so the method behind it must also accept an address without
 * a tab.
 */
const history = 'player/mytransactions(/:tab)';
const transaction = 'player/mytransactions/transactions/detail/:uuid';
const voucher = 'player/mytransactions/transactions/voucherDetail/:uuid';
const order = 'player/mytransactions/orders/detail/:uuid';
const game = 'player/mytransactions/games/detail/:uuid';

class MyTransactionsRouter extends PermissionRouter {
  /**
   * The import stands inside a function, so the view's module is requested when that function is
   * called, not when this module is evaluated.
   */
  readonly #history = lazyView(
    () => import('./views/MyTransactionsView'),
    ({ MyTransactionsView }) => new MyTransactionsView(this.options),
  );
  readonly #transaction = lazyView(
    () => import('./details/views/TransactionDetailView'),
    ({ TransactionDetailView }) => new TransactionDetailView(this.options),
  );
  readonly #voucher = lazyView(
    () => import('./details/views/VoucherDetailView'),
    ({ VoucherDetailView }) => new VoucherDetailView(this.options),
  );
  readonly #order = lazyView(
    () => import('./details/views/OrderDetailView'),
    ({ OrderDetailView }) => new OrderDetailView(this.options),
  );
  readonly #game = lazyView(
    () => import('./details/views/GameDetailView'),
    ({ GameDetailView }) => new GameDetailView(this.options),
  );

  override routes() {
    return {
      [history]: this.showMyTransactions,
      [transaction]: this.showTransactionDetails,
      [voucher]: this.showVoucherTransactionDetails,
      [order]: this.showOrderDetails,
      [game]: this.showGameDetails,
    };
  }

  /**
   * Uses the same five keys as `routes`; a new route needs its entry here too.
   */
  override permissions() {
    return { [history]: 'Edit', [transaction]: 'Edit', [voucher]: 'Edit', [order]: 'Edit', [game]: 'Edit' };
  }

  showMyTransactions(tab?: string | null) {
    this.#history((view) => view.handlePageChange(tab));
  }

  showTransactionDetails(id: string) {
    this.#transaction((view) => view.handlePageChange(id));
  }

  /**
   * The route names its parameter `uuid`, but the value is used as the voucher's code.
   */
  showVoucherTransactionDetails(code: string) {
    this.#voucher((view) => view.handlePageChange(code));
  }

  showOrderDetails(id: string) {
    this.#order((view) => view.handlePageChange(id));
  }

  showGameDetails(id: string) {
    this.#game((view) => view.handlePageChange(id));
  }
}

export const initialize = (options: StartOptions) => new MyTransactionsRouter(options);
