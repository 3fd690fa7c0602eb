import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { cart } from './cart';

/** Rejects with a `UserError` where the player has to be told why. */
type Add = (wager: WagerModel, subscription: SubscriptionModel) => Promise<unknown>;

export const MultiTicketManager = {
  /**
   * Adds one copy of the wager and then `remaining` more, each when the one before is in place, and shows them.
   * Gives how many were added.
   */
  async processMultipleTickets(wager: WagerModel, subscription: SubscriptionModel, add: Add, remaining = 0) {
    let added = 0;
    try {
      while (added <= remaining) {
        await add(wager.clone(), subscription.get('wager') ? subscription.clone() : subscription);
        added += 1;
        // The first copy takes the edited playslip's place; the others are playslips of their own.
        wager.unset('playslipId');
      }
    } catch (error) {
      globalmessagenotifier.showError(error);
    }
    if (added) navutils.redirect(cart.page);
    return added;
  },
};
