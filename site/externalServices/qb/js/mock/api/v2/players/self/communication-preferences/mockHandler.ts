/*
 * Keeps each demo player's choices about e-mail, text and push messages, and merges partial
 * changes into them. A change that turns on a text message is checked first against the phone
 * numbers in the player's personal information.
 */
import { PlayerPart, signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import type { CommunicationPreferences } from 'site/externalServices/qb/js/models/CommunicationPreferencesModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const path = '/players/self/communication-preferences';
/**
 * A function, so that the four blackout times below are separate objects and not one shared by
 * all.
 */
const noBlackout = () => ({ enabled: false, startTime: '00:00', endTime: '00:00' });

const preferences = new PlayerPart(
  'communicationPreferences',
  (): CommunicationPreferences => ({
    preferredChannel: 'EMAIL',
    pushClients: { MAINTENANCE: false, ALERT: true, ALARM: false, PROMOTION: false },
    sms: { MAINTENANCE: true, ALERT: true, ALARM: false, PROMOTION: false },
    email: { MAINTENANCE: true, ALERT: true, ALARM: false, PROMOTION: true },
    smsVerified: false,
    emailVerified: false,
    emailFormat: 'HTML',
    smsPersonalBlackoutTime: noBlackout(),
    smsGlobalBlackoutTime: noBlackout(),
    pushClientPersonalBlackoutTime: noBlackout(),
    pushClientGlobalBlackoutTime: noBlackout(),
  }),
);

const save = (request: InterceptedRequest) => {
  const changes = bodyOf<Partial<CommunicationPreferences>>(request);
  const hasMobile = Boolean(signedIn().personalInfo.phones?.MOBILE?.number);
  // Without a mobile number, sms: { ALERT: true } is refused, while sms: { ALERT: false } or a
  // change without sms passes. This comes before the merge, so nothing of a refused request is
  // kept.
  if (!hasMobile && Object.values(changes.sms ?? {}).includes(true)) throw new Refusal('MOBILE_PHONE_NOT_DEFINED');
  return { body: merge(preferences.of(), changes) };
};

export const initialize = () => {
  answer({ verb: 'GET', path, reply: () => ({ body: preferences.of() }) });
  answer({ verb: 'PUT', path, reply: save });
};
