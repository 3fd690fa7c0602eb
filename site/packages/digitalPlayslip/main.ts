/*
 * Leads two addresses to the playslip list and to the page of codes. The module of each view is
 * imported inside a function given to `lazyView`, so this module does not pull the views in
 * itself.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

/**
 * `wagerIds` holds client ids joined by commas. The list route cannot catch this address, as a
 * Backbone parameter stops at a slash.
 */
const codes = 'playslip/barcode/:format/:wagerIds';
const list = 'playslip/:source';

class DigitalPlayslipRouter extends PermissionRouter {
  readonly #list = lazyView(
    () => import('./views/DigitalPlayslipView'),
    ({ DigitalPlayslipView }) => new DigitalPlayslipView(this.options),
  );
  readonly #codes = lazyView(
    () => import('./views/PlayslipBarcodeView'),
    ({ PlayslipBarcodeView }) => new PlayslipBarcodeView(this.options),
  );

  override routes() {
    return { [codes]: this.showCodes, [list]: this.showList };
  }

  override permissions() {
    // Keyed by the same patterns as the routes, so both must change together.
    return { [codes]: 'View', [list]: 'View' };
  }

  showList(source: string) {
    this.#list((view) => view.handlePageChange(source));
  }

  showCodes(format: string, wagerIds: string) {
    this.#codes((view) => view.handlePageChange(format, wagerIds));
  }
}

/** Shows wagers as playslips; whoever leads here puts them into the playslip list of `wagermanager` before. */
export const initialize = (options: StartOptions) => new DigitalPlayslipRouter(options);
