/*
 * Tells whether pushes come to this device, and switches them on or off. Both functions take the
 * push manager from `mobileapp.utils`, which is absent where pushes were not started. A switch
 * reads the player's record anew, changes the device list in it and writes it back, then leaves
 * the choice with the manager for later sign-ins.
 */
import type { PushNotifPersonalInfoModel } from 'site/externalServices/qb/js/models/PushNotifPersonalInfoModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { UserError } from 'site/js/utils/messages/UserError';
import { DevicePermissionsPlugin } from 'site/js/utils/plugins/DevicePermissionsPlugin';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { changeRecord, type RecordSource } from 'site/packages/player/utils/changeRecord';
import { pushnotificationsmanagerhelper } from './pushnotificationsmanagerhelper';

const texts = common.PushNotifications;

/** Whether pushes come to this device, else why not. Without a player it is the device itself that is sent them. */
export type DeviceState = { isSubscribed: true } | { isSubscribed: false; reason: string; canSubscribe?: boolean };

/**
 * The checks run from the general to the particular, and the first that fails gives the reason.
 * Just one refusal sets `canSubscribe`: the device is registered, not in the list, and the list
 * has room.
 */
export const deviceStateOf = (player?: PushNotifPersonalInfoModel): DeviceState => {
  const refused = (reason: string, canSubscribe = false): DeviceState => ({
    isSubscribed: false,
    reason,
    canSubscribe,
  });
  const manager = mobileapp.utils?.PushNotificationsManager;
  if (!manager) return refused(texts.ERROR_GETTING_NOTIF_PREF);
  // Covers a registration that is still pending as well as one that was rejected.
  if (manager.getState() !== 'resolved') return refused(texts.ERROR_GETTING_DEVICE_STATUS);
  if (manager.getLastError() !== manager.ErrorCode.NONE) return refused(common.failureCallbackGenericMessage);
  if (!player) return { isSubscribed: true };
  switch (manager.getDeviceSubscriptionStatus(player)) {
    case 'SUBSCRIBED':
      return { isSubscribed: true };
    case 'UNSUBSCRIBED': {
      // With a limit of 10, a player with 9 devices may add this one, while a player with 10 is
      // refused.
      const isFull = player.getNumberOfDevices() >= pushnotificationsmanagerhelper.getMaxNumberOfDevices();
      return isFull ? refused(texts.DEVICES_LIMIT_REACHED) : refused(texts.PLEASE_SUBSCRIBE, true);
    }
    default:
      return refused(texts.ERROR_GETTING_NOTIF_PREF_SUBSCRIPTION_STATUS);
  }
};

/** The devices stand in the player's whole record. */
const personalInfo: RecordSource<PushNotifPersonalInfoModel> = {
  read: async () => (await externalservicemanager.getPushNotifPlayerPersonalInfo()).model,
  write: async (player) => (await externalservicemanager.updatePushNotifPlayerPersonalInfo(player)).model,
};

/** Has pushes sent to this device, or no longer; gives the text that says so. The player's choice is kept in any case. */
export const switchDevice = async (player: PushNotifPersonalInfoModel) => {
  const manager = mobileapp.utils?.PushNotificationsManager;
  const token = manager?.getRetrievedExternalClientId();
  if (!manager || !token) throw new UserError(texts.ERROR_GETTING_DEVICE_STATUS);
  // Judged by the model the caller holds, so the switch goes the way the player saw it, even if
  // the record on the server has changed since.
  const isSubscribed = manager.getDeviceSubscriptionStatus(player) === 'SUBSCRIBED';
  // Stands outside the `try`, so a refusal keeps its own error text and stores no choice. Taking
  // the device away needs no permission.
  if (!isSubscribed) await DevicePermissionsPlugin.requestPermissions('push');
  try {
    await changeRecord(personalInfo, (present) => {
      // The record just read may already hold the token though the caller's model did not; then
      // nothing is added, and no second entry arises.
      if (isSubscribed) present.removeDevice(token);
      else if (!present.isDeviceSubscribed(token))
        present.addDevice(token, pushnotificationsmanagerhelper.getPlatform());
      return present;
    });
  } catch {
    throw new UserError(isSubscribed ? texts.DEVICE_UNSUBSCRIBE_FAIL : texts.DEVICE_SUBSCRIBE_FAIL);
  } finally {
    // Runs after a failed save too, and the error still reaches the caller. The value is the new
    // choice: a device that was subscribed gets 300, otherwise 200.
    const action = isSubscribed ? manager.USER_UNSUBSCRIBE : manager.USER_SUBSCRIBE;
    manager.updateStoredAction(session.getPlayerData()?.fullUserName ?? '', token, action);
  }
  return isSubscribed ? common.deviceUnsubscribeSuccess : common.deviceSubscribeSuccess;
};
