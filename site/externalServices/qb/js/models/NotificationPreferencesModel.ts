import { BaseModel } from 'site/js/models/BaseModel';

interface Channel {
  /** "PUSH_CLIENT", "EMAIL" or "SMS". */
  type: string;
  enabled: boolean;
}

/** Through which channels the player hears of one kind of event. */
export interface NotificationPreference {
  id: string;
  /** The group of events it belongs to. */
  notificationType: string;
  /** The player cannot choose. */
  required: boolean;
  channels: Record<string, Channel>;
}

export class NotificationPreferencesModel extends BaseModel<NotificationPreference> {}
