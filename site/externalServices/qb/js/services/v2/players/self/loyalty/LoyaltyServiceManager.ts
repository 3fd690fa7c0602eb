/*
 * Reads the player's loyalty points and the history of loyalty transactions. The history's url is
 * built by hand from the dates that `periodOf` returns.
 */
import { LoyaltyModel } from 'site/externalServices/qb/js/models/LoyaltyModel';
import { LoyaltyTransactionsCollection } from 'site/externalServices/qb/js/models/LoyaltyTransactionsCollection';
import type { AccountTransactions } from 'site/externalServices/qb/js/models/PlayerTransactionsCollection';
import { periodOf } from 'site/externalServices/qb/js/utils/periodOf';
import { read, readFilled } from 'site/externalServices/qb/js/utils/request';

export const LoyaltyServiceManager = {
  getPoints: () => readFilled(new LoyaltyModel(), 'ERROR.KTS.Player.LoyaltyServiceManager.GetPoints'),

  getPlayerLoyaltyHistory(startDate: Date, endDate: Date, useCache = false, page = 0) {
    const history = new LoyaltyTransactionsCollection();
    // `start` and `end` go into the query, `days` into the storage key: 30 days give a key ending
    // in `_30_days`.
    const { start, end, days } = periodOf(startDate, endDate);
    const query = `types=8191&date-from=${start}&date-to=${end}&products=all&types=8191&size=1000`;
    // Page 0 is left out of the url, while page 2 adds `&page=2`. A storage key is passed only
    // with `useCache`.
    return read<LoyaltyTransactionsCollection, AccountTransactions>(history, 'ERROR.KTS.DrawGames.Wagers.getWagers', {
      url: `${history.url()}?${query}${page ? `&page=${page}` : ''}`,
      ...(useCache && { localstorage: { key: `player-mytransactions-transaction-history_${days}_days` } }),
    });
  },
};
