import { BaseView } from 'site/js/views/BaseView';
import { MaintenanceTmpl } from 'site/packages/maintenance/templates/MaintenanceTmpl';
import { SiteMaintenanceManager } from 'site/packages/maintenance/utils/SiteMaintenanceManager';

/** Stays until the platform is back; it looks for that itself. */
export class MaintenanceView extends BaseView {
  override render() {
    this.renderTemplate(MaintenanceTmpl());
    this.renderPanels({ hideUserbar: true, hideShoppingCartButton: true, hideHeaderPlayslipHolderButton: true });
    void SiteMaintenanceManager.poll();
    return this;
  }
}
