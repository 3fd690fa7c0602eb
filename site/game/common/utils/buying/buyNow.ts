import { mobileconfig } from 'site/config/MobileConfig';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { withNamedDraw } from 'site/game/common/utils/firstDraws';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { type CartContent, isInPoints, wagerIn } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { loader } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { session } from 'site/js/utils/session/Session';
import { whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { whilePlayerStays } from 'site/js/utils/session/whilePlayerStays';
import { format } from 'site/nls/format';
import { common } from 'site/nls/i18n';
import { FavoritesManager } from 'site/packages/player/myFavorites/utils/FavoritesManager';
import { settleGuestPurchase, tellGuestOfShortfall } from 'site/packages/venuo/anonymousVouchers/utils/guestPurchases';
import { buyAgain, buyAtOnce, endOfEarlier, mayBePaid } from './buyAtOnce';
import { mayEmptyCart } from './mayEmptyCart';
import { isForLackOfFunds, type Outcome, type Refused, refusalOf } from './Outcome';
import { pointsOfPlayer } from './pointsOfPlayer';
import { shortfallOf } from './shortfallOf';
import { loadReceipt } from './showReceipt';

const optInLink = '#player/managepersonalinfo/mobile';

/** Whether this player may buy; else the player is told, or led to where that changes. */
export const mayBuy = () => {
  const { FULL, ANONYMOUS } = mobileconfig.registrationLevels;
  if (session.isSelfExcluded) {
    messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
  } else if (session.accountEmailVerificationNeeded) {
    globalmessagenotifier.showAlert(common.verifyEmailBody, common.verifyEmailTitle);
  } else if (!session.hasRegistrationLevelName(FULL) && !session.hasRegistrationLevelName(ANONYMOUS)) {
    messagebus.publish(EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP);
  } else {
    return true;
  }
  return false;
};

/** Whether the purchase can be paid, or may be paid already; else the player is told, or offered to add what is missing. */
const canPay = async (content: CartContent, game: GameConfig, wasRefused = false) => {
  if (mayBePaid(content, game)) return true;
  const wager = wagerIn(content);
  const price = wager ? wagerutils.calculateWagerPrice(wager) : 0;
  const inPoints = isInPoints(content);
  const missing = await shortfallOf(inPoints ? { points: price } : { money: price }, wasRefused);
  if (!missing) return false;
  if (missing.money <= 0 && missing.points <= 0) return true;
  if (inPoints) globalmessagenotifier.showAlert(common.rewards.youDontHaveEnoughPoints);
  else if (!tellGuestOfShortfall()) UserBalanceManager.navigateToDepositAmountPage(missing.money);
  return false;
};

/** By the access list; one that does not say so forbids nothing. */
export const mayBuyDrawGames = () => {
  if (session.ACLConfigurations?.draw_games !== false) return true;
  globalmessagenotifier.showAlert(common.acl_not_authorized_message, common.failureCallbackGenericTitle);
  return false;
};

/** Tells of a refusal as its reason asks for. */
export const tellRefusal = (
  { code, text, title = common.failureCallbackGenericTitle }: Omit<Refused, 'end'>,
  content?: CartContent,
  game?: GameConfig,
) => {
  if (code.includes('GEO_COMPLIANCE_OPT_IN_REQUIRED')) {
    messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'mobileOptIn', createElTemplateParams: { optInLink } });
  } else if (code.includes('LIABILITYLIMIT') && content) {
    const numbers =
      wagerIn(content)
        ?.get('rows')?.[0]
        ?.primary.map(({ number }) => number) ?? [];
    globalmessagenotifier.showAlert(`${game?.displayName ?? ''} ${format(text, numbers.join(' - '))}`, title);
  } else {
    globalmessagenotifier.showAlert(text, title);
  }
};

const askToRetry = () =>
  ask('confirm', {
    data: { header: common.retryWagerTitle, body: common.retryWagerMessage, confirmButtonLabel: common.confirm },
  });

/** Buys, and offers to send it again for as long as the platform has trouble of its own and the player is here. */
const sendUntilAnswered = async (send: () => Promise<Outcome<CartContent>>) => {
  const buyer = session.playerMark();
  for (;;) {
    loader('show', common.orderProcessingText);
    // Each popup that closes has switched the back button on again.
    mobileapp.disablebackbutton = true;
    const outcome = await send();
    mobileapp.disablebackbutton = false;
    loader('hide');
    if (outcome.end !== 'unknown' || outcome.status < 500 || !(await askToRetry())) return outcome;
    if (session.playerMark() !== buyer) return outcome;
  }
};

/** Nobody can say whether it was bought. */
export const tellUnconfirmed = () =>
  globalmessagenotifier.showAlert(
    mobileconfig.venuo ? common.orderSentButConfirmationNotReceived : common.cannotConfirmWagerError,
    common.failureCallbackGenericTitle,
  );

type OnBought = (bought: CartContent) => void;

/** Hands on what was bought, and tells of every other end. */
const purchase = async (
  content: CartContent,
  game: GameConfig,
  send: (content: CartContent, game: GameConfig) => Promise<Outcome<CartContent>>,
  onBought: OnBought,
  tell = tellRefusal,
) => {
  const buyer = session.playerMark();
  const outcome = await sendUntilAnswered(() =>
    whilePlayerStays(loadReceipt).then(() => send(content, game), refusalOf),
  );
  const isGameOver = outcome.end === 'bought' && (await settleGuestPurchase());
  // It is nobody else's, and whoever has left finds it in the history.
  if (session.playerMark() !== buyer) return outcome;
  if (outcome.end === 'bought') onBought(outcome.bought);
  // What is missing has been told then, and the way to add it.
  else if (isForLackOfFunds(outcome) && !(await canPay(content, game, true))) return outcome;
  else if (outcome.end === 'refused') tell(outcome, content, game);
  else tellUnconfirmed();
  if (isGameOver) messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'gameOver' });
  return outcome;
};

/**
 * Of an earlier try in the other currency, where it was bought or may be: gives how it has ended, and then nothing more
 * may be sent.
 */
const tellOfEarlier = async (content: CartContent, game: GameConfig, onBought: OnBought) => {
  const buyer = session.playerMark();
  const earlier = await endOfEarlier(content, game);
  if (!earlier || session.playerMark() !== buyer) return earlier;
  return beforeSignOut(() => purchase(content, game, () => Promise.resolve(earlier), onBought));
};

const askForCurrency = async (content: CartContent, game: GameConfig, wager: WagerModel, amount: number) =>
  ask('purchaseConfirmation', {
    amount,
    points: content instanceof SubscriptionModel || game.isKeno ? undefined : await pointsOfPlayer(),
    currency: wager.get('paymentType') === 'POINTS' ? 'POINTS' : 'USD',
    drawn: withNamedDraw([{ wager, game }]),
    ...(game.isKeno && { wager, addToFavorites: () => FavoritesManager.startAdding(wager, game) }),
  });

let isUnderWay = false;

export const isBuying = () => isUnderWay;

/** A second tap does nothing. The player may take any time to sign in, and give it up: that is not waited for here. */
const once = async <T>(work: () => Promise<T>): Promise<T | undefined> => {
  if (isUnderWay) return undefined;
  isUnderWay = true;
  try {
    return await work();
  } finally {
    isUnderWay = false;
  }
};

/**
 * The whole way of a "Buy Now": confirmation, sign-in, funds, purchase. `onBought` gets what was bought; of any other
 * end the player has been told, and the wager is as it was. What is not `isWanted` any more after the sign-in is left.
 */
export const buyNow = async (
  content: CartContent,
  game: GameConfig,
  onBought: OnBought,
  isWanted: () => boolean = () => true,
) => {
  // What the player confirms is bought, whatever is tapped on the page until then.
  const confirmed = content.clone();
  const wager = wagerIn(confirmed);
  if (!wager) return;
  const price = wagerutils.calculateWagerPrice(wager);
  const currency = await once(() => askForCurrency(confirmed, game, wager, price));
  if (!currency) return;
  wager.set('paymentType', currency === 'POINTS' ? 'POINTS' : undefined);
  const pay = async () => {
    const buyer = session.playerMark();
    if (!mayBuy() || (await tellOfEarlier(confirmed, game, onBought))) return;
    if (!(await canPay(confirmed, game))) return;
    if (mobileconfig.venuo && !(await mayEmptyCart())) return;
    // The next player must not pay for it.
    if (session.playerMark() !== buyer) return;
    await beforeSignOut(() => purchase(confirmed, game, buyAtOnce, onBought));
  };
  whenSignedIn(() => {
    if (isWanted()) void once(pay);
  });
};

/** For a signed-in player who has seen the price in money, without any question. Gives how it ended, if it ever began. */
export const buyUnasked = (wager: WagerModel, game: GameConfig, onBought: OnBought) =>
  once(async () => {
    wager.unset('paymentType');
    if (!mayBuy()) return undefined;
    const earlier = await tellOfEarlier(wager, game, onBought);
    if (earlier) return earlier;
    // Outside a venue the platform says what is missing.
    const canBuy = !mobileconfig.venuo || (mayBuyDrawGames() && (await canPay(wager, game)) && (await mayEmptyCart()));
    return canBuy ? beforeSignOut(() => purchase(wager, game, buyAtOnce, onBought)) : undefined;
  });

/** Sends a wager again of which the platform does not know what became of it. */
export const retryWager = (wager: WagerModel, game: GameConfig, onBought: OnBought, tell = tellRefusal) =>
  once(() =>
    beforeSignOut(() => purchase(wager.populateRowsFromBoards(), game, () => buyAgain(wager, game), onBought, tell)),
  );
