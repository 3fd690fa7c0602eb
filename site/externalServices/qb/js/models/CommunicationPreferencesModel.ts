import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export type MessageType = 'ALARM' | 'ALERT' | 'MAINTENANCE' | 'PROMOTION';
type Messages = Partial<Record<MessageType, boolean>>;
/** From "HH:MM" to "HH:MM"; both at midnight is none. */
export interface Blackout {
  enabled: boolean;
  startTime: string;
  endTime: string;
}

/** Which messages the player gets by which channel, and when none. */
export interface CommunicationPreferences {
  preferredChannel: string;
  /** None for a channel that the player does not have. */
  email?: Messages | null;
  sms?: Messages | null;
  pushClients?: Messages | null;
  emailVerified: boolean;
  smsVerified: boolean;
  emailFormat: string;
  smsPersonalBlackoutTime: Blackout;
  smsGlobalBlackoutTime: Blackout;
  pushClientPersonalBlackoutTime: Blackout;
  pushClientGlobalBlackoutTime: Blackout;
}

export class CommunicationPreferencesModel extends BaseModel<CommunicationPreferences> {
  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/communication-preferences`;
  }
}
