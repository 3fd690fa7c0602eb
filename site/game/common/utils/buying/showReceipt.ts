import { wagermanager } from 'site/game/common/utils/WagerManager';
import type { CartContent } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

/** Leads to the receipt of what was bought at once. */
export const showReceipt = (bought: CartContent) => {
  messagebus.publish(EVENTS.FORCE_CURRENT_POPUP_TO_CLOSE);
  wagermanager.putBought(bought);
  navutils.redirect('#game/games/receipt');
};
