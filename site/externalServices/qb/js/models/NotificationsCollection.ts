/*
 * Loads inbox messages and keeps the address of the following page beside them. parse() does both,
 * so `nextPageUrl` belongs to the latest reply parsed.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type InboxNotification, NotificationModel } from './NotificationModel';

/** Newest first. */
export class NotificationsCollection extends BaseCollection<NotificationModel> {
  nextPageUrl: string | null = null;

  override get model() {
    return NotificationModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/notifications`;
  }

  override parse(reply: { notifications?: InboxNotification[]; nextPageUrl?: string | null }) {
    // Reset on each reply, so the last page leaves no old address behind.
    this.nextPageUrl = reply.nextPageUrl ?? null;
    // A null date counts as 0 and therefore comes last.
    return readRecords<InboxNotification>(reply.notifications, 'id').sort(
      (one, other) => Number(other.date) - Number(one.date),
    );
  }
}
