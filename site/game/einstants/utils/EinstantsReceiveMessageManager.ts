/*
 * Turns each message of a running game into an action of the app: closing the game, a notice, a
 * report of the purchase, or a call on the purchase manager. `receiveMessage` sorts the messages
 * and leaves the longer answers to private methods, the asynchronous ones running in the
 * background. Whether a game is a try or a purchase is kept in `RevealManager`, shared with the
 * code that opens games. `offerPlayAgain` stands apart and starts another purchase if the player
 * agrees.
 */
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { dollars } from 'site/game/common/utils/costLabels';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { SiteAnalyticsManager } from 'site/js/analytics/SiteAnalyticsManager';
import { t } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { common } from 'site/nls/i18n';
import type { EinstantsPurchaseManager } from '../EinstantsPurchaseManager';
import type { LaunchObject } from '../LaunchObject';
import type { KitFailure, MessageToApp } from '../messages';

declare module 'site/js/utils/messages/MessageBus' {
  interface Messages {
    /** A game that was bought is over: what waits to be played may have changed. */
    checkUnfinishedGames: undefined;
  }
}

const title = common.failureCallbackGenericTitle;
const closeGame = () => messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);

const knownText = (code: unknown) => {
  const texts: Record<string, string> = common.pindle2;
  // The game page's own failure, of which the kit knows nothing.
  if (code === 'GENERIC') return common.generalError;
  // Codes may be numbers or texts, so 20782 is looked up as "20782". `Object.hasOwn` keeps a code
  // such as "constructor" from finding an inherited property.
  return Object.hasOwn(texts, String(code)) ? texts[String(code)] : undefined;
};

const isPaymentError = (text: unknown) => {
  try {
    // Any value may come in. Text that is not JSON throws and counts as no payment error; the text
    // "null" parses to null, which `?.` lets pass as false.
    return JSON.parse(String(text))?.code === 'PAYMENT_ERROR';
  } catch {
    return false;
  }
};

/** What a game says while it runs. Every notice takes the game's place, and so ends it. */
export class EinstantsReceiveMessageManager {
  /** The game has come to its end, and was not left before. */
  isOver = false;

  constructor(
    readonly launch: LaunchObject,
    readonly manager: EinstantsPurchaseManager,
  ) {}

  /**
   * An arrow function in a field keeps its `this` when it is taken off the instance and handed on
   * as a listener.
   */
  readonly receiveMessage = (message: MessageToApp) => {
    switch (message.message) {
      case 'close':
        // Set before the close is published, so that whoever reacts to it already finds the game
        // over.
        this.isOver = true;
        closeGame();
        return;
      case 'checkRegistrationLevel':
        // `#warnOfTime` reads this mode later: from here on, a player who chooses to continue gets
        // `buyWager` and not `tryWager`.
        RevealManager.setIsTryMode(false);
        this.#checkLevel();
        return;
      case 'error':
        // A message may carry a code of its own and no `data`; the empty object lets the method
        // take its fields apart all the same.
        this.#tellFailure(message.data ?? {}, message.errorCode);
        return;
      case 'warning':
        inBackground('EinstantsReceiveMessageManager', this.#warnOfTime());
        return;
      // Listed although nothing is done, because the default case would show an error and so end
      // the game.
      case 'eInstanceCheckBalance':
        return;
      case 'buyConfirmationSuccess':
        this.#reportPurchase();
        return;
      case 'placeWager':
        inBackground('EinstantsReceiveMessageManager', this.#placeWager(message.wager));
        return;
      case 'allowCartPurge':
        // Settles the promise with which the purchase waits for the player's answer about the
        // cart. Where none is waiting, the message has no effect.
        this.manager.cartDeleteDefer?.resolve();
        return;
      case 'declineCartPurge':
        this.manager.cartDeleteDefer?.reject();
        return;
      default:
        globalmessagenotifier.showInfo(common.generalError, title);
    }
  };

  #checkLevel() {
    const { lightRegistration, aclEinstants } = this.launch.configObject;
    if (lightRegistration) messagebus.publish(EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP);
    else if (aclEinstants === false) globalmessagenotifier.showAlert(common.activateAccount, title);
  }

  #tellFailure({ errorCode, textMsg }: KitFailure, ownCode?: string | number) {
    // The code inside `data` goes first and the message's own is the fallback. An unknown code in
    // `data` therefore does not hide a known one beside it.
    const known = knownText(errorCode) ?? knownText(ownCode);
    if (known) {
      globalmessagenotifier.showInfo(known, title);
    } else if (isPaymentError(textMsg)) {
      UserBalanceManager.openAddCardPopup('#player/depositAmount', common.goToPaymentSourceText);
    } else if (Number(this.launch.configObject.pindlePhase) === 1) {
      // `t` escapes what it fills in, so the game's text "Oops <b>" is shown as written and not
      // taken for markup.
      const text =
        typeof textMsg === 'string' ? t('{0}', textMsg) : t(common.pindle2.generic, errorCode ?? ownCode ?? '');
      globalmessagenotifier.showInfo(text, title);
    } else {
      // The game has told the player itself.
      closeGame();
    }
  }

  async #warnOfTime() {
    const data = {
      header: common.timeSpentWarningTitle,
      body: common.timeSpentWarningBody,
      confirmButtonLabel: common.continue,
      cancelButtonLabel: common.closeButton,
    };
    // The question has already taken the game's place, so a "no" needs no further step.
    if (!(await ask('confirm', { data }))) return;
    // The game has to be started again to go on, in the mode it was in.
    await (RevealManager.getIsTryMode() ? this.manager.tryWager() : this.manager.buyWager());
  }

  #reportPurchase() {
    const game = RevealManager.getReveal()?.attributes;
    if (!game) return;
    // Prices are in cents and the report wants dollars: 250 becomes 2.5, and a missing price
    // becomes 0.
    const price = (game.price ?? 0) / 100;
    const transactionId = 'einstants';
    SiteAnalyticsManager.execute('games-buy_now', { game: game.name });
    SiteAnalyticsManager.execute('ecommerce-addTransaction', { transactionId, price });
    SiteAnalyticsManager.execute('ecommerce-addItem', {
      transactionId,
      gameName: game.name,
      item_price: price,
      item_quantity: 1,
      sku: game.id,
      category: 'einstants',
    });
    SiteAnalyticsManager.execute('ecommerce-send');
  }

  async #placeWager(wager: Extract<MessageToApp, { message: 'placeWager' }>['wager']) {
    if (wager.wagerType === 'TRY') {
      // A try goes to the manager directly and does not touch the terminal's protocol.
      await this.manager.placeTryWager?.(wager);
      return;
    }
    try {
      // The connection comes before the purchase, so that a terminal out of reach ends the matter
      // while the cart is still untouched. Only this failure is told here; one of the purchase
      // itself passes on to the caller.
      await this.manager.initializeProtocol();
    } catch {
      globalmessagenotifier.showAlert(common.cannotEnableBle, title);
      return;
    }
    await this.manager.prepareShoppingCartAndDoBuyWagerPurchase?.(wager);
  }
}

/** Offers a game that was bought once more. */
export const offerPlayAgain = async (manager: EinstantsPurchaseManager) => {
  const price = RevealManager.getReveal()?.get('price') ?? 0;
  const playAgainMsg = String(t(common.eInstantPlayAgainButton, dollars(price)));
  if (await ask('einstantPlayAgain', { playAgainMsg })) await manager.buyWager();
};
