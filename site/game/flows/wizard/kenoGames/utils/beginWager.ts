import { type WagerAttributes, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { config } from 'site/game/keno/config';

/** Begins a new keno wager in place of the one that was being built. */
export const beginWager = (choices: Partial<WagerAttributes> = {}) => {
  const { apiName, defaultDuration, defaultAmountPerDraw } = config;
  const wager = new WagerModel({
    gameName: apiName,
    duration: defaultDuration,
    amountPerDraw: defaultAmountPerDraw,
    multiplier: false,
    rows: [],
    ...choices,
  });
  wagermanager.deleteSubscriptionModel();
  wagermanager.putWagerModel(wager);
  return wager;
};
