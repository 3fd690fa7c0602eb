/*
 * Lists, starts, retries and changes subscriptions to draw games. Starting one is a purchase: the
 * wager inside it gets a request id, the device risk options are gathered, and only then is the
 * subscription written. A retry strips what an earlier attempt left behind and takes the same
 * path. A change is an ordinary write whose reply also passes through `unrefused`.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { SubscriptionParametersModel } from 'site/externalServices/qb/js/models/SubscriptionParametersModel';
import { SubscriptionsCollection } from 'site/externalServices/qb/js/models/SubscriptionsCollection';
import { GamingSystemManager } from 'site/externalServices/qb/js/services/v1/gaming-system/GamingSystemManager';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { readAllPages } from 'site/externalServices/qb/js/utils/readAllPages';
import { read, unrefused, withDeviceRisk, write, writePurchase } from 'site/externalServices/qb/js/utils/request';

const keys = {
  get: 'ERROR.KTS.DrawGames.Subscriptions.GetSubscriptions',
  activate: 'ERROR.KTS.DrawGames.Subscriptions.ActivateSubscription',
  update: 'ERROR.KTS.DrawGames.Subscriptions.UpdateSubscription',
} as const;

export const SubscriptionsServiceManager = {
  /** All of them, also those that are over. Both are lists with commas. */
  getSubscriptions(statuses: string, gameNames: string) {
    const subscriptions = new SubscriptionsCollection();
    const query = { statuses, 'game-names': gameNames, size: 100 };
    const url = ExternalServiceUrlBuilder.buildUrl(subscriptions.url(), query);
    return readAllPages(subscriptions, 'subscriptions', keys.get, { url });
  },

  /** The request id stays with the wager: a second attempt is the same purchase. */
  async activateSubscription(subscription: SubscriptionModel) {
    const wager = subscription.get('wager');
    // Awaited before anything else: if no id can be fetched, this throws and no purchase is sent.
    if (wager) await GamingSystemManager.identify(wager);
    const options = await withDeviceRisk(subscription, keys.activate);
    return writePurchase(subscription, keys.activate, options);
  },

  // Works on the model it is given, so the caller's subscription loses these fields too. The
  // wager's `requestId` is not among them: if it is still set, `identify` keeps it and this
  // attempt carries the same id as the last.
  retrySubscription(subscription: SubscriptionModel) {
    for (const name of ['id', 'parentId'] as const) subscription.unset(name);
    for (const name of ['id', 'serialNumber', 'discountAmount', 'drawIds'] as const) {
      subscription.get('wager')?.unset(name);
    }
    return SubscriptionsServiceManager.activateSubscription(subscription);
  },

  updateSubscription: async (subscription: SubscriptionModel) =>
    unrefused(await write(subscription, keys.update), keys.update),

  getSubscriptionParameters: (gameName: string) =>
    read(new SubscriptionParametersModel(), keys.get, {
      url: `${mobileconfig.drawGamesServiceHost}/subscription-parameters/${gameName}`,
      localstorage: {
        key: `subscription-params-${gameName}`,
        maxRefresh: mobileconfig.apiCacheTTL.subscriptionParameters,
      },
    }),
};
