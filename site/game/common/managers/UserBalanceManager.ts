import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';

export const UserBalanceManager = {
  /**
   * By how many cents the wallet, as it was read last, falls short of the amount; nothing is short when its balance is
   * not known. Before anybody is turned away `shortfallOf` reads it anew.
   */
  checkPlayerBalance(amount: number) {
    const player = session.getPlayerData();
    return player ? amount - (player.balance ?? amount) : amount;
  },

  /** Offers the way to the page where the player adds what is missing, and back. */
  navigateToDepositAmountPage(shortfall: number) {
    navmanager.backButtonUrl = navutils.getCurrentRoute();
    UserBalanceManager.openAddCardPopup(`#player/depositAmount/${shortfall}`, common.goToPaymentSourceText);
  },

  openAddCardPopup(paymentPageLink: string, text: string) {
    messagebus.publish(EVENTS.OPEN_POPUP, {
      popupClass: 'addPaymentSource',
      createElTemplateParams: { paymentPageLink, text },
    });
  },
};
