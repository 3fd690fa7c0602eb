import { ConveniencePushServiceManager } from 'site/externalServices/qb/js/services/v2/players/self/convenience-push/ConveniencePushServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import { session } from 'site/js/utils/session/Session';

/** Subscribes this device to pushes, or ends that; gives its record as soon as the platform has it. */
export const switchPushes = async (isOn: boolean, onSwitched: (isEnabled: boolean) => void = () => undefined) => {
  if (isOn) await DevicePermissionsPlugin.requestPermissions('push');
  const device = isOn
    ? await ConveniencePushServiceManager.register()
    : await ConveniencePushServiceManager.unregister();
  const { applicationId, deviceType, enabled } = device.attributes;
  // An empty answer leaves open what was asked for: then it is done.
  onSwitched(enabled ?? isOn);
  await session.loginPlmIfNotLogged(applicationId ?? '', deviceType ?? '');
  await externalservicemanager.updateNotificationPreferences(isOn, true);
};
