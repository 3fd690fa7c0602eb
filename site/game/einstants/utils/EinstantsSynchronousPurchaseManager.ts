/*
 * Buys or tries an instant game directly from the platform. Unfinished games are offered first;
 * only when there are none does the order go on to the questions, the wager and the launch of the
 * game. In the first phase the ticket is bought before the launch, otherwise the game opens
 * without one. A failed order is sorted by its reason: known refusals are explained, and a
 * purchase with an unknown end is looked up among the waiting tickets. The chosen game and its
 * ticket pass between these steps through RevealManager.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { ResponseParser } from 'site/externalServices/qb/js/utils/ResponseParser';
import { UserBalanceManager } from 'site/game/common/managers/UserBalanceManager';
import { tellUnconfirmed } from 'site/game/common/utils/buying/buyNow';
import { outcomeOf } from 'site/game/common/utils/buying/Outcome';
import { pollForNewBalance } from 'site/game/common/utils/buying/orders';
import { dollars } from 'site/game/common/utils/costLabels';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { t } from 'site/js/utils/common/html';
import { inBackground } from 'site/js/utils/common/inBackground';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { beforeSignOut } from 'site/js/utils/session/beforeSignOut';
import { common } from 'site/nls/i18n';
import { messages } from 'site/nls/messages';
import { BaseEinstantsPurchaseManager } from './BaseEinstantsPurchaseManager';
import { gameOfWager, sameGame } from './sameGame';
import { takeUpWager } from './takeUpWager';

type Refusal = 'unfinished' | 'geo' | 'quota' | 'balance';

/** The platform and the games' service have codes of their own for the same refusal. */
const refusals: Record<string, Refusal | undefined> = {
  UNFINISHED_GAME_VALIDATION_ERROR: 'unfinished',
  2000201: 'unfinished',
  2000203: 'unfinished',
  GEO_COMPLIANCE_OPT_IN_REQUIRED: 'geo',
  OVER_QUOTA: 'quota',
  2001: 'quota',
  INSUFFICIENT_BALANCE: 'balance',
  1601: 'balance',
};

const refusalIn = (error: unknown) => {
  if (!(error instanceof ServiceError)) return undefined;
  const reason = ResponseParser.getReason(error.request) as { Exception?: { Id?: string | number } } | undefined;
  // The Id of the Exception counts only where no reason code is found. A reply with Id 1601, as
  // number or text, gives 'balance'; with neither, the key becomes the text 'undefined', which is
  // not in the table, so the result is undefined.
  return refusals[ResponseParser.getReasonCode(error.request) || String(reason?.Exception?.Id)];
};

/** In the first phase the app buys the ticket before the game opens; else the game buys it. */
const isBoughtByApp = () => Number(mobileconfig.pindlePhase) === 1;
const isKeno = (game: EinstantRevealSummary | undefined) => game?.get('gameGroups')?.includes('Keno') ?? false;

/** Buys instant games from the platform, one at a time. */
class SynchronousPurchaseManager extends BaseEinstantsPurchaseManager {
  /**
   * Nothing has to be allowed or set up for this way of buying, so both resolve at once.
   */
  hasPermission = () => Promise.resolve();
  initializeProtocol = () => Promise.resolve();

  protected override buyers() {
    return [mobileconfig.registrationLevels.FULL];
  }

  protected override async mayBegin() {
    return !(await this.#offerUnfinished());
  }

  /** Only when all is played can something be bought. Gives whether something was left. */
  async #offerUnfinished() {
    const { model: unfinished } = await externalservicemanager.getEinstanceUnfinishedWagers();
    // Only the first is offered. Others turn up at the next purchase, since the service is asked
    // anew each time.
    const first = unfinished.at(0);
    if (!first) return false;
    // Taken up before the popup opens, which replaces the game the player had chosen with the
    // unfinished one.
    await takeUpWager(first);
    await this.openUnfinishedGamePopup();
    return true;
  }

  protected override async begin() {
    const game = RevealManager.getReveal();
    if (isBoughtByApp()) {
      // Asked before the look at try mode, because a try needs its numbers too. A game of this
      // kind gets no separate confirmation.
      if (isKeno(game)) {
        const spots = await ask('einstantSpots', {});
        if (!spots) return;
        // Set on the chosen game itself, whose attributes #place sends as the wager.
        game?.set('spots', spots);
      } else if (!RevealManager.getIsTryMode() && !(await this.#isConfirmed(game))) {
        return;
      }
    }
    await beforeSignOut(() => this.#place(game));
  }

  async #isConfirmed(game: EinstantRevealSummary | undefined) {
    const body = t(common.eInstantBuyConfirmMessage, game?.get('name') ?? '', dollars(game?.get('price') ?? 0));
    return ask('confirm', { data: { header: common.eInstantBuyConfirmTitle, body } });
  }

  async #place(game: EinstantRevealSummary | undefined) {
    // Clears the ticket of an earlier game, so that it cannot be opened again if this order fails
    // or the game is to buy its own.
    RevealManager.setTicket(undefined);
    RevealManager.setSuspendedWO(false);
    if (game && isBoughtByApp()) {
      try {
        const isTry = RevealManager.getIsTryMode();
        RevealManager.setTicket((await externalservicemanager.placeEinstanceWager(game.attributes, isTry)).model);
      } catch (error) {
        await this.#explain(error);
        // Must not go on to the launch below: there is no ticket, and #explain opens the game
        // itself where one turns up.
        return;
      }
    }
    await this.launchUnfinishedGame();
  }

  /** The answer to a purchase was lost. If it was bought all the same, it waits to be played. */
  async #playIfBought() {
    const wanted = RevealManager.getReveal()?.attributes ?? {};
    // A failed lookup counts like an empty one: the player hears that the purchase is unconfirmed,
    // not that it was refused.
    const bought = await externalservicemanager.getEinstanceUnattemptedWagers().then(
      ({ model }) => model.models.find(({ attributes }) => sameGame(wanted, gameOfWager(attributes))),
      () => undefined,
    );
    if (bought) {
      RevealManager.setTicket(bought);
      await this.launchUnfinishedGame();
    } else {
      // Runs on in the background, so the message need not wait for it. The balance may have
      // changed, as the wager may have been sold.
      inBackground('EinstantsSynchronousPurchaseManager', pollForNewBalance());
      tellUnconfirmed();
    }
  }

  async #explain(error: unknown) {
    const title = common.failureCallbackGenericTitle;
    switch (refusalIn(error)) {
      case 'unfinished':
        // The service spoke of an unfinished game but lists none, so there is nothing to offer and
        // the error goes on to the caller.
        if (!(await this.#offerUnfinished())) throw error;
        return;
      case 'geo': {
        const text = messages['ERROR.KTS.DrawGames.Wagers.placeWager.GEO_COMPLIANCE_OPT_IN_REQUIRED'];
        globalmessagenotifier.showInfo(text, title, '#player/managepersonalinfo/mobile');
        return;
      }
      case 'quota':
        globalmessagenotifier.showInfo(messages['ERROR.KTS.DrawGames.Wagers.placeWager.OVER_QUOTA'], title);
        return;
      case 'balance':
        // Remembered before the popup opens, so that the way back from the payment page leads to
        // the current route.
        navmanager.backButtonUrl = navutils.getCurrentRoute();
        UserBalanceManager.openAddCardPopup('#player/depositAmount', common.goToPaymentSourceText);
        return;
      default:
        // Only a purchase for money with an unknown end is worth looking up. A try or a clear
        // refusal goes to the caller as an error.
        if (RevealManager.getIsTryMode() || outcomeOf(error).end === 'refused') throw error;
        await this.#playIfBought();
    }
  }
}

export const EinstantsSynchronousPurchaseManager = new SynchronousPurchaseManager();
