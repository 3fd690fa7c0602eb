import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

/** A message in the player's inbox. Dates in milliseconds. */
export interface InboxNotification {
  id: string;
  externalId: string;
  type: string;
  channel: string;
  status: string;
  date: number | null;
  subject: string;
  /** Absent in lists. */
  body: string | null;
  from: string;
  destinationAddress: string;
  priority: string;
  deviceKey: string;
  read: boolean;
  parameters: { read: string; deviceKey: string; priority: string; extNotificationKey: string };
}

export class NotificationModel extends BaseModel<InboxNotification> {
  override defaults() {
    return { body: '', channel: '', subject: '', date: null, read: false };
  }

  /** Where it is changed. It is read where its list is. */
  override urlRoot() {
    return `${mobileconfig.serviceHostExact}/api/v2/players/self/notifications`;
  }
}
