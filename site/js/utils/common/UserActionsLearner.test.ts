import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, vi } from 'vitest';
import { store } from './store';
import { UserActionsLearner } from './UserActionsLearner';

const { getRecentQuickPicks, getRecentWagersLearned } = UserActionsLearner;

/** A wager of two plays goes to payment. */
const pay = (duration: number, isQuickPick = true, gameName = 'pwrb') => {
  const wager = new WagerModel({ gameName, duration, price: 400 * duration });
  wager.addRow([1, 2, 3, 4, 5], [6], isQuickPick);
  wager.addRow([2, 3, 4, 5, 6], [7], true);
  messagebus.publish(EVENTS.TEACH, { type: 'wager', wager });
  vi.advanceTimersByTime(1000);
};

beforeEach(() => {
  vi.useFakeTimers();
  startGames();
  UserActionsLearner.initialize();
});

it('remembers the last three wagers', () => {
  for (const duration of [1, 2, 3, 4, 5]) pay(duration);
  expect(getRecentWagersLearned('pwrb').map(({ duration }) => duration)).toEqual([4, 3, 5]);
  expect(getRecentWagersLearned('mega')).toEqual([]);
});

it('sums up those that were all quick picks, each once', () => {
  for (const [duration, isQuickPick] of [
    [5, true],
    [5, true],
    [1, false],
  ] as const) {
    pay(duration, isQuickPick);
  }
  expect(getRecentQuickPicks('pwrb')).toEqual([
    { quickPickRows: 2, quickPickDraws: 5, gameName: 'pwrb', price: '$20.00' },
  ]);
});

it.each(['5', '{', '{"wager":7}', '{"wager":[null,3]}'])('starts afresh where the phone holds %s', (kept) => {
  localStorage.setItem('lessons', kept);
  expect(getRecentQuickPicks('pwrb')).toEqual([]);
  pay(1);
  expect(getRecentQuickPicks('pwrb')).toHaveLength(1);
});

it('never stands in the way of a payment', () => {
  vi.spyOn(store, 'set').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  expect(() => pay(1)).not.toThrow();
});
