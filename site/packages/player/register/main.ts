/*
 * Connects the addresses of registration and upgrade with their flows. The handlers differ in the
 * flow name they pass on; `FlowPages` is imported when a handler first needs it and then shows the
 * step.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * The step is `null` when the address ends with the flow's name.
 */
type StepName = string | null;

/** The ways to an account, and from a light account or a voucher to a full one. */
class PlayerRegisterRouter extends PermissionRouter {
  readonly #pages = lazyView(
    () => import('./js/FlowPages'),
    ({ FlowPages }) => new FlowPages(this.options),
  );

  /**
   * The brackets make the step optional. The handlers are passed unbound and need the router as
   * `this` to reach `#pages`.
   */
  override routes() {
    return {
      'player/register(/:step)': this.showRegister,
      'player/upgrade(/:step)': this.showUpgrade,
      'player/newRegistration(/:step)': this.showNewRegistration,
      'player/newUpgrade(/:step)': this.showNewUpgrade,
      'player/newVoucherUpgrade(/:step)': this.showNewVoucherUpgrade,
    };
  }

  /**
   * The keys have to repeat the route patterns exactly. The voucher upgrade is not listed; its
   * flow decides in `elsewhere` who may stay.
   */
  override permissions() {
    return {
      'player/register(/:step)': 'View',
      'player/upgrade(/:step)': 'View',
      'player/newRegistration(/:step)': 'View',
      'player/newUpgrade(/:step)': 'Edit',
    };
  }

  showRegister(step: StepName) {
    this.#pages((pages) => pages.show('register', step));
  }

  showUpgrade(step: StepName) {
    this.#pages((pages) => pages.show('upgrade', step));
  }

  showNewRegistration(step: StepName) {
    this.#pages((pages) => pages.show('newRegistration', step));
  }

  showNewUpgrade(step: StepName) {
    this.#pages((pages) => pages.show('newUpgrade', step));
  }

  showNewVoucherUpgrade(step: StepName) {
    this.#pages((pages) => pages.show('newVoucherUpgrade', step));
  }
}

export const initialize = (options: StartOptions) => new PlayerRegisterRouter(options);
