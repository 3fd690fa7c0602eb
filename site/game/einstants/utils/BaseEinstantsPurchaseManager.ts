import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { RevealManager } from 'site/game/common/utils/RevealManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { loader, quietly } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { whenSignedIn } from 'site/js/utils/session/whenSignedIn';
import { common } from 'site/nls/i18n';
import { config } from '../config';
import type { EinstantsPurchaseManager } from '../EinstantsPurchaseManager';
import { einstantsconfigprovider } from './EinstantConfigProviderFactory';
import { EinstantsReceiveMessageManager, offerPlayAgain } from './EinstantsReceiveMessageManager';
import { lockPortrait } from './lockPortrait';
import { openGame } from './openGame';

/** Starts what stands in `RevealManager`. How that is bought is told by its two kinds. */
export abstract class BaseEinstantsPurchaseManager implements EinstantsPurchaseManager {
  #launch: Promise<void> | undefined;

  abstract hasPermission(): Promise<unknown>;
  abstract initializeProtocol(): Promise<unknown>;
  refreshCartCount?(): void;

  /** Names of the registration levels that may buy. */
  protected abstract buyers(): readonly string[];
  /** Whether something new can be bought; else the player has been led on. */
  protected abstract mayBegin(): Promise<boolean>;
  /** Opens the game that is set, for a try or for money. */
  protected abstract begin(): Promise<void>;

  /** Goes on after the sign-in where that is missing. */
  async buyWager() {
    const isPlayer = session.isAuthenticated();
    if (isPlayer && !this.mayPlayForMoney()) return;
    RevealManager.setIsTryMode(false);
    RevealManager.setBuyProcessInProgressStatus(true);
    if (!isPlayer || session.haveTermsChanged()) {
      whenSignedIn(() => void this.buyWager());
      return;
    }
    await this.#telling(async () => {
      if (await this.mayBegin()) await this.begin();
    });
  }

  async tryWager() {
    RevealManager.setIsTryMode(true);
    await this.#telling(() => this.begin());
  }

  /** One at a time. Resolves when the game opens, or the player was told why it does not. */
  launchUnfinishedGame(): Promise<void> {
    this.#launch ??= this.#start().finally(() => {
      this.#launch = undefined;
    });
    return this.#launch;
  }

  protected async openUnfinishedGamePopup() {
    const data = {
      header: common.eInstantUnfishedGamePopupHeader,
      body: common.eInstantUnfishedGamePopupMessage,
      confirmButtonLabel: common.playNow,
      hideCancelButton: true,
    };
    if (await ask('confirm', { data })) await this.launchUnfinishedGame();
  }

  /** Whether the player who is signed in may play for money; else the player has been told why not. */
  protected mayPlayForMoney() {
    if (!this.buyers().some((level) => session.hasRegistrationLevelName(level))) {
      messagebus.publish(EVENTS.OPEN_UPGRADE_ACCOUNT_POPUP);
    } else if (session.isSelfExcluded) {
      messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
    } else {
      return true;
    }
    return false;
  }

  /** The player hears of every failure, and the purchase is over. */
  async #telling(work: () => Promise<void>) {
    try {
      await work();
    } catch (error) {
      globalmessagenotifier.showError(error);
    } finally {
      RevealManager.setBuyProcessInProgressStatus(false);
    }
  }

  async #start() {
    if (!RevealManager.getIsTryMode() && session.ACLConfigurations?.eInstants === false) {
      globalmessagenotifier.showAlert(common.activateAccount, common.failureCallbackGenericTitle);
      return;
    }
    const route = navutils.getCurrentRoute();
    // A page that reads the player's unfinished games meanwhile changes it.
    const isSuspended = RevealManager.getSuspendedWO();
    loader('show');
    try {
      // The game reads it from the phone: it must be of whoever plays now.
      await externalservicemanager.getEinstantsOAuthToken();
      await lockPortrait();
    } catch (error) {
      globalmessagenotifier.showError(error);
      return;
    } finally {
      loader('hide');
    }
    if (navutils.getCurrentRoute() !== route) return;
    this.#play(isSuspended).catch((error) => globalmessagenotifier.showError(error));
  }

  async #play(isSuspended: boolean) {
    const game = RevealManager.getReveal();
    if (!game) throw new Error('No game was chosen.');
    const ticket = RevealManager.getTicket().attributes;
    const launch = einstantsconfigprovider.getInitializationConfiguration(game.attributes, ticket, isSuspended);
    const messages = new EinstantsReceiveMessageManager(launch, this);
    await openGame(launch, messages.receiveMessage);
    this.refreshCartCount?.();
    // Trying may have become playing for money.
    const isTry = RevealManager.getIsTryMode();
    await this.#refreshAccount();
    if (isTry) return;
    // One that has failed may be unfinished.
    messagebus.publish(EVENTS.CHECK_UNFINISHED_GAMES);
    const mayPlayAgain = config.showBuyReceiptPopupForPhases.includes(Number(mobileconfig.pindlePhase));
    if (messages.isOver && mayPlayAgain && !mobileapp.currentPopup) await offerPlayAgain(this);
  }

  async #refreshAccount() {
    if (!session.isAuthenticated()) return;
    await quietly(() => session.loadPlayerAccount()).catch(() => undefined);
    messagebus.publish(EVENTS.DRAW_GAME_REFRESH_PAGE);
  }
}
