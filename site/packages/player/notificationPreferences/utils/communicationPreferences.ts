import type {
  Blackout,
  CommunicationPreferences,
  MessageType,
} from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';

/** How messages reach the player, with the names by which one of them is preferred. */
export const channels = { sms: 'SMS', email: 'EMAIL', pushClients: 'PUSH_CLIENT' } as const;
export type Channel = keyof typeof channels;
export const channelNames = Object.keys(channels) as Channel[];

/** The times without messages: the player's own and the lottery's. */
export type BlackoutName =
  | 'smsPersonalBlackoutTime'
  | 'pushClientPersonalBlackoutTime'
  | 'smsGlobalBlackoutTime'
  | 'pushClientGlobalBlackoutTime';

export const switchMessage = (
  preferences: CommunicationPreferences,
  channel: Channel,
  type: MessageType,
  isOn: boolean,
) => {
  preferences[channel] = { ...preferences[channel], [type]: isOn };
};

const midnight = '00:00';

export const setBlackout = (
  preferences: CommunicationPreferences,
  name: BlackoutName,
  { startTime, endTime }: Omit<Blackout, 'enabled'>,
) => {
  preferences[name] = { enabled: startTime !== midnight || endTime !== midnight, startTime, endTime };
};

/** "07:05", as entered; 75 minutes are an hour and a quarter. */
export const clockTime = (hours: number, minutes: number) => {
  const time = hours * 60 + minutes;
  return [Math.floor(time / 60) % 24, time % 60].map((part) => String(part).padStart(2, '0')).join(':');
};
