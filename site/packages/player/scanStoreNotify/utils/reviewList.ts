import { WagerCollection } from 'site/externalServices/qb/js/models/WagerCollection';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';

const name = 'myTickets';

/** The tickets that were scanned and are not saved yet, the newest first; forgotten with the run. */
export const reviewList = {
  get wagers(): readonly WagerModel[] {
    return wagermanager.getWagersCollection(name)?.models ?? [];
  },

  /** A ticket stands there once. */
  add(wager: WagerModel, isLast = false) {
    const list = wagermanager.getWagersCollection(name) ?? new WagerCollection();
    wagermanager.putWagersCollection(name, list);
    const isKnown = list.models.some((one) => one.get('serialNumber') === wager.get('serialNumber'));
    if (!isKnown) list.add(wager, isLast ? {} : { at: 0 });
  },

  clear: () => wagermanager.deleteWagersCollection(name),
};
