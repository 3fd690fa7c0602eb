import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { type SoldContent, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { hashOf } from 'site/js/utils/common/hash';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';

/**
 * A purchase that was sent and has no clear answer yet. The phone keeps it, over restarts too: sent again it goes by the
 * same id, and is bought once.
 */
export interface Attempt {
  /** Whose: see `session.playerMark`. */
  player?: string;
  /** See `purchaseOf`. */
  purchase: string;
  /** Where it is found once it is bought. */
  kind: 'wager' | 'subscription' | 'voucher' | 'group' | 'cart';
  /** The request id or, of what is sold by the cart, the cart's. A group has its own once it is found. */
  id?: string;
  /** When it was sent first. */
  time: number;
  /** Whether it is paid in points; nothing where that is open: it went out both ways, or an older app has kept it. */
  inPoints?: boolean;
}

const key = 'purchase-attempts';
/** Nobody finds an older one any more: the platform lists the wagers of two weeks. */
const longest = 14 * 86_400_000;

const all = () => {
  const kept = store.get<(Attempt | null)[]>(key);
  if (!Array.isArray(kept)) return [];
  return kept.filter((attempt): attempt is Attempt => Number(attempt?.time) > Date.now() - longest);
};

/** The plays as they were chosen; the checksum runs their numbers together, and takes 1 and 2 for 12. */
const numbersOf = (wager: WagerModel) =>
  wager
    .get('rows')
    ?.map((row) => [row.primary, row.secondary ?? []].map((list) => list.map(({ number }) => `${number}`)));

/** Who buys what, so that nobody can read it. Paid otherwise, it is still the same purchase. */
export const purchaseOf = (content: SoldContent, ...more: unknown[]) => {
  const wager = wagerIn(content);
  const what = wager ? [wager._calculateChecksum(), wager.get('price'), numbersOf(wager)] : content.attributes;
  const renews = content instanceof SubscriptionModel && [content.get('autoRenew')];
  return hashOf(JSON.stringify([session.playerMark(), what, renews, ...more]));
};

/** Whether the first draw that it could have been for is over. */
const hasMissedDraw = ({ time }: Attempt, wager?: WagerModel | null) => {
  const { gameName, drawNames } = wager?.attributes ?? {};
  const draws = externalservicemanager.getKnownDrawInfo()?.findByGameName(gameName ?? '') ?? [];
  const named = draws.filter((draw) => drawNames?.includes(draw.get('name') ?? ''));
  const difference = externalservicemanager.getDrawGameTimeDifferenceBetweenHost();
  return (named.length ? named : draws).some((draw) => {
    const end = Number(draw.get('closeTime')) + difference;
    return end > time && end <= Date.now();
  });
};

export const attempts = {
  /** Of the player who is here. */
  ofPlayer: () => all().filter(({ player }) => player === session.playerMark()),

  /** The one as which a purchase goes out again; after its first draw it is a new purchase. */
  find: (purchase: string, wager?: WagerModel | null) =>
    all().find((attempt) => attempt.purchase === purchase && !hasMissedDraw(attempt, wager)),

  /** Before it is sent: the app can be left at any moment. */
  keep({ time = Date.now(), ...attempt }: Omit<Attempt, 'player' | 'time'> & { time?: number }) {
    attempts.forget(attempt.purchase);
    store.set(key, [...all(), { player: session.playerMark(), time, ...attempt }]);
  },

  forget(purchase: string) {
    const others = all().filter((attempt) => attempt.purchase !== purchase);
    if (others.length) store.set(key, others);
    else store.remove(key);
  },

  /** For what is known to be bought: the same play is a new purchase, but the app may be left before the receipt is drawn. */
  keepUntilTold(kind: Attempt['kind'], id?: string | null) {
    if (id && !attempts.ofPlayer().some((attempt) => attempt.id === id)) attempts.keep({ purchase: id, kind, id });
  },

  /** By its `id`: what tells of it is on screen, or there is nothing to tell. */
  forgetSettled(id?: string | null) {
    for (const attempt of all()) if (id && attempt.id === id) attempts.forget(attempt.purchase);
  },
};
messagebus.subscribe(EVENTS.CART_UNSOLD, attempts, named({ forgetSettled: attempts.forgetSettled }));
