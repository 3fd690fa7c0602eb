import { mobileconfig } from 'site/config/MobileConfig';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { isTakenBack, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { type Reply, ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { type CartContent, isInPoints, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { inBackground } from 'site/js/utils/common/inBackground';
import { UserError } from 'site/js/utils/messages/UserError';
import { whilePlayerStays } from 'site/js/utils/session/whilePlayerStays';
import { type Attempt, attempts, purchaseOf } from './attempts';
import { buyCart } from './buyCart';
import { type Outcome, refusalOf } from './Outcome';
import { boughtIn, placedWagers, pollForNewBalance, unsettledWagers } from './orders';
import { sendOnce } from './sendOnce';
import { loadReceipt } from './showReceipt';
import { reportBought } from './statistics';
import { teach } from './teach';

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

/** Plays that the platform gives with a wager get numbers, and go with it a second time. */
const addFreeTickets = async (placed: WagerModel, game: GameConfig) => {
  const [template] = placed.get('freeTickets') ?? [];
  const freeGame = gameconfigmanager.getGameConfiguration(template?.gameName);
  if (!template || !freeGame) return placed;
  await gameconfigloader.requireRulesOf(freeGame);
  const free = new WagerModel(structuredClone(template));
  if (freeGame.isPickGame) free.set({ betType: 'Str', multiplier: false });
  const { model: picks } = await whilePlayerStays(() =>
    externalservicemanager.getQuickPicks(freeGame, template.boards?.length ?? 1),
  );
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

/** Whether the earlier try took, or may have taken, the other currency. A cart is asked for before it is sold again. */
const isPaidOtherwise = ({ kind, inPoints }: Attempt, wager: WagerModel) =>
  kind === 'wager' && inPoints !== isInPoints(wager);

/** It was sent before and nobody answered: the money for it may be gone already. */
export const mayBePaid = (content: CartContent, game: GameConfig) => {
  const { copy, wager } = copyOf(content, game);
  const earlier = attempts.find(purchaseOf(copy), wager);
  return earlier !== undefined && !isPaidOtherwise(earlier, wager);
};

const settle = (outcome: Outcome<CartContent>) => {
  if (outcome.end !== 'refused') inBackground('buyAtOnce', pollForNewBalance());
  if (outcome.end === 'bought') inBackground('buyAtOnce', reportBought(outcome.bought));
  return outcome;
};

/**
 * How an earlier try has ended that was to be paid in the other currency: sent again, the platform would give that one
 * back. Nothing where it was not bought, and can be sent now.
 */
export const endOfEarlier = async (
  content: CartContent,
  game: GameConfig,
): Promise<Outcome<CartContent> | undefined> => {
  const { copy, wager } = copyOf(content, game);
  const earlier = attempts.find(purchaseOf(copy), wager);
  if (!earlier || !isPaidOtherwise(earlier, wager)) return undefined;
  try {
    await loadReceipt();
    const isEarlier = (sent: WagerModel) => sent.get('requestId') === earlier.id;
    // In this order: what is settled meanwhile stands among those that were placed.
    const isUnsettled = (await whilePlayerStays(() => unsettledWagers(earlier.time))).some(isEarlier);
    const placed = (await whilePlayerStays(() => placedWagers(earlier.time))).find(isEarlier);
    if (!placed) return isUnsettled ? { end: 'unknown', status: 0 } : undefined;
    attempts.forget(earlier.purchase);
    return isTakenBack(placed.get('status')) ? undefined : settle({ end: 'bought', bought: placed });
  } catch {
    return { end: 'unknown', status: 0 };
  }
};

/** A venue sells by the cart. */
const buyInVenue = async (copy: CartContent): Promise<Outcome<CartContent>> => {
  const outcome = await buyCart(copy);
  if (outcome.end !== 'bought') return outcome;
  const [item] = outcome.bought.getPaidItems();
  const bought = boughtIn(item);
  const price = item?.get('payment')?.get('amount');
  // An earlier try may have been paid otherwise.
  if (bought) wagerIn(copy)?.unset('paymentType');
  wagerIn(copy)?.set({ status: item?.get('status') ?? null, ...(bought?.wager ?? bought), ...(price && { price }) });
  return { end: 'bought', bought: copy };
};

/** The earlier try may only have been late, and be what was bought. A reply with the price tells how it was paid. */
const takeCurrency = ({ model, response }: Reply<WagerModel>) => {
  const { price, paymentType } = model.parse(response);
  if (price) model.set({ paymentType });
};

const buy = async (content: CartContent, game: GameConfig): Promise<Outcome<CartContent>> => {
  const { copy, wager } = copyOf(content, game);
  if (mobileconfig.venuo) return buyInVenue(copy);
  const purchase = purchaseOf(copy);
  const earlier = attempts.find(purchase, wager);
  if (!earlier) teach(wager);
  const isOpenHowPaid = earlier && isPaidOtherwise(earlier, wager);
  const send = async () => {
    if (copy instanceof SubscriptionModel) return (await externalservicemanager.activateSubscription(copy)).model;
    const reply = await externalservicemanager.placeWager(copy, game);
    if (isOpenHowPaid) takeCurrency(reply);
    return withFreeTickets(reply, game);
  };
  const kind = copy instanceof SubscriptionModel ? 'subscription' : 'wager';
  return settle(await sendOnce({ purchase, kind }, wager, send));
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
export const buyAgain = async (wager: WagerModel, game: GameConfig): Promise<Outcome<CartContent>> => {
  const send = async () => withFreeTickets(await externalservicemanager.retryWager(wager), game);
  const { requestId } = wager.attributes;
  // Once it is settled here, the same play is a new purchase.
  const earlier = attempts.ofPlayer().find(({ id }) => id && id === requestId);
  return settle(await sendOnce(earlier ?? { purchase: purchaseOf(wager, requestId), kind: 'wager' }, wager, send));
};
