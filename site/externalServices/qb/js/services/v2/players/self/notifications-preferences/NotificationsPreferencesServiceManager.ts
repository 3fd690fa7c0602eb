/*
 * Reads a player's notification preferences, writes them back, and can switch the channels in
 * bulk. The bulk switch chains the other two methods: it reads the list, rewrites its records with
 * `switched`, refills the collection that was read and saves that same collection. `ofThePhone`
 * has to be the same for the read and the write, since it decides the contact in both addresses. A
 * failed read rejects before anything is written.
 */
import type { Method, SyncOptions } from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { NotificationPreferencesCollection } from 'site/externalServices/qb/js/models/NotificationPreferencesCollection';
import type { NotificationPreference } from 'site/externalServices/qb/js/models/NotificationPreferencesModel';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { read, replyTo, serviceError } from 'site/externalServices/qb/js/utils/request';

const update = 'ERROR.KTS.Player.PersonalInfo.UpdatePersonalInfo';
const noDevice = 'PUSH_CLIENT_NOT_DEFINED';

/** The list by event, or the record by channel. */
interface Preferences {
  url(): string;
  sync(method: Method, preferences: unknown, options: SyncOptions): unknown;
}

/** The contact by which the platform reaches a player who has only the phone. */
const addressOf = (preferences: Preferences, ofThePhone: boolean) =>
  ExternalServiceUrlBuilder.buildUrl(preferences.url(), {
    'contact-type-id': mobileconfig.convenience || ofThePhone ? 4 : undefined,
  });

/** All channels but text messages. */
const switched = (preference: NotificationPreference, enabled: boolean): NotificationPreference => {
  // A record on this list passes through as the same object with all its channels, so the write
  // repeats it unchanged.
  if (mobileconfig.scanStorePushNotificationTypes.includes(preference.id)) return preference;
  // Text messages are left out of the record instead of getting a value: EMAIL false and SMS true,
  // switched on, become EMAIL true alone.
  const others = Object.values(preference.channels).filter(({ type }) => type !== 'SMS');
  return { ...preference, channels: Object.fromEntries(others.map((one) => [one.type, { ...one, enabled }])) };
};

export const NotificationsPreferencesServiceManager = {
  getNotificationPreferences(ofThePhone = false) {
    const preferences = new NotificationPreferencesCollection();
    return read(preferences, 'ERROR.KTS.Player.PersonalInfo.GetPersonalInfo', {
      url: addressOf(preferences, ofThePhone),
    });
  },

  /** They are written whole, or `attrs` in their place. */
  saveNotificationPreferences: <P extends Preferences>(preferences: P, attrs?: object, ofThePhone = false) =>
    replyTo<P>(
      { url: addressOf(preferences, ofThePhone), ...(attrs && { attrs }) },
      ({ success, error, ...options }) =>
        preferences.sync('update', preferences, {
          ...options,
          // A Backbone collection has no `save`, so `sync` is called directly. Its callbacks start
          // with the response or the request, while those of `fetch` and `save` start with the
          // model; the wrappers put it in front.
          success: (response) => success?.(preferences, response, options),
          error: (request) => error?.(preferences, request, options),
        }),
      (failure) => {
        const isNoDevice = ResponseParser.getReasonCode(failure.request ?? {}) === noDevice;
        // A phone that is not registered for push gets a text of its own; other reasons share the
        // general one.
        return serviceError(isNoDevice ? `${update}.${noDevice}` : update, failure);
      },
    ),

  /** Switches every channel but text messages on or off, for all events but those of scanned tickets. */
  async updateNotificationPreferences(enabled: boolean, ofThePhone = false) {
    const { model } = await NotificationsPreferencesServiceManager.getNotificationPreferences(ofThePhone);
    // The collection has to be refilled before the save, because the save sends the collection
    // itself.
    model.reset(model.models.map(({ attributes }) => switched(attributes as NotificationPreference, enabled)));
    return NotificationsPreferencesServiceManager.saveNotificationPreferences(model, undefined, ofThePhone);
  },
};
