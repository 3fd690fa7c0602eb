/*
 * Answers for how a player is notified, for the portal's service record and for the invitations
 * sent to friends. Each of the three is a part of the player with a starting value, which handlers
 * read with of() and change by merging into it or with put(). Invitations also reach across
 * players: completeInvitations takes a new player and marks the pending ones that other players
 * have sent to that address.
 */
import {
  type DemoPlayer,
  mockstate,
  PlayerPart,
  players,
  sameName,
} from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import type { FriendInvitation, SentInvitation } from 'site/externalServices/qb/js/models/InvitationsCollection';
import type { NotificationPreference } from 'site/externalServices/qb/js/models/NotificationPreferencesModel';
import type { PlayerService } from 'site/externalServices/qb/js/models/ServiceModel';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, failure } from 'site/js/mock/MockHandler';

const day = 86_400_000;

/** By their groups. */
const events = {
  Draw: ['HostEventJackpot', 'HostEventWinningNumbers'],
  Reward: ['BirthdayMail', 'PointsExpiryWarning', 'LoyaltyMonthlyStatement'],
  Ticket: ['SCANSTORE_LOW_TIER_WIN', 'SCANSTORE_HIGH_TIER_WIN', 'SCANSTORE_NON_WIN'],
  Maintenance: ['SystemMaintenance'],
};

const preferenceFor = (id: string, notificationType: string): NotificationPreference => {
  // The "as const" keeps each pair a tuple, so that Object.fromEntries can tell the key's type
  // from that of the value.
  const channel = (type: string, enabled: boolean) => [type, { type, enabled }] as const;
  return {
    id,
    notificationType,
    required: id === 'LoyaltyMonthlyStatement',
    channels: Object.fromEntries([channel('PUSH_CLIENT', false), channel('EMAIL', true), channel('SMS', false)]),
  };
};

/**
 * Flattens the groups into one list of nine, in which the group's key becomes the type:
 * HostEventJackpot is of type Draw.
 */
const firstPreferences = () => ({
  notificationPreferences: Object.entries(events).flatMap(([type, ids]) => ids.map((id) => preferenceFor(id, type))),
});
const preferences = new PlayerPart('notificationChannels', firstPreferences);

/** A phone that gets push messages without a player has some too; nothing shows them, so they aren't kept. */
const preferencesNow = () => (mockstate().regUser ? preferences.of() : firstPreferences());

/**
 * The version of the terms is the moment at which the record is made, so it differs between
 * players.
 */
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

/**
 * Fixed and the same for everyone, unlike the invitations below.
 */
const campaigns = [
  { type: '1', name: 'Invite a friend', status: 'ACTIVE' },
  { type: '2', name: 'Winter friends', status: 'ACTIVE' },
  { type: '3', name: 'Summer friends', status: 'CLOSED' },
];

/**
 * The newest come first, an order that invite keeps by putting its own in front.
 */
const invitations = new PlayerPart<SentInvitation[]>('invitations', ({ profile }) =>
  profile.userName === 'Demo'
    ? [
        { type: '1', name: 'Robin', email: 'robin@example.com', status: 'PENDING', invitationDate: Date.now() - day },
        {
          type: '1',
          name: 'Kim',
          email: 'kim@example.com',
          status: 'REGISTERED',
          invitationDate: Date.now() - 9 * day,
          completionDate: Date.now() - 7 * day,
        },
      ]
    : [],
);

/** Whoever has invited the new player learns of it. */
export const completeInvitations = ({ personalInfo }: DemoPlayer) => {
  const { address } = personalInfo.emails.PERSONAL;
  // Looks through all players, since several may have invited the same address; each of their
  // invitations is then completed.
  const waiting = players.all.flatMap((player) => invitations.of(player)).filter(({ status }) => status === 'PENDING');
  for (const invitation of waiting.filter(({ email }) => sameName(email, address))) {
    // The invitation is changed in place and no put() follows, so this counts on of() handing out
    // the kept objects themselves.
    Object.assign(invitation, { status: 'REGISTERED', completionDate: Date.now() });
  }
};

const invite = (request: InterceptedRequest) => {
  const friends = bodyOf<FriendInvitation[]>(request);
  const earlier = invitations.of();
  // All friends are checked before anything is kept, so a refusal for one of them leaves the whole
  // list as it was.
  for (const { email } of friends) {
    if (players.findByEmail(email)) throw new Refusal('FRIEND_ALREADY_REGISTERED');
    if (earlier.some((one) => sameName(one.email, email))) throw new Refusal('DUPLICATED_INVITATION');
  }
  const invitationDate = Date.now();
  // PENDING is what completeInvitations looks for later; without it an invitation would never be
  // completed.
  invitations.put([...friends.map((friend) => ({ ...friend, status: 'PENDING', invitationDate })), ...earlier]);
  return { body: friends };
};

/** How the player is reached, the portal's record of the player, and the friends who were invited. */
export const initialize = () => {
  const preferencesPath = '/players/self/notifications-preferences';
  answer({ verb: 'GET', path: preferencesPath, reply: () => ({ body: preferencesNow() }) });
  answer({
    verb: 'PUT',
    path: preferencesPath,
    // The body is the bare list, so it is wrapped in its key to match the shape it is merged into.
    // No put() follows: keeping the change is left to merge. Without a player the merge works on
    // new defaults, and the change lasts for this reply alone.
    reply: (request) => ({ body: merge(preferencesNow(), { notificationPreferences: bodyOf(request) }) }),
  });
  failure('errorOccursWhileNotificationPreferencesAreUpdated', { verb: 'PUT', path: preferencesPath });
  answer({ verb: 'GET', path: '/players/self/services', reply: () => ({ body: [portal.of()] }) });
  answer({
    verb: 'PUT',
    path: '/players/self/services/:id',
    // The id in the path isn't looked at, because a player has just one portal record.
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
