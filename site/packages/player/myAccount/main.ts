/*
 * Connects the routes of the account menu and of the profile with their views. A route runs a
 * method that asks for its view, whose code is imported on demand, and then calls handlePageChange
 * on it.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

class AccountInfoRouter extends PermissionRouter {
  readonly #account = lazyView(
    () => import('./views/MyAccountView'),
    ({ MyAccountView }) => new MyAccountView(this.options),
  );
  readonly #profile = lazyView(
    () => import('./views/MultilevelMyInfoView'),
    ({ MultilevelMyInfoView }) => new MultilevelMyInfoView(this.options),
  );

  /** The last is the address by which other features lead to the profile. */
  override routes() {
    return {
      myAccount: this.showAccount,
      'myAccount/myInfo': this.showProfile,
      'player/managepersonalinfo': this.showProfile,
    };
  }

  /**
   * The keys repeat those of routes(), so a route that is added or renamed there needs the same
   * change here. Both ways to the profile ask for 'Edit', the menu only for 'Logged'.
   */
  override permissions() {
    return { myAccount: 'Logged', 'myAccount/myInfo': 'Edit', 'player/managepersonalinfo': 'Edit' };
  }

  showAccount() {
    this.#account((view) => view.handlePageChange());
  }

  showProfile() {
    this.#profile((view) => view.handlePageChange());
  }
}

export const initialize = (options: StartOptions) => new AccountInfoRouter(options);
