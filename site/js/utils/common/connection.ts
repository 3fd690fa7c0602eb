import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { common } from 'site/nls/i18n';

/** The bar that stays on screen while the phone is offline. */
const togglePersistentAlert = (online: boolean) => {
  const bar = document.getElementById('persistentAlert');
  if (!bar) return;
  bar.hidden = online;
  bar.textContent = online ? '' : common.noInternetConnection.heading;
};

/** Whether the phone is online; the offline bar follows. The built-in platform needs no network. */
export const hasNetworkAccess = () => {
  const online =
    mobileconfig.externalServiceManagerMockEnabled ||
    (native.connection ? native.connection.type !== 'none' : navigator.onLine);
  togglePersistentAlert(online);
  return online;
};
