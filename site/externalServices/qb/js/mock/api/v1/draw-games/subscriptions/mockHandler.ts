/*
 * Lists, sells and changes the subscriptions in the player's ledger. A purchase goes through
 * `buy`, while a change is written straight into the kept record. That a subscription has run out
 * is not stored but worked out by `current` whenever one is listed or updated.
 */
import { buy } from 'site/externalServices/qb/js/mock/buying';
import { ledger, type Subscription } from 'site/externalServices/qb/js/mock/ledger';
import { pageOf } from 'site/externalServices/qb/js/mock/pageOf';
import { type SentSubscription, subscriptionItem } from 'site/externalServices/qb/js/mock/purchases';
import { recordOf } from 'site/externalServices/qb/js/mock/records';
import type { InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf, failure, passingFailure, sale } from 'site/js/mock/MockHandler';

const path = '/v1/draw-games/subscriptions';

/** It ends with its last draw. */
const current = (subscription: Subscription): Subscription => {
  // Takes the last entry for the latest draw, so `drawTimes` has to be in ascending order. Without
  // any draw the time is 0, and the subscription counts as over.
  const isOver = (subscription.drawTimes.at(-1) ?? 0) < Date.now();
  // The expired one is a copy, so the ledger still says ACTIVE. Any other status stays as it is.
  return isOver && subscription.status === 'ACTIVE' ? { ...subscription, status: 'EXPIRED' } : subscription;
};

const list = (request: InterceptedRequest) => {
  // A missing or empty filter lets everything through; otherwise 'ACTIVE,EXPIRED' matches either
  // status.
  const isWanted = (name: string, value: string | null) => {
    const wanted = request.query.get(name);
    return !wanted || wanted.split(',').includes(value ?? '');
  };
  // `current` has to run before the filter, or a request for EXPIRED would miss those still kept
  // as ACTIVE.
  const subscriptions = ledger
    .of()
    .subscriptions.map(current)
    .filter(({ status, wager }) => isWanted('statuses', status) && isWanted('game-names', wager.gameName));
  const { items, envelope } = pageOf(request, subscriptions);
  return { body: { ...envelope, subscriptions: items } };
};

const activate = (request: InterceptedRequest) => {
  const subscription = bodyOf<SentSubscription>(request);
  const order = buy({ requestId: subscription.wager.requestId, items: [subscriptionItem(subscription)] });
  return { body: order.items[0]?.data };
};

/** Only whether it goes on at its end is the player's to change. */
const update = (request: InterceptedRequest) => {
  const subscription = recordOf(ledger.of().subscriptions, request.parameters.id, 'SUBSCRIPTION_NOT_FOUND');
  // A body without `autoRenew` switches renewal off.
  const { autoRenew = false } = bodyOf<SentSubscription>(request);
  return { body: current(Object.assign(subscription, { autoRenew, lastModified: Date.now() })) };
};

export const initialize = () => {
  answer({ verb: 'GET', path, reply: list });
  sale({ verb: 'POST', path, reply: activate });
  answer({ verb: 'PUT', path: `${path}/:id`, reply: update });
  failure('failureOfSubmittedSubscription', { verb: 'POST', path, timesOut: true });
  passingFailure('internalServerErrorOnSubscriptionSubmission', { verb: 'POST', path });
};
