import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

type Messages = Record<'ALARM' | 'ALERT' | 'MAINTENANCE' | 'PROMOTION', boolean>;
/** From "HH:MM" to "HH:MM". */
interface Blackout {
  enabled: boolean;
  startTime: string;
  endTime: string;
}

/** Which messages the player gets by which channel, and when none. */
export interface CommunicationPreferences {
  preferredChannel: string;
  email: Messages;
  sms: Messages;
  pushClients: Messages;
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
