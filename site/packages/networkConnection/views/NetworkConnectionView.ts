import { BaseView } from 'site/js/views/BaseView';
import { NetworkConnectionTmpl } from 'site/packages/networkConnection/templates/NetworkConnectionTmpl';
import { NetworkConnectionManager } from 'site/packages/networkConnection/utils/NetworkConnectionManager';

/** Stays until the network is back; it looks for that itself. */
export class NetworkConnectionView extends BaseView {
  override bodyClass = 'page-no-connection';

  override events() {
    return { 'click [data-qb-selector="reload"]': this.reload };
  }

  override render() {
    this.renderTemplate(NetworkConnectionTmpl());
    this.renderPanels({ showNav: true });
    NetworkConnectionManager.poll();
    return this;
  }

  /** Leads home when the network is back. */
  reload() {
    NetworkConnectionManager.poll();
  }
}
