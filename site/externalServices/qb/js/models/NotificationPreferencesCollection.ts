import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { recordsOf } from 'site/js/utils/common/records';
import { type NotificationPreference, NotificationPreferencesModel } from './NotificationPreferencesModel';

export class NotificationPreferencesCollection extends BaseCollection<NotificationPreferencesModel> {
  override get model() {
    return NotificationPreferencesModel;
  }

  override url() {
    return `${mobileconfig.serviceHost}v1/players/self/notifications-preferences`;
  }

  override parse(reply: { notificationPreferences?: NotificationPreference[] } | NotificationPreference[]) {
    return recordsOf<NotificationPreference>(Array.isArray(reply) ? reply : reply.notificationPreferences, 'id');
  }
}
