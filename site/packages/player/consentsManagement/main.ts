/*
 * Maps the addresses under player/consentsManagement to four views, each imported when one of its
 * routes first needs it. A route method hands its lazy view a callback, which tells the view what
 * to show. Several addresses may share a view and differ just in the argument passed on.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

const base = 'player/consentsManagement';

class ConsentsManagementRouter extends PermissionRouter {
  /**
   * The import sits inside a function, so starting the router loads no view code. The second
   * function builds the view from the loaded module with the router's options.
   */
  readonly #main = lazyView(
    () => import('./views/MainView'),
    ({ MainView }) => new MainView(this.options),
  );
  readonly #closeAccount = lazyView(
    () => import('./views/CloseAccountView'),
    ({ CloseAccountView }) => new CloseAccountView(this.options),
  );
  readonly #eraseData = lazyView(
    () => import('./views/EraseDataView'),
    ({ EraseDataView }) => new EraseDataView(this.options),
  );
  readonly #summary = lazyView(
    () => import('./views/SummaryView'),
    ({ SummaryView }) => new SummaryView(this.options),
  );

  override routes() {
    return {
      [base]: this.showMain,
      [`${base}/requestData`]: this.requestData,
      [`${base}/eraseData`]: this.showEraseData,
      [`${base}/eraseData/summary`]: this.showWithdrawn,
      [`${base}/closeAccount`]: this.showCloseAccount,
      [`${base}/closeAccount/summary`]: this.showClosed,
      [`${base}/closeAccount/summary/dataRemoved`]: this.showDeleted,
    };
  }

  /** The summaries are open to who has just been signed out. */
  override permissions() {
    return {
      [base]: 'Edit',
      [`${base}/requestData`]: 'Edit',
      [`${base}/eraseData`]: 'Edit',
      [`${base}/closeAccount`]: 'Edit',
    };
  }

  showMain() {
    this.#main((view) => view.handlePageChange());
  }

  /**
   * The same view as showMain, with a flag that opens the question about the data as soon as the
   * page has been read.
   */
  requestData() {
    this.#main((view) => view.handlePageChange({ requestsData: true }));
  }

  showEraseData() {
    this.#eraseData((view) => view.changePage());
  }

  showWithdrawn() {
    this.#summary((view) => view.handlePageChange('withdrawn'));
  }

  showCloseAccount() {
    this.#closeAccount((view) => view.changePage());
  }

  /**
   * The key picks the texts in SummaryView; the address ending in /dataRemoved leads to 'deleted'
   * instead.
   */
  showClosed() {
    this.#summary((view) => view.handlePageChange('closed'));
  }

  showDeleted() {
    this.#summary((view) => view.handlePageChange('deleted'));
  }
}

export const initialize = (options: StartOptions) => new ConsentsManagementRouter(options);
