import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { recordOf } from 'site/externalServices/qb/js/mock/records';
import type { InboxNotification } from 'site/externalServices/qb/js/models/NotificationModel';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const day = 86_400_000;
const path = '/v2/players/self/notifications';

const sent = [
  { channel: 'EMAIL_CHANNEL', type: 'LoyaltyMonthlyStatement', subject: 'Your points this month', days: 1 },
  { channel: 'EMAIL_CHANNEL', type: 'SUBSCRIPTION_AUTORENEW', subject: 'Your subscription was renewed', days: 6 },
  { channel: 'EMAIL_CHANNEL', type: 'LoyaltyMonthlyStatement', subject: 'Your points last month', days: 31 },
  { channel: 'PLAYER_PORTAL_CHANNEL', type: 'WINNING_WAGER', subject: 'You have won', days: 2 },
  { channel: 'PUSH_CHANNEL', type: 'JACKPOT_ALERT', subject: 'The Powerball jackpot is up', days: 3 },
];

const demoInbox = (address = '') =>
  sent.map(({ channel, type, subject, days }, index): InboxNotification => {
    const externalId = `MSG${1000 + index}`;
    return {
      status: 'Delivered',
      channel,
      parameters: { read: 'false', deviceKey: '1', priority: '1', extNotificationKey: externalId },
      id: `${externalId}:::${channel}:::1`,
      type,
      date: Date.now() - days * day,
      destinationAddress: address,
      subject,
      body: null,
      from: 'no-reply@lottery.example.com',
      priority: '1',
      read: index > 1,
      deviceKey: '1',
      externalId,
    };
  });

const inbox = new PlayerPart('inbox', ({ profile, personalInfo }) =>
  profile.userName === 'Demo' ? demoInbox(personalInfo.emails.PERSONAL.address) : [],
);

const list = (request: InterceptedRequest) => {
  const channel = request.query.get('channel');
  const wanted = inbox
    .of()
    .filter((notification) => !channel || notification.channel === channel)
    .filter(({ date }) => inRange(request, Number(date)));
  const { items, envelope } = pageOf(request, wanted, 100);
  return { body: { ...envelope, notifications: items } };
};

const known = ({ parameters }: InterceptedRequest) => recordOf(inbox.of(), parameters.id, 'NOTIFICATION_NOT_FOUND');

const remove = (request: InterceptedRequest) => {
  const gone = known(request);
  inbox.put(inbox.of().filter((notification) => notification !== gone));
  return { body: gone };
};

export const initialize = () => {
  answer({ verb: 'GET', path, reply: list });
  answer({
    verb: 'GET',
    path: `${path}/:id`,
    // Lists come without the long texts.
    async reply(request) {
      const { longMessage } = await import('./longMessage');
      const notification = known(request);
      return { body: { ...notification, body: longMessage(notification.subject) } };
    },
  });
  answer({ verb: 'PUT', path: `${path}/:id`, reply: (request) => ({ body: merge(known(request), bodyOf(request)) }) });
  answer({ verb: 'DELETE', path: `${path}/:id`, reply: remove });
};
