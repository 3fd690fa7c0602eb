import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

const statuses = 'ACTIVE,EXPIRED,CANCELED,PENDING,TERMINATED';

/** The list that was read last. It belongs to a player. */
let known: readonly SubscriptionModel[] | undefined;
/** The change under way: until it is saved or refused, nobody knows what holds. */
let saving: Promise<unknown> = Promise.resolve();
const forget = () => {
  known = undefined;
};
messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, {}, named({ forget }));

/** Every game that can be had for a run of draws, be it that it takes no new ones at the moment. */
const gameNames = () =>
  gameconfigmanager
    .getAllGames()
    .filter(({ subscriptionRules }) => subscriptionRules.durations?.length)
    .map(({ apiName }) => apiName);

const firstDraw = (subscription: SubscriptionModel) =>
  Number(subscription.getStartDate() || subscription.get('created') || 0);

/** The player's subscriptions, the latest first. */
export const readSubscriptions = async () => {
  await Promise.all([saving, gameconfigloader.loadGameRuleSets()]);
  const { model } = await externalservicemanager.getSubscriptions(statuses, gameNames().join(','));
  known = [...model.models].sort((one, other) => firstDraw(other) - firstDraw(one));
  return known;
};

/** It may have been bought since the list was read. */
export const findSubscription = async (id: string) => {
  await saving;
  const ofThisId = (subscription: SubscriptionModel) => String(subscription.id) === id;
  const found = known?.find(ofThisId) ?? (await readSubscriptions()).find(ofThisId);
  if (!found) throw new UserError(common.subscriptionCannotBeFound);
  return found;
};

/** Whether it goes on at its end. */
export const setContinuousPlay = (subscription: SubscriptionModel, autoRenew: boolean) => {
  const before = subscription.get('autoRenew') ?? false;
  subscription.set('autoRenew', autoRenew);
  const saved = externalservicemanager.updateSubscription(subscription).catch((error) => {
    subscription.set('autoRenew', before);
    // The platform may have taken it all the same.
    known = undefined;
    throw error;
  });
  saving = saved.catch(() => undefined);
  return saved;
};

export const isActive = (subscription: SubscriptionModel) => subscription.get('status') === 'ACTIVE';
