import type { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { cart } from './cart';

/** Rejects with a `UserError` where the player has to be told why; false when the player decides against it. */
type Add = (wager: WagerModel, subscription: SubscriptionModel) => Promise<boolean>;

export const MultiTicketManager = {
  /**
   * Adds one copy of the wager and then `remaining` more, each when the one before is in place, and shows them.
   * Gives how many were added.
   */
  async processMultipleTickets(wager: WagerModel, subscription: SubscriptionModel, add: Add, remaining = 0) {
    let added = 0;
    try {
      while (added <= remaining) {
        const copy = subscription.get('wager') ? subscription.clone() : subscription;
        // The first copy takes the place of what was edited; the others have places of their own.
        if (!added && subscription.id) copy.set('id', String(subscription.id));
        if (!(await add(wager.clone(), copy))) break;
        added += 1;
        wager.unset('playslipId');
        wager.unset('id');
      }
    } catch (error) {
      globalmessagenotifier.showError(error);
    }
    if (added) navutils.redirect(cart.page);
    return added;
  },
};
