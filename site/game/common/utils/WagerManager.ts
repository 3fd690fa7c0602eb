import type { SubscriptionCollection } from 'site/externalServices/qb/js/models/SubscriptionCollection';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerCollection } from 'site/externalServices/qb/js/models/WagerCollection';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { mobileapp } from 'site/js/bootstrap/namespace';

declare module 'site/js/bootstrap/namespace' {
  interface SharedModels {
    /** The wager that the player is building, whatever its game. */
    wager?: WagerModel;
    /** A subscription is being built when it holds a wager. */
    subscription?: SubscriptionModel;
    /** What was bought at once, until its receipt takes it. */
    bought?: WagerModel | SubscriptionModel;
    /** The promotional wager that comes with a purchase. */
    freeWagerModel?: WagerModel;
    [wagers: `wagersCollection-${string}`]: WagerCollection | undefined;
    [subscriptions: `subscriptionCollection-${string}`]: SubscriptionCollection | undefined;
    /** The wagers shown on playslip codes. */
    playslip?: WagerModel[];
    currentPlayslipWager?: WagerModel;
  }
}

const models = () => {
  mobileapp.models ??= {};
  return mobileapp.models;
};

/** Holds what several pages work on together: one wager and one subscription are being built in the whole app. */
export const wagermanager = {
  getWagerModel() {
    models().wager ??= new WagerModel({ multiplier: false, rows: [] });
    return models().wager as WagerModel;
  },
  putWagerModel(wager: WagerModel) {
    models().wager = wager;
  },
  deleteWagerModel() {
    delete models().wager;
  },

  getSubscriptionModel() {
    models().subscription ??= new SubscriptionModel();
    return models().subscription as SubscriptionModel;
  },
  putSubscriptionModel(subscription: SubscriptionModel) {
    models().subscription = subscription;
  },
  deleteSubscriptionModel() {
    delete models().subscription;
  },
  isSubscription: () => Boolean(models().subscription?.get('wager')),

  /** For the receipt. */
  putBought(content: WagerModel | SubscriptionModel) {
    models().bought = content;
  },
  /** Once: nobody is thanked again. */
  takeBought() {
    const { bought } = models();
    delete models().bought;
    return bought;
  },

  putFreeWagerModel(wager: WagerModel) {
    models().freeWagerModel = wager;
  },
  getFreeWagerModel: () => models().freeWagerModel,
  deleteFreeWagerModel() {
    delete models().freeWagerModel;
  },

  getWagersCollection: (gameName: string) => models()[`wagersCollection-${gameName}`],
  putWagersCollection(gameName: string, wagers: WagerCollection) {
    models()[`wagersCollection-${gameName}`] = wagers;
  },
  deleteWagersCollection(gameName: string) {
    delete models()[`wagersCollection-${gameName}`];
  },

  getSubscriptionCollection: (gameName: string) => models()[`subscriptionCollection-${gameName}`],
  putSubscriptionCollection(gameName: string, subscriptions: SubscriptionCollection) {
    models()[`subscriptionCollection-${gameName}`] = subscriptions;
  },
  deleteSubscriptionCollection(gameName: string) {
    delete models()[`subscriptionCollection-${gameName}`];
  },

  putPlayslipWagers(wagers: WagerModel | WagerModel[]) {
    models().playslip = Array.isArray(wagers) ? wagers : [wagers];
  },
  getPlayslipWagers: () => models().playslip,
  getPlayslipWagerByCID: (cid: string) => models().playslip?.find((wager) => wager?.cid === cid) ?? null,
  /** Puts the wager in the place of the first one with its id or its client id. */
  updatePlayslipWager(wager?: WagerModel) {
    const wagers = models().playslip;
    if (!wagers || !wager) return;
    const index = wagers.findIndex((one) => one && ((wager.id && one.id === wager.id) || one.cid === wager.cid));
    if (index < 0) return;
    const isSameId = wager.id && wagers[index]?.id === wager.id;
    console.log(`[WagerManager] Updating wager with ${isSameId ? `id = ${wager.id}` : `cid = ${wager.cid}`}`);
    wagers[index] = wager;
  },
  putCurrentPlayslipWager(wager: WagerModel) {
    models().currentPlayslipWager = wager;
  },
  getCurrentPlayslipWager: () => models().currentPlayslipWager,

  /** Forgets everything that any module shares in this record. */
  clear() {
    mobileapp.models = {};
  },
};
