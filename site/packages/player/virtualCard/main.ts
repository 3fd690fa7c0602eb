/*
 * Leads two addresses, the card and its barcode, to views whose modules are imported on demand.
 * Both views get the options of the router and are entered through their handlePageChange.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

const card = 'player/managepersonalinfo/virtualCard';
const barcode = `${card}/:barcodeNumber`;

class VirtualCardRouter extends PermissionRouter {
  readonly #card = lazyView(
    () => import('./views/VirtualCardView'),
    ({ VirtualCardView }) => new VirtualCardView(this.options),
  );
  readonly #barcode = lazyView(
    () => import('./views/VirtualCardBarcodeView'),
    ({ VirtualCardBarcodeView }) => new VirtualCardBarcodeView(this.options),
  );

  override routes() {
    return { [card]: this.showCard, [barcode]: this.showBarcode };
  }

  override permissions() {
    // Uses the same patterns as routes(), placeholder included, so a changed address stays in step
    // in both.
    return { [card]: 'Edit', [barcode]: 'Edit' };
  }

  showCard() {
    this.#card((view) => view.handlePageChange());
  }

  showBarcode(barcodeNumber: string) {
    // For the address "player/managepersonalinfo/virtualCard/123" the number arrives as the string
    // "123".
    this.#barcode((view) => view.handlePageChange(barcodeNumber));
  }
}

export const initialize = (options: StartOptions) => new VirtualCardRouter(options);
