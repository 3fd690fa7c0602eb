/*
 * Makes a new subscription model out of an old one, linked to it by parentId and without an id of
 * its own. Nothing is saved here.
 */
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { again } from 'site/game/common/utils/again';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';

/** A new subscription to the same plays, for as many draws, at the price of today. */
export const copySubscription = (
  subscription: SubscriptionModel,
  { duration, autoRenew = false }: { duration?: number; autoRenew?: boolean } = {},
) => {
  const played = subscription.get('wager');
  if (!played) throw new UserError(common.subscriptionCannotBeFound);
  const wager: WagerModel = again(played);
  // No duration, or 0, keeps the one that again() gave.
  if (duration) wager.set('duration', duration);
  // Has to follow the duration, since the price is worked out from the wager as it stands.
  wager.set('price', wagerutils.calculateWagerPrice(wager));
  return new SubscriptionModel({ parentId: subscription.get('id'), autoRenew, wager });
};
