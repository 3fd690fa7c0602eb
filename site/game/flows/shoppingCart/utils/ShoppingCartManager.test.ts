import { session } from 'site/js/utils/session/Session';
import { fakeServer } from 'tests/fakeServer';
import { signInReplies } from 'tests/player';
import { expect, it } from 'vitest';
import { shoppingcartmanager } from './ShoppingCartManager';

const own = { body: { id: 'own', items: [] } };
const none = { status: 204 };
const fails = { status: 500 };
const merged = { body: { id: 'merged', items: [] } };

it.each([
  { onPhone: undefined, ofPlayer: own, merge: merged, held: 'own' },
  { onPhone: undefined, ofPlayer: none, merge: merged, held: undefined },
  { onPhone: 'phone', ofPlayer: own, merge: merged, held: 'own' },
  { onPhone: 'phone', ofPlayer: none, merge: merged, held: 'merged' },
  { onPhone: 'phone', ofPlayer: fails, merge: merged, held: 'merged' },
  { onPhone: 'phone', ofPlayer: own, merge: fails, held: 'phone' },
])('who signs in by push id goes on with the cart "$held"', async ({ onPhone, ofPlayer, merge, held }) => {
  fakeServer({ ...signInReplies, 'GET /v1/carts': ofPlayer, 'POST /carts/merge': merge });
  shoppingcartmanager.id = onPhone;
  await session.loginPlm('push-1', 'Android');
  expect(shoppingcartmanager.id).toBe(held);
  await session.logout(true);
  expect(shoppingcartmanager.id).toBeUndefined();
});
