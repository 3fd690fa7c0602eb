import { mobileconfig } from 'site/config/MobileConfig';
import type { CartItemModel } from 'site/externalServices/qb/js/models/CartItemModel';
import type { CartTotals, ShoppingCartModel } from 'site/externalServices/qb/js/models/ShoppingCartModel';
import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { buyCart } from 'site/game/common/utils/buying/buyCart';
import { mayBuy, mayBuyDrawGames } from 'site/game/common/utils/buying/buyNow';
import { isForLackOfFunds, refusalOf } from 'site/game/common/utils/buying/Outcome';
import { shortfallOf } from 'site/game/common/utils/buying/shortfallOf';
import { withNamedDraw } from 'site/game/common/utils/firstDraws';
import { PaymentManager, type PaymentSourceChoice } from 'site/game/common/utils/PaymentManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { store } from 'site/js/utils/common/store';
import { loader } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { session } from 'site/js/utils/session/Session';
import { format } from 'site/nls/format';
import { common } from 'site/nls/i18n';
import { settleGuestPurchase, tellGuestOfShortfall } from 'site/packages/venuo/anonymousVouchers/utils/guestPurchases';
import { cartEntry } from './cartEntries';
import { shoppingcartmanager } from './ShoppingCartManager';
import { loadReceipt, showEnd } from './showSale';

/** What the access list says; one that is missing forbids nothing. */
const isOff = (feature: 'draw_games' | 'eInstants') => session.ACLConfigurations?.[feature] === false;

const addCard = '#player/managePayments/addCard';

/** Where a player goes whose payment cards do not help. */
const paymentPages: Partial<Record<PaymentSourceChoice, string>> = {
  ERROR_LOADING_PAYMENT_CARDS: addCard,
  NO_PAYMENT_CARDS_FOUND: addCard,
  NO_PREFERRED_PAYMENT_CARD_FOUND: '#player/managePayments',
};

/** The payment pages lead back to the cart. */
const offerPaymentPage = (page: string) => {
  navmanager.paymentOptionsUrl = '#cart/checkout';
  UserBalanceManager.openAddCardPopup(page, common.goToPaymentSourceText);
};

/** Whether the cart can be paid, or may be paid already; else the player is told, or offered to add what is missing. */
const canPay = async (totals: CartTotals, wasRefused = false) => {
  if (shoppingcartmanager.inDoubt) return true;
  const buyer = session.playerMark();
  const missing = await shortfallOf(totals, wasRefused);
  if (!missing) return false;
  const { money, points } = missing;
  if ((money > 0 || points > 0) && tellGuestOfShortfall()) return false;
  if (money <= 0 && points > 0) {
    globalmessagenotifier.showAlert(common.notEnoughFunds, common.alertCallbackGenericTitle);
    return false;
  }
  if (session.anonymousVoucherLogin || mobileconfig.enableKelvra) {
    if (money > 0) offerPaymentPage(`#player/depositAmount/${money}`);
    return money <= 0;
  }
  const choice = await PaymentManager.setShoppingCartPaymentSource(totals.money, money);
  // What is missing is nobody else's matter.
  if (session.playerMark() !== buyer) return false;
  const page = paymentPages[choice];
  if (page) offerPaymentPage(page);
  else if (choice === 'SHOPPING_CART_MONEY_DEPOSIT_NEEDED') UserBalanceManager.navigateToDepositAmountPage(money);
  else return true;
  return false;
};

const isInstantGame = (item: CartItemModel) => item.get('type') === 'EINSTANT_WAGER';

/** Instant games that were bought and not played yet: the platform keeps only so many. */
const mayLeaveUnplayed = async (games: number) => {
  const { model: waiting } = await EinstantGamesServiceManager.getEinstanceUnattemptedWagers();
  const limit = Number(store.get('unattempted_wager_count') ?? Number.POSITIVE_INFINITY);
  if (waiting.length + games <= limit) return true;
  const text = format(common.eInstantUnattemptedGamePopupMessage, limit);
  globalmessagenotifier.showInfo(text, common.failureCallbackGenericTitle);
  return false;
};

/** In a venue each kind of game has to be open to the player. */
const mayBuyInVenue = async (items: readonly CartItemModel[]) => {
  const games = items.filter(isInstantGame).length;
  if (games < items.length && !mayBuyDrawGames()) return false;
  if (games && isOff('eInstants')) {
    globalmessagenotifier.showAlert(common.activateAccount, common.failureCallbackGenericTitle);
    return false;
  }
  return !games || mayLeaveUnplayed(games);
};

const isFree = async (totals: CartTotals) => {
  if (!mobileconfig.ageVerificationEnabled) return true;
  return (!isOff('draw_games') || mayBuy()) && canPay(totals);
};

const buy = async (confirmed: ShoppingCartModel): Promise<string | undefined> => {
  shoppingcartmanager.order = undefined;
  loader('show', common.orderProcessingText);
  // The confirmation has switched the back button on again as it closed.
  mobileapp.disablebackbutton = true;
  const buyer = session.playerMark();
  const outcome = await loadReceipt().then(() => buyCart(undefined, confirmed), refusalOf);
  const isGameOver = outcome.end === 'bought' && (await settleGuestPurchase());
  mobileapp.disablebackbutton = false;
  loader('hide');
  // It is nobody else's, and whoever has left finds it in the history.
  if (session.playerMark() !== buyer) return undefined;
  if (outcome.end !== 'bought') shoppingcartmanager.paymentSourceId = undefined;
  // What is missing has been told then, and the way to add it.
  if (isForLackOfFunds(outcome) && !(await canPay(confirmed.getTotals(), true))) return undefined;
  showEnd(outcome, isGameOver);
  return outcome.end === 'refused' ? '#cart' : undefined;
};

/**
 * The whole way of a "Checkout": confirmation, sign-in, funds, purchase, receipt. Where the cart is not bought the player
 * has been told. Gives the page that has to be opened then, or drawn anew.
 */
export const checkOut = async (cart: ShoppingCartModel): Promise<string | undefined> => {
  const totals = cart.getTotals();
  const drawn = withNamedDraw((cart.get('items') ?? []).map(cartEntry));
  const isConfirmed =
    !mobileconfig.ageVerificationEnabled ||
    (await ask('purchaseConfirmation', { amount: totals.money, cartPoints: totals.points, drawn })) !== undefined;
  if (!isConfirmed) return undefined;
  if (!session.isAuthenticated()) {
    // The cart that comes back may be another: the player's own joins it.
    navmanager.paymentOptionsUrl = '#cart';
    messagebus.publish(EVENTS.OPEN_LOGIN_POPUP);
    return undefined;
  }
  const buyer = session.playerMark();
  if (!(await isFree(totals))) return undefined;
  if (mobileconfig.terminalWagerMode) {
    await shoppingcartmanager.addFreeTickets();
    return '#terminalWagerCartReceipt';
  }
  if (mobileconfig.venuo && !(await mayBuyInVenue(cart.get('items')))) return undefined;
  // The next player has another cart, and has confirmed nothing.
  if (session.playerMark() !== buyer) return undefined;
  return beforeSignOut(() => buy(cart));
};
