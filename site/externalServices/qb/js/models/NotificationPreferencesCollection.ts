/*
 * Loads the player's notification preferences, one model for each kind of event.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type NotificationPreference, NotificationPreferencesModel } from './NotificationPreferencesModel';

export class NotificationPreferencesCollection extends BaseCollection<NotificationPreferencesModel> {
  override get model() {
    return NotificationPreferencesModel;
  }

  override url() {
    return `${mobileconfig.serviceHost}v1/players/self/notifications-preferences`;
  }

  override parse(reply: { notificationPreferences?: NotificationPreference[] } | NotificationPreference[]) {
    // The list may come bare or under `notificationPreferences`, so its shape is tested first;
    // both ways end in the same reader, with `id` as the key.
    return readRecords<NotificationPreference>(Array.isArray(reply) ? reply : reply.notificationPreferences, 'id');
  }
}
