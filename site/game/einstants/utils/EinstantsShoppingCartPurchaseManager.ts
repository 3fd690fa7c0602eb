/*
 * Sells instant games from inside a running game. A ticket that carries only a wager type opens
 * the game. The wager the game then sends passes the checks on session, open games and balance,
 * next the question about a filled cart, then the sale, and at last a search for the new ticket,
 * which is posted back to the game. The chosen game and its ticket are shared through
 * RevealManager. Since the player can leave or change during a wait, the running game and the
 * player mark are remembered before it and compared after it.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { type CartEinstantWager, EinstantsWagerModel } from 'site/externalServices/qb/js/models/EinstantsWagerModel';
import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { buyCart } from 'site/game/common/utils/buying/buyCart';
import { tellRefusal, tellUnconfirmed } from 'site/game/common/utils/buying/buyNow';
import { wagerpurchaseprotocol } from 'site/game/common/utils/protocol/WagerPurchaseProtocolFactory';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { BaseModel } from 'site/js/models/BaseModel';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { showWork } from 'site/js/utils/loader/Loader';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { TaskRetryManager } from 'site/js/utils/managers/TaskRetryManager';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { settleGuestPurchase } from 'site/packages/venuo/anonymousVouchers/utils/guestPurchases';
import { BaseEinstantsPurchaseManager } from './BaseEinstantsPurchaseManager';
import { mayOpenGames } from './mayOpenGames';
import { runningGame } from './openGame';
import { gameOfWager, sameGame } from './sameGame';
import { takeUpWager } from './takeUpWager';

type RunningGame = NonNullable<ReturnType<typeof runningGame>>;

const title = common.failureCallbackGenericTitle;

/** The chosen game, as the player wants it now. */
const gameFor = ({ amount, spots }: CartEinstantWager) => {
  // This is the shared model, not a copy: the spots and price set below stay on the chosen game
  // after the call.
  const game = RevealManager.getReveal();
  if (!game) throw new Error('No game was chosen.');
  if (spots) game.set('spots', spots);
  // The amount counts only where a game has several prices. With one price or none listed, the
  // game keeps its own and the amount is ignored.
  if ((game.get('availablePrices')?.length ?? 0) > 1) game.set('price', amount);
  return game;
};

const waitingTickets = async () => (await externalservicemanager.getEinstanceUnattemptedWagers()).model.models;
const idOf = (ticket: EinstantWagerModel) => ticket.get('externalTransactionId');

/** The ticket of a game that was just bought: the platform knows it some time after the terminal. */
const findTicket = async (wager: CartEinstantWager, known: ReadonlySet<string | undefined>) => {
  // Whatever goes wrong in the search ends as undefined, so that #buy can tell a sale without a
  // ticket from a refused one.
  try {
    return await TaskRetryManager.runWithRetry({
      label: 'EinstantsShoppingCartPurchaseManager._doWagerPurchaseWithPopulatedCart',
      retryLimit: 7,
      timeBetweenAttempts: mobileconfig.transactionPollingStartingDelay,
      timeBetweenAttemptsMultiplier: 1.5,
      async retryLogicFunction() {
        // Both tests are needed. With A known from before the sale, and A and B now waiting for
        // the same game, only B passes; without the first test the old ticket A could be played as
        // the new one.
        const isBought = (ticket: EinstantWagerModel) =>
          !known.has(idOf(ticket)) && sameGame(gameOfWager(ticket.attributes), gameOfWager(wager));
        const ticket = (await waitingTickets()).find(isBought);
        // Throwing makes this attempt a failed one, just as a failed request does, and so leads to
        // the next.
        if (!ticket) throw new Error('The ticket is not there yet.');
        return ticket;
      },
    });
  } catch {
    return undefined;
  }
};

/**
 * The account is loaded before the comparison, so that money added or spent meanwhile counts. A
 * result above zero is taken as too little money.
 */
const isShort = async (price: number) => {
  await session.loadPlayerAccount();
  return UserBalanceManager.checkPlayerBalance(price) > 0;
};

/**
 * A failed request counts as having no card. That blocks nobody by itself: mayBegin then goes by
 * the balance.
 */
const hasPaymentCard = async () => {
  try {
    const { model: sources } = await externalservicemanager.getPlayerCards();
    return Object.values(sources.attributes).some(({ type }) => type === 'CREDIT_DEBIT_ACCOUNT');
  } catch {
    return false;
  }
};

/**
 * In a venue the game opens first. What the player buys in it goes into the cart, which a terminal sells; then the game
 * gets its ticket.
 */
class ShoppingCartPurchaseManager extends BaseEinstantsPurchaseManager {
  /**
   * Set when the game is asked about the cart, for the answer to be given from outside this class.
   * It is not cleared afterwards, but a late call changes nothing, as a promise settles once.
   */
  cartDeleteDefer?: { resolve(): void; reject(): void };
  #isBuying = false;

  hasPermission = async () => (await wagerpurchaseprotocol()).hasPermission();
  initializeProtocol = async () => (await wagerpurchaseprotocol()).initialize();

  override refreshCartCount() {
    messagebus.publish(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT);
  }

  protected override buyers() {
    const { ANONYMOUS, FULL } = mobileconfig.registrationLevels;
    return [ANONYMOUS, FULL];
  }

  /**
   * Runs from the limit on open games over the means to pay to the protocol, and stops at the
   * first that fails, so the protocol is not set up for a game that may not open.
   */
  protected override async mayBegin() {
    // The 1 counts the game about to open. With a limit of 3 and 3 unfinished games, 3 + 1 is too
    // many here, while #isReady passes 0 for a game already open and lets 3 + 0 through.
    if (!(await mayOpenGames(1))) return false;
    // With a card on file the balance is not even loaded. Without a chosen game the price counts
    // as 0.
    if (!(await hasPaymentCard()) && (await isShort(RevealManager.getReveal()?.get('price') ?? 0))) {
      this.#tellOfShortfall('#player/managePayments/addCard', false);
      return false;
    }
    try {
      await this.initializeProtocol();
      return true;
    } catch {
      globalmessagenotifier.showAlert(common.cannotEnableBle, title);
      return false;
    }
  }

  protected override async begin() {
    // No wager has been placed yet, so the ticket says only whether the game starts as a try or
    // for money.
    RevealManager.setTicket(new BaseModel({ wagerType: RevealManager.getIsTryMode() ? 'TRY' : 'BUY' }));
    RevealManager.setSuspendedWO(false);
    await this.launchUnfinishedGame();
  }

  async placeTryWager(wager: CartEinstantWager) {
    // Taken before the request, so that the answer goes to the game that asked and not to one
    // opened since.
    const game = runningGame();
    try {
      const { model: ticket } = await externalservicemanager.placeEinstanceWager(gameFor(wager).attributes, true);
      game?.post({ message: 'placeWagerResponse', wager: ticket.attributes });
    } catch (error) {
      // Once the game has gone or another runs, the failure concerns nobody on the screen and is
      // dropped.
      if (game !== runningGame()) return;
      const code = error instanceof ServiceError && ResponseParser.getReasonCode(error.request);
      const isLimit = code === 'TRY_WAGER_LIMIT_EXCEED_ERROR';
      globalmessagenotifier.showInfo(
        isLimit ? common.instantGameTryLimitReachedMessage : common.instantGameErrorMessage,
        title,
      );
    }
  }

  /** A second wish of the game is not heard before the first has come to its end. */
  async prepareShoppingCartAndDoBuyWagerPurchase(wager: CartEinstantWager) {
    const game = runningGame();
    if (!game || this.#isBuying) return;
    // Set before the first await, so a second call cannot slip in between the test and the flag.
    // The finally below frees it after failures too.
    this.#isBuying = true;
    try {
      await this.#sell(game, wager);
    } catch (error) {
      globalmessagenotifier.showError(error);
    } finally {
      this.#isBuying = false;
    }
  }

  async #sell(game: RunningGame, wager: CartEinstantWager) {
    const reveal = gameFor(wager);
    const isCartEmpty = await showWork(() => this.#isReady(reveal.get('price') ?? 0));
    // Compared with undefined on purpose: false is a valid answer here, meaning that the cart
    // holds something and the player must be asked.
    if (isCartEmpty === undefined) return;
    const mayBuy = isCartEmpty || (await this.#askForCart(game));
    // Left meanwhile, it buys nothing any more.
    if (game !== runningGame()) return;
    if (!mayBuy) {
      messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
      return;
    }
    // A copy with the version of the chosen game; the wager passed in stays as it was. The same
    // copy is sold and later compared with the waiting tickets.
    const sent = { ...wager, revealVersionId: Number(reveal.get('versionId')) };
    const ticket = await beforeSignOut(() => showWork(() => this.#buy(game, sent)));
    if (ticket) await this.#play(ticket, game);
  }

  /** Gives whether the cart is empty; nothing when the player has been told why nothing can be bought. */
  async #isReady(price: number) {
    // The session comes first because the later checks ask the services on behalf of the player.
    // Unlike mayBegin, a payment card does not make up for a low balance here.
    if (!session.isAuthenticated()) {
      globalmessagenotifier.showAlert(common.sessionTimeout, title);
      return undefined;
    }
    // The game may have begun as a try.
    if (!this.mayPlayForMoney()) return undefined;
    // The game itself may be among those that are open.
    if (!(await mayOpenGames(0))) return undefined;
    if (await isShort(price)) {
      this.#tellOfShortfall('#player/depositAmount', true);
      return undefined;
    }
    return shoppingcartmanager.isEmpty();
  }

  /** The game page puts the question, which ends with it. */
  #askForCart(game: RunningGame) {
    // Saying no resolves to false instead of rejecting, so #sell handles it as an ordinary answer
    // and no error is shown.
    return new Promise<boolean>((resolve) => {
      this.cartDeleteDefer = { resolve: () => resolve(true), reject: () => resolve(false) };
      // Without this a game closed during the question would leave the promise open, #sell would
      // never return, and #isBuying would block every later purchase.
      void game.ended.then(() => resolve(false));
      game.post({ message: 'confirmCartPurge' });
    });
  }

  /** Gives the ticket. Without one the player has been told why. */
  async #buy(game: RunningGame, wager: CartEinstantWager) {
    // Must be read before the sale: a list taken afterwards could already hold the new ticket, and
    // findTicket would pass it over.
    const known = new Set((await waitingTickets()).map(idOf));
    // The last point at which leaving the game prevents the purchase. From buyCart on, only a
    // change of player matters.
    if (game !== runningGame()) return undefined;
    const buyer = session.playerMark();
    const outcome = await buyCart(new EinstantsWagerModel(wager));
    // Whoever has left finds it in the history.
    if (session.playerMark() !== buyer) return undefined;
    if (outcome.end === 'refused') {
      tellRefusal(outcome);
      return undefined;
    }
    if (outcome.end === 'unknown') {
      tellUnconfirmed();
      return undefined;
    }
    // A message of its own would end the game.
    inBackground('EinstantsShoppingCartPurchaseManager', game.ended.then(settleGuestPurchase));
    const ticket = await findTicket(wager, known);
    if (!ticket) globalmessagenotifier.showInfo(common.errorGettingBleWager, title);
    return ticket;
  }

  async #play(ticket: EinstantWagerModel, game: RunningGame) {
    if (game === runningGame()) {
      game.post({ message: 'placeWagerResponse', wager: ticket.attributes });
      return;
    }
    // The phone was put away, or a message has taken the game's place: it opens anew, with its ticket.
    const buyer = session.playerMark();
    // The game can open only when the popup in its place has gone. That may take long, hence the
    // second look at the player afterwards.
    await mobileapp.currentPopup?.popupRemoved;
    if (session.playerMark() !== buyer) return;
    // The ticket must be taken up first, because the launch is given no ticket of its own.
    await takeUpWager(ticket);
    await this.launchUnfinishedGame();
  }

  /** Leads to where a player adds money, and back; a guest has other ways on. */
  #tellOfShortfall(paymentPage: string, isWithoutFunds: boolean) {
    if (session.anonymousVoucherLogin) {
      messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'gameOver', isWithoutFunds });
      return;
    }
    // Both addresses point to the current route, so that leaving the payment pages brings the
    // player back here.
    navmanager.backButtonUrl = navutils.getCurrentRoute();
    navmanager.paymentOptionsUrl = navmanager.backButtonUrl;
    UserBalanceManager.openAddCardPopup(paymentPage, common.goToPaymentSourceAddCardText);
  }
}

/**
 * The one instance for the app: the guard against a second purchase works only while all callers
 * share it.
 */
export const EinstantsShoppingCartPurchaseManager = new ShoppingCartPurchaseManager();
