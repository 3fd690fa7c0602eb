/*
 * Routes the voucher pages of the rewards: the choice of a game, the player's list, the check of a
 * code and the wizard. Each page's module sits behind a dynamic import in lazyView, and the
 * callback given there receives the view and starts its page change. The tables of routes and
 * permissions share the same path constants, so a changed path stays in step in both.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

const games = 'player/rewards/createVouchers';
const list = 'player/rewards/viewVouchers';
const validation = 'player/rewards/voucherValidation';
/**
 * The part in brackets may be missing: a path ending in 'wizard/1/quickpick' gives step '1' and
 * params 'quickpick', one ending in 'wizard/1' gives no params.
 */
const wizard = 'player/rewards/voucher/:gameName/wizard/:step(/:params)';

class VouchersRouter extends PermissionRouter {
  readonly #wizard = lazyView(
    () => import('./wizard/VoucherWizardDispatcher'),
    ({ VoucherWizardDispatcher }) => new VoucherWizardDispatcher(this.options),
  );
  readonly #games = lazyView(
    () => import('./views/CreateVouchersView'),
    ({ CreateVouchersView }) => new CreateVouchersView(this.options),
  );
  readonly #list = lazyView(
    () => import('./views/ViewVouchersView'),
    ({ ViewVouchersView }) => new ViewVouchersView(this.options),
  );
  readonly #validation = lazyView(
    () => import('./views/VoucherValidationView'),
    ({ VoucherValidationView }) => new VoucherValidationView(this.options),
  );

  override routes() {
    return {
      [games]: this.showGames,
      [list]: this.showVouchers,
      [validation]: this.showValidation,
      [wizard]: this.showStep,
    };
  }

  override permissions() {
    return { [games]: 'Edit', [list]: 'Edit', [validation]: 'full', [wizard]: 'Edit' };
  }

  showGames() {
    this.#games((view) => view.changePage());
  }

  showVouchers() {
    this.#list((view) => view.handlePageChange());
  }

  showValidation() {
    this.#validation((view) => view.changePage());
  }

  showStep(gameName: string, step: string, params?: string | null) {
    this.#wizard((dispatcher) => dispatcher.handlePageChange(gameName, step, params));
  }
}

export const initialize = (options: StartOptions) => new VouchersRouter(options);
