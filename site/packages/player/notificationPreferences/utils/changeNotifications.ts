import { NotificationPreferencesCollection } from 'site/externalServices/qb/js/models/NotificationPreferencesCollection';
import type { NotificationPreference } from 'site/externalServices/qb/js/models/NotificationPreferencesModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { changeRecord, type RecordSource } from 'site/packages/player/utils/changeRecord';

const notifications: RecordSource<readonly NotificationPreference[]> = {
  read: async () =>
    (await externalservicemanager.getNotificationPreferences()).model.models.map(
      ({ attributes }) => attributes as NotificationPreference,
    ),
  async write(preferences) {
    await externalservicemanager.saveNotificationPreferences(new NotificationPreferencesCollection([...preferences]));
    return preferences;
  },
};

/** Changes for some kinds of events, by their ids, how the player hears of them. */
export const changeNotifications = <Choice>(
  choices: ReadonlyMap<string, Choice>,
  change: (preference: NotificationPreference, choice: Choice) => NotificationPreference,
) =>
  changeRecord(notifications, (present) => {
    // There was a list to choose from; an empty one must not take its place.
    if (!present.length) throw new Error('The preferences are missing.');
    return present.map((preference) => {
      const choice = choices.get(preference.id);
      return choice === undefined ? preference : change(preference, choice);
    });
  });

/** Switches the pushes for an event on or off. */
export const withPush = (preference: NotificationPreference, enabled: boolean): NotificationPreference => ({
  ...preference,
  channels: { ...preference.channels, PUSH_CLIENT: { type: 'PUSH_CLIENT', enabled } },
});

/** One channel for an event: choosing it switches the others off. */
export const byChannel = (preference: NotificationPreference, chosen: string): NotificationPreference => {
  const types = new Set([...Object.values(preference.channels).map(({ type }) => type), chosen]);
  const channels = Array.from(types, (type) => [type, { type, enabled: type === chosen }]);
  return { ...preference, channels: Object.fromEntries(channels) };
};
