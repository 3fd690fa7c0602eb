import { SiteMaintenanceManager } from 'site/packages/maintenance/utils/SiteMaintenanceManager';
import { NetworkConnectionManager } from 'site/packages/networkConnection/utils/NetworkConnectionManager';

/** Under maintenance and without network a page of its own tells the player what is wrong: nothing else needs to. */
export const isInSpecialMode = () =>
  SiteMaintenanceManager.isMaintenanceModeInProgress() ||
  NetworkConnectionManager.isNoNetworkConnectionModeInProgress();
