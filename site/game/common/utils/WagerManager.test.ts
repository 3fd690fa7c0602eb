/*
 * Checks how the manager holds the current wager and the list of playslips. The manager is shared
 * between tests, so it is cleared before each one.
 */
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { beforeEach, expect, it } from 'vitest';
import { wagermanager } from './WagerManager';

beforeEach(() => wagermanager.clear());

it('builds a subscription only when it holds a wager', () => {
  expect(wagermanager.getWagerModel()).toBe(wagermanager.getWagerModel());
  // Asking for the subscription model must not by itself turn the wager into a subscription.
  expect(wagermanager.getSubscriptionModel()).toBeDefined();
  expect(wagermanager.isSubscription()).toBe(false);
});

it('puts an edited wager in the place of the first playslip with its id or client id', () => {
  const [first, second] = [new WagerModel({ id: '1' }), new WagerModel({ id: '2' })];
  wagermanager.putPlayslipWagers([first, second]);
  // Matches both playslips, the first by client id and the second by id. Only the first is
  // replaced, so the list keeps its length and order.
  const edited = Object.assign(new WagerModel({ id: '2' }), { cid: first.cid });
  wagermanager.updatePlayslipWager(edited);
  expect(wagermanager.getPlayslipWagers()).toEqual([edited, second]);
  expect(wagermanager.getPlayslipWagerByCID(second.cid)).toBe(second);
  expect(wagermanager.getPlayslipWagerByCID('c-none')).toBeNull();
});
