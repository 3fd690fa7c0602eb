/*
 * Checks that reading the stored players drops broken records and keeps the whole ones, and that a
 * demo player can still sign in afterwards.
 */
import { store } from 'site/js/utils/common/store';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it } from 'vitest';
import { players } from './DemoPlayers';
import { registeredPlayer } from './registration';

// The three damaged records fail `isWhole` in different ways: one is null, one has a profile
// without a user name, one has no account. The whole one that remains keeps the list from being
// filled with demo players, so Demo is missing until the sign-in makes its record. The store is
// filled before the start so that the damage is there when the app begins.
it('a damaged record of a player costs neither the others nor the start', async () => {
  const registered = registeredPlayer(new URLSearchParams({ Username: 'fox@example.com' }));
  store.set(players.key, [null, { profile: 'x' }, { ...registered, account: null }, registered]);
  startOffline();
  expect(players.all).toEqual([registered]);
  await signInAs('Demo');
  expect(players.find('Demo')).toBeDefined();
});
