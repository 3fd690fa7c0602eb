import { mobileconfig } from 'site/config/MobileConfig';
import type { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { type CartContent, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { inBackground } from 'site/js/utils/common/inBackground';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { buyCart, isAnswered } from './buyCart';
import { isUnsettled, type Outcome, outcomeOf, refusalOf } from './Outcome';
import { boughtIn, endOfCart, pollForNewBalance } from './orders';
import { reportBought } from './statistics';
import { teach } from './teach';

/** A purchase without a clear answer. Sent again as it was, it goes by the same request id, and is bought once. */
interface Attempt {
  purchase: string;
  requestId?: string;
  /** Of the cart by which a venue may have sold it. */
  cartId?: string;
}

/** By the client id that a wager's copies share. */
const unanswered = new Map<string, Attempt>();

/** A copy is sent: what the player builds stays as it is, whatever comes of it. */
const copyOf = (content: CartContent, game: GameConfig) => {
  const copy: CartContent = content.clone();
  const wager = wagerIn(copy);
  if (!wager) throw new Error('There is no wager to buy.');
  for (const name of ['id', 'requestId', 'paymentAmount', 'discountAmount', 'error'] as const) wager.unset(name);
  externalservicemanager.setWager(wager, game);
  if (copy instanceof SubscriptionModel) copy.setWager(wager, game, wager.get('price') ?? 0);
  return { copy, wager: wagerIn(copy) as WagerModel };
};

/** Who buys what. Paid otherwise, it is still the same purchase. */
const purchaseOf = (copy: CartContent, wager: WagerModel) => {
  const [{ paymentType, paymentAmount, ...played }] = wager.toJSON();
  const renews = copy instanceof SubscriptionModel && copy.get('autoRenew');
  return JSON.stringify([session.playerMark(), renews, played]);
};

/** Plays that the platform gives with a wager get numbers, and go with it a second time. */
const addFreeTickets = async (placed: WagerModel, game: GameConfig) => {
  const [template] = placed.get('freeTickets') ?? [];
  const freeGame = gameconfigmanager.getGameConfiguration(template?.gameName);
  if (!template || !freeGame) return placed;
  await gameconfigloader.requireRulesOf(freeGame);
  const free = new WagerModel(structuredClone(template));
  if (freeGame.isPickGame) free.set({ betType: 'Str', multiplier: false });
  const { model: picks } = await externalservicemanager.getQuickPicks(freeGame, template.boards?.length ?? 1);
  free.addRowsFromQuickPicks(picks, Boolean(freeGame.minSecondarySelections), true);
  free.unset('discountAmount');
  free.set({ stake: wagerutils.calculateStake(free), price: wagerutils.calculateWagerPrice(free) });
  wagermanager.putFreeWagerModel(free);
  placed.set('freeTickets', free.toJSON());
  placed.unset('discountAmount');
  return (await externalservicemanager.placeWager(placed, game)).model;
};

const withFreeTickets = async ({ model: placed }: { model: WagerModel }, game: GameConfig) => {
  const { requestId } = placed.attributes;
  // Of an earlier purchase that nobody has been shown.
  wagermanager.deleteFreeWagerModel();
  try {
    return await addFreeTickets(placed, game);
  } catch (error) {
    // The platform has taken the wager: nobody can say what it made of it, whatever came of its free plays.
    placed.set('requestId', requestId);
    throw new ServiceError(UserError.textOf(error));
  }
};

const attempt = async (wager: WagerModel, send: () => Promise<CartContent>): Promise<Outcome<CartContent>> => {
  try {
    return { end: 'bought', bought: await send() };
  } catch (error) {
    // Without a request id it has never left the phone, or the platform has refused it.
    return wager.get('requestId') ? outcomeOf(error) : refusalOf(error);
  }
};

const settle = (outcome: Outcome<CartContent>) => {
  if (outcome.end !== 'refused') inBackground('buyAtOnce', pollForNewBalance());
  if (outcome.end === 'bought') inBackground('buyAtOnce', reportBought(outcome.bought));
  return outcome;
};

/** Gives nothing where an earlier attempt was not bought, nor will be: its cart is as it was. */
const endOfAttempt = async (cartId: string): Promise<Outcome<OrderModel> | undefined> => {
  // Sold later, with something else.
  if (isAnswered(cartId)) return undefined;
  const end = await endOfCart(cartId);
  if (end) {
    inBackground('buyAtOnce', pollForNewBalance());
    return end;
  }
  try {
    await externalservicemanager.getShoppingCartItems(cartId);
    return undefined;
  } catch {
    return { end: 'unknown', status: 0, cartId };
  }
};

/** A venue sells by the cart. */
const buyInVenue = async (copy: CartContent, earlierCart?: string): Promise<Outcome<CartContent>> => {
  const outcome = (earlierCart && (await endOfAttempt(earlierCart))) || (await buyCart(copy));
  if (outcome.end !== 'bought') return outcome;
  const [item] = outcome.bought.get('items') ?? [];
  const bought = boughtIn(item);
  wagerIn(copy)?.set({ status: item?.get('status') ?? null, ...(bought?.wager ?? bought) });
  return { end: 'bought', bought: copy };
};

const buy = async (content: CartContent, game: GameConfig): Promise<Outcome<CartContent>> => {
  const { copy, wager } = copyOf(content, game);
  const purchase = purchaseOf(copy, wager);
  const last = unanswered.get(wager.cid);
  const earlier = last?.purchase === purchase ? last : undefined;
  if (earlier) wager.set('requestId', earlier.requestId);
  else if (!mobileconfig.venuo) teach(wager);

  const send = async () =>
    copy instanceof SubscriptionModel
      ? (await externalservicemanager.activateSubscription(copy)).model
      : withFreeTickets(await externalservicemanager.placeWager(copy, game), game);
  const outcome = mobileconfig.venuo ? await buyInVenue(copy, earlier?.cartId) : settle(await attempt(wager, send));
  if (isUnsettled(outcome)) {
    const { cartId } = outcome;
    // What was in the cart before has made room, unsold.
    for (const [cid, other] of unanswered) if (cartId && other.cartId === cartId) unanswered.delete(cid);
    unanswered.set(wager.cid, { purchase, requestId: wager.get('requestId'), cartId });
  } else {
    unanswered.delete(wager.cid);
  }
  return outcome;
};

const underWay = new Map<CartContent, Promise<Outcome<CartContent>>>();

/**
 * Buys a wager or a subscription, without the player's cart. Runs to its end whatever page is on screen; a second call
 * while it runs gets the same answer. After an unknown end the same call tries again, and buys once in all.
 */
export const buyAtOnce = (content: CartContent, game: GameConfig): Promise<Outcome<CartContent>> => {
  const purchase =
    underWay.get(content) ??
    buy(content, game)
      .catch(refusalOf)
      .finally(() => underWay.delete(content));
  underWay.set(content, purchase);
  return purchase;
};

/** Sends one of those wagers again of which the platform itself does not know what became of them. */
export const buyAgain = async (wager: WagerModel, game: GameConfig): Promise<Outcome<CartContent>> =>
  settle(await attempt(wager, async () => withFreeTickets(await externalservicemanager.retryWager(wager), game)));
