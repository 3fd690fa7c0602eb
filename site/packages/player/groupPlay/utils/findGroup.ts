import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { hashOf } from 'site/js/utils/common/hash';
import { session } from 'site/js/utils/session/Session';

/** A group is told by its name and its captain's plays. */
export const purchaseOfGroup = (name: string | undefined, wager: WagerModel) =>
  hashOf(JSON.stringify([session.playerMark(), name, wager._calculateChecksum()]));

/** The player's group that came of the purchase. */
export const findGroup = async (purchase: string) => {
  const { model } = await externalservicemanager.getLeaderGroups();
  return model.models.find((group) => purchaseOfGroup(group.get('name'), group.getWagerModel()) === purchase);
};
