/*
 * Draws a fixed template inside panels with the navigation shown, passing it no data.
 */
import { BaseView } from 'site/js/views/BaseView';
import { BleConfirmationTmpl } from '../templates/BleConfirmationTmpl';

export class BleConfirmationView extends BaseView {
  override render() {
    return this.renderPanels({ showNav: true }).renderTemplate(BleConfirmationTmpl());
  }
}
