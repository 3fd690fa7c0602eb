/*
 * Leads the app's payment routes to a single KelvraView. The table gives each route the cashier
 * screen it opens, while the deposit route builds its screen from the amount in the address. Both
 * ways end in showCashier, which gets the view through lazyView and hands it the screen.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

const deposit = 'player/depositAmount(/:amount)';

/** The cashier's screen for each route; none is the one that leads to all others. */
const screens: Record<string, string | undefined> = {
  'player/managePayments': undefined,
  'player/managePayments/addCard(/:step)': '/#/add-card',
  'player/managewinnings': '/#/withdraw-money',
  'player/managewinnings/addBank': undefined,
  'player/managewinnings/bankAccount(/:accountId)': undefined,
  'player/managewinnings/manageaccounts(/:accountId)': undefined,
};

class KelvraRouter extends PermissionRouter {
  readonly #cashier = lazyView(
    () => import('./views/KelvraView'),
    ({ KelvraView }) => new KelvraView(this.options),
  );

  constructor(...options: ConstructorParameters<typeof PermissionRouter>) {
    super(...options);
    // The handler drops what the route captures, so a step or an accountId does not reach the
    // cashier.
    for (const [route, screen] of Object.entries(screens)) this.route(route, () => this.showCashier(screen));
    this.route(deposit, this.showDeposit);
  }

  override permissions() {
    return Object.fromEntries([...Object.keys(screens), deposit].map((route) => [route, 'Edit']));
  }

  showCashier(screen?: string) {
    this.#cashier((view) => view.handleChangePage(screen));
  }

  /** In cents. */
  showDeposit(amount?: string | null) {
    // Digits only: 500 gives /#/deposit-money?amount=500, while 5.00, an empty text or null opens
    // the deposit screen without an amount.
    const isAmount = /^\d+$/.test(amount ?? '');
    this.showCashier(`/#/deposit-money${isAmount ? `?amount=${amount}` : ''}`);
  }
}

export const initialize = (options: StartOptions) => new KelvraRouter(options);
