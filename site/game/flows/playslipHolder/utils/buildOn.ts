import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';

/** The wizard goes on with a playslip. It keeps its id, so that saving replaces it. */
export const buildOn = (playslip: WagerModel) => {
  const isSubscription = playslip.get('originSource') === 'sub';
  wagermanager.putSubscriptionModel(new SubscriptionModel(isSubscription ? { wager: playslip } : {}));
  wagermanager.putWagerModel(playslip);
};
