/*
 * Checks for each of the four tabs that a single page with one entry is handed out and that no
 * further page is then announced.
 */
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { GameHistoryTab } from './GameHistoryTab';
import type { HistoryTab } from './HistoryTab';
import { OrderHistoryTab } from './OrderHistoryTab';
import { RewardsClubTab } from './RewardsClubTab';
import { TransactionHistoryTab } from './TransactionHistoryTab';

const options = { id: '', title: '' };

it.each<[name: string, tab: Pick<HistoryTab, 'getHistoryData'>]>([
  ['games', new GameHistoryTab(options)],
  ['orders', new OrderHistoryTab(options)],
  ['points', new RewardsClubTab(options)],
  ['payments', new TransactionHistoryTab(options)],
])('the history of %s ends where no entries follow', async (_, tab) => {
  const entries = [{ id: 1, type: 'EARNED' }];
  // One body serves all the tabs, so the entries stand under both `transactions` and `orders`. A
  // `nextPageUrl` is given although `nextItems` is 0: the address alone must not count as a
  // further page.
  fakeServer({ 'GET ': { body: { transactions: entries, orders: entries, nextItems: 0, nextPageUrl: '/next' } } });
  const query = { from: new Date(0), to: new Date(), isOldestFirst: false, product: '', type: '' };
  const pages = tab.getHistoryData(query, () => undefined);
  expect([(await pages.next()).length, pages.hasNext]).toEqual([1, false]);
});
