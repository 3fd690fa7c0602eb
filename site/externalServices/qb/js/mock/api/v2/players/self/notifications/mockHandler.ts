/*
 * Keeps an inbox for each demo player and lists, opens, changes and removes its notifications.
 * Lists are filtered by channel and date and then cut into pages. The long text is not part of the
 * inbox: it is made from the subject when one notification is opened.
 */
import { PlayerPart } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { merge } from 'site/externalServices/qb/js/mock/merge';
import { inRange, pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { recordOf } from 'site/externalServices/qb/js/mock/records';
import type { InboxNotification } from 'site/externalServices/qb/js/models/NotificationModel';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';

const hour = 3_600_000;
const path = '/v2/players/self/notifications';

/** Of the monthly statements by their age in hours, and of a renewal that did not arrive. */
const demoInbox = (address = '') =>
  [24, 26, 31, 230, 294].map((age, index): InboxNotification => {
    // The fourth, 230 hours old, is the renewal; the others are statements.
    const isRenewal = index === 3;
    const channel = 'EMAIL_CHANNEL';
    // The first becomes MSG1000, with the id MSG1000:::EMAIL_CHANNEL:::1.
    const externalId = `MSG${1000 + index}`;
    const priority = isRenewal ? '0' : '1';
    return {
      status: isRenewal ? 'Error' : 'Delivered',
      channel,
      parameters: { read: 'false', deviceKey: '1', priority, extNotificationKey: externalId },
      id: `${externalId}:::${channel}:::1`,
      type: isRenewal ? 'SUBSCRIPTION_AUTORENEW' : 'LoyaltyMonthlyStatement',
      date: Date.now() - age * hour,
      destinationAddress: address,
      subject: isRenewal ? 'SUBSCRIPTION_AUTORENEW' : 'LoyaltyMonthlyStatement notification',
      body: null,
      from: 'no-reply@lottery.example.com',
      priority,
      read: false,
      deviceKey: '1',
      externalId,
    };
  });

const inbox = new PlayerPart('inbox', ({ profile, personalInfo }) =>
  profile.userName === 'Demo' ? demoInbox(personalInfo.emails.PERSONAL.address) : [],
);

const list = (request: InterceptedRequest) => {
  const channel = request.query.get('channel');
  // Without a channel in the query, notifications of every channel pass.
  const wanted = inbox
    .of()
    .filter((notification) => !channel || notification.channel === channel)
    .filter(({ date }) => inRange(request, Number(date)));
  // Both filters have to run before this, or pages would be cut from notifications that are not
  // wanted.
  const { items, envelope } = pageOf(request, wanted, 100);
  return { body: { ...envelope, notifications: items } };
};

const known = ({ parameters }: InterceptedRequest) => recordOf(inbox.of(), parameters.id, 'NOTIFICATION_NOT_FOUND');

const remove = (request: InterceptedRequest) => {
  const gone = known(request);
  // Compares the object itself, so exactly the one found above goes.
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
      // Imported only on opening a notification, so lists do without this module.
      const { longMessage } = await import('./longMessage');
      const notification = known(request);
      // The text goes into a copy; the kept notification still has body null, and lists stay
      // short.
      return { body: { ...notification, body: longMessage(notification.subject) } };
    },
  });
  answer({ verb: 'PUT', path: `${path}/:id`, reply: (request) => ({ body: merge(known(request), bodyOf(request)) }) });
  answer({ verb: 'DELETE', path: `${path}/:id`, reply: remove });
};
