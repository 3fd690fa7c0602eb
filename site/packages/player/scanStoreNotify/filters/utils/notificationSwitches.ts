/*
 * Works out what the notification panel shows: the switches for ticket pushes, and a reason if the
 * player cannot choose. The preferences are narrowed to the configured types, and the reason comes
 * from the first check that fails: the player, then the device, then whether any preference is
 * left.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { NotificationPreferencesCollection } from 'site/externalServices/qb/js/models/NotificationPreferencesCollection';
import type { PushNotifPersonalInfoModel } from 'site/externalServices/qb/js/models/PushNotifPersonalInfoModel';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { deviceStateOf } from 'site/packages/pushnotifications/js/utils/deviceSubscription';
import type { NotificationSwitches } from '../templates/AdvancedNotificationTmpl';

interface Known {
  preferences: NotificationPreferencesCollection;
  /** Only where players sign in. */
  player?: PushNotifPersonalInfoModel;
}

/**
 * A configured type need only be a part of the id, so a type SCANSTORE would take in
 * SCANSTORE_NON_WIN.
 */
const ticketPreferences = ({ models }: NotificationPreferencesCollection) =>
  models.filter(({ id }) => mobileconfig.scanStorePushNotificationTypes.some((type) => String(id).includes(type)));

/** Why the player cannot choose; nothing where that is possible. */
const troubleWith = ({ preferences, player }: Known) => {
  const texts = common.PushNotifications;
  // With sign-in both names must be filled; without it the session decides.
  const isKnown = mobileconfig.allowLogin
    ? player?.get('firstName') && player.get('lastName')
    : session.isAuthenticated();
  if (!isKnown) return texts.ERROR_GETTING_NOTIF_PREF;
  const state = deviceStateOf(mobileconfig.allowLogin ? player : undefined);
  if (!state.isSubscribed) return state.reason;
  return ticketPreferences(preferences).length ? undefined : texts.ERROR_GETTING_NOTIF_PREF;
};

/** What the player may choose about pushes for kept tickets. */
export const notificationSwitches = (known: Known): NotificationSwitches => {
  const labels: Record<string, unknown> = common;
  // Switches are listed even beside a reason, which the template then shows instead. An id without
  // a text is its own label, and a missing push channel counts as off.
  return {
    errorMessage: troubleWith(known),
    notifications: ticketPreferences(known.preferences).map((preference) => ({
      id: String(preference.id),
      value: String(labels[String(preference.id)] ?? preference.id),
      isOn: preference.get('channels')?.PUSH_CLIENT?.enabled ?? false,
    })),
  };
};
