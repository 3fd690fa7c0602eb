import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { Attempt } from 'site/game/common/utils/buying/attempts';
import { hashOf } from 'site/js/utils/common/hash';
import { session } from 'site/js/utils/session/Session';

/** A group is told by its name and its captain's plays. */
export const purchaseOfGroup = (name: string | undefined, wager: WagerModel) =>
  hashOf(JSON.stringify([session.playerMark(), name, wager._calculateChecksum()]));

/** The clock of the phone may be ahead. */
const clockError = 3_600_000;

/** The player's group that came of the purchase, also when it takes no more members: it may have had one place only. */
export const findGroup = async ({ purchase, time }: Pick<Attempt, 'purchase' | 'time'>) => {
  const { getLeaderGroups, getDrawGameTimeDifferenceBetweenHost } = externalservicemanager;
  const lists = await Promise.all([getLeaderGroups(true), getLeaderGroups(false)]);
  // An older one may have had the same name and plays.
  const since = time - getDrawGameTimeDifferenceBetweenHost() - clockError;
  return lists
    .flatMap(({ model }) => model.models)
    .filter((group) => (group.get('creationDate') ?? since) >= since)
    .find((group) => purchaseOfGroup(group.get('name'), group.getWagerModel()) === purchase);
};
