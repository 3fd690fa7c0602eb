/*
 * Shows the start page with just those scanners whose plugin reports itself available, so a device
 * without a plugin gets no row for it.
 */
import { BaseView } from 'site/js/views/BaseView';
import { MainTmpl } from '../templates/MainTmpl';
import { BarcodeScannerSdkManager } from '../utils/BarcodeScannerSdkManager';
import { panels } from '../utils/panels';

/** Home in the mode that compares scanners. */
export class MainView extends BaseView {
  override render() {
    this.renderPanels(panels);
    return this.renderTemplate(MainTmpl(BarcodeScannerSdkManager.getList().filter((sdk) => sdk.isPluginAvailable())));
  }
}
