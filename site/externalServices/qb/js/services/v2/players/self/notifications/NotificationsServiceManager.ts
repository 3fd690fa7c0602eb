import { NotificationModel } from 'site/externalServices/qb/js/models/NotificationModel';
import { NotificationsCollection } from 'site/externalServices/qb/js/models/NotificationsCollection';
import { type RequestOptions, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { replyTo } from 'site/externalServices/qb/js/utils/request';
import { PaginationManager } from 'site/js/utils/managers/PaginationManager';
import { common } from 'site/nls/i18n';

const readInbox = (notifications: NotificationsCollection, options: RequestOptions = {}) =>
  replyTo<NotificationsCollection>(
    options,
    (sent) => notifications.fetch(sent),
    (failure) => new ServiceError(common.messagesFetchError, failure),
  );

/** What is sent is a copy: a failure changes nothing on the screen. */
const changed = (notification: NotificationModel, options: RequestOptions, text: string) => {
  const copy = new NotificationModel(structuredClone(notification.attributes));
  return replyTo<NotificationModel>(
    options,
    (sent) => (options.type === 'DELETE' ? copy.destroy(sent) : copy.save(null, sent)),
    (failure) => new ServiceError(text, failure),
  );
};

/** The player's messages. Their failures start no mode, and have texts of their own. */
export const NotificationsServiceManager = {
  /** Of one channel, when it is named. */
  getNotifications: (channel?: string) =>
    readInbox(new NotificationsCollection(), channel ? { data: { size: 100, channel } } : {}),

  /** With its text, which lists leave out. */
  getNotification: (id: string) =>
    replyTo<NotificationModel>(
      { url: `${new NotificationsCollection().url()}/${encodeURIComponent(id)}` },
      (options) => new NotificationModel({ id }).fetch(options),
      (failure) => new ServiceError(common.messagesFetchError, failure),
    ),

  /** Goes through the inbox, two days at a time. */
  setNotificationsPagination: () =>
    new PaginationManager({ collection: NotificationsCollection, load: readInbox, period: 48 }),

  async deleteNotification(notification?: NotificationModel) {
    if (!notification) throw new ServiceError(common.messagesDeleteError);
    return changed(notification, { type: 'DELETE' }, common.messagesDeleteError);
  },

  setAsRead(notification: NotificationModel) {
    const parameters = notification.get('parameters');
    notification.set({ read: true, ...(parameters && { parameters: { ...parameters, read: 'true' } }) });
    return changed(notification, { type: 'PUT' }, common.messagesUpdateError);
  },
};
