import { PlayerPart, players } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import type { FriendInvitation } from 'site/externalServices/qb/js/models/InvitationsCollection';
import type { NotificationPreference } from 'site/externalServices/qb/js/models/NotificationPreferencesModel';
import type { PlayerService } from 'site/externalServices/qb/js/models/ServiceModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const events = [
  'JACKPOT_ALERT',
  'WINNING_WAGER',
  'SUBSCRIPTION_AUTORENEW',
  'SCANSTORE_LOW_TIER_WIN',
  'SCANSTORE_HIGH_TIER_WIN',
  'SCANSTORE_NON_WIN',
];

const channelsFor = (id: string): NotificationPreference => {
  const channel = (type: string, enabled: boolean) => [type, { type, enabled }] as const;
  return {
    id,
    channels: Object.fromEntries([channel('PUSH_CLIENT', false), channel('EMAIL', true), channel('SMS', false)]),
  };
};

const preferences = new PlayerPart('notificationPreferences', () => events.map(channelsFor));

const portal = new PlayerPart(
  'portalService',
  (): PlayerService => ({
    creationDate: null,
    lastModificationDate: null,
    serviceId: 23149,
    status: 2,
    serviceType: 5001,
    serviceGroupType: 2,
    termsAndConditionsVersion: Date.now(),
    firstLoginDone: true,
  }),
);

interface SentInvitation extends FriendInvitation {
  status: 'PENDING' | 'REGISTERED';
  date: number;
}

const campaigns = [
  { type: '1', name: 'Invite a friend', status: 'ACTIVE' },
  { type: '2', name: 'Summer friends', status: 'CLOSED' },
];

const invitations = new PlayerPart<SentInvitation[]>('invitations', ({ profile }) =>
  profile.userName === 'Demo'
    ? [{ type: '1', name: 'Robin', email: 'robin@example.com', status: 'PENDING', date: Date.now() - 86_400_000 }]
    : [],
);

const invite = (request: InterceptedRequest) => {
  const friends = bodyOf<FriendInvitation[]>(request);
  const earlier = invitations.of();
  for (const { email } of friends) {
    if (players.findByEmail(email)) throw new Refusal('FRIEND_ALREADY_REGISTERED');
    if (earlier.some((one) => one.email === email)) throw new Refusal('DUPLICATED_INVITATION');
  }
  const date = Date.now();
  invitations.put([...friends.map((friend) => ({ ...friend, status: 'PENDING' as const, date })), ...earlier]);
  return { body: friends };
};

/** How the player is reached, the portal's record of the player, and the friends who were invited. */
export const initialize = () => {
  const preferencesPath = '/players/self/notifications-preferences';
  answer({
    verb: 'GET',
    path: preferencesPath,
    reply: () => ({ body: { notificationPreferences: preferences.of() } }),
  });
  answer({
    verb: 'PUT',
    path: preferencesPath,
    reply: (request) => ({ body: { notificationPreferences: preferences.put(bodyOf(request)) } }),
  });
  answer({ verb: 'GET', path: '/players/self/services', reply: () => ({ body: [portal.of()] }) });
  answer({
    verb: 'PUT',
    path: '/players/self/services/:id',
    reply: (request) => ({ body: merge(portal.of(), bodyOf(request)) }),
  });
  answer({ verb: 'GET', path: '/v1/invitations', reply: () => ({ body: campaigns }) });
  answer({
    verb: 'GET',
    path: '/players/self/invitations',
    reply: () => ({ body: { invitations: invitations.of() } }),
  });
  answer({ verb: 'POST', path: '/players/self/invitations', reply: invite });
};
