/*
 * Follows a cart through sign-ins, sign-outs and sessions that run out, checking whose items the
 * phone shows afterwards, and then a sale that must leave one item alone in the cart. The tests
 * drive the shared `session` and `shoppingcartmanager`, whose state outlives a test, so a test
 * also ends the session it began.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { password } from 'site/externalServices/qb/js/mock/demo.json';
import { WagerCollection } from 'site/externalServices/qb/js/models/WagerCollection';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { store } from 'site/js/utils/common/store';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { sessiontimer } from 'site/js/utils/session/SessionTimer';
import { AnonymousUtils } from 'site/packages/venuo/anonymousVouchers/utils/AnonymousUtils';
import { fakeServer } from 'tests/fakeServer';
import { startOffline } from 'tests/offline';
import { signInReplies } from 'tests/player';
import { expect, it, vi } from 'vitest';
import { shoppingcartmanager } from './ShoppingCartManager';

const own = { body: { id: 'own', items: [] } };
const none = { status: 204 };
const fails = { status: 500 };
const merged = { body: { id: 'merged', items: [] } };

// `joinPlayersCart` reads the player's own cart first and then merges the phone's into it. Where
// there is no own cart, or it cannot be read, the id comes from the merge reply: 'merged'. A merge
// that fails leaves 'phone', since the error is caught before the id is set; an empty reply still
// gives 'own', because the id read beforehand takes precedence.
it.each([
  { onPhone: undefined, ofPlayer: own, merge: merged, held: 'own' },
  { onPhone: undefined, ofPlayer: none, merge: merged, held: undefined },
  { onPhone: 'phone', ofPlayer: own, merge: merged, held: 'own' },
  { onPhone: 'phone', ofPlayer: none, merge: merged, held: 'merged' },
  { onPhone: 'phone', ofPlayer: fails, merge: merged, held: 'merged' },
  { onPhone: 'phone', ofPlayer: own, merge: fails, held: 'phone' },
  { onPhone: 'phone', ofPlayer: own, merge: { body: '' }, held: 'own' },
])('who signs in by push id goes on with the cart "$held"', async ({ onPhone, ofPlayer, merge, held }) => {
  fakeServer({ ...signInReplies, 'GET /v1/carts': ofPlayer, 'POST /carts/merge': merge });
  shoppingcartmanager.id = onPhone;
  await session.loginPlm('push-1', 'Android');
  expect(shoppingcartmanager.id).toBe(held);
  await session.logout(true);
  expect(shoppingcartmanager.id).toBeUndefined();
});

const enter = (name: string) => () => session.login(name, password);
const demo = enter('Demo');
const other = enter('LowBalanceUser');
const guest = () => AnonymousUtils.login({ code: '70', rawcode: '1-70-123456KEY' });
const register = async () => {
  session.registeredLogin();
  await other();
};
const add = () => {
  const wager = new WagerModel({ gameName: 'loto', rows: [], price: 200 });
  wager.addRow([1, 2, 3, 4, 5, 6]);
  return shoppingcartmanager.put([wager]);
};
/**
 * The cart is marked as handed over and never taken back. A sign-out then puts it away under the
 * player's mark before forgetting the rest, so that player's next sign-in can bring it back.
 */
const checkOutWithoutAnswer = async () => shoppingcartmanager.handOver(String(shoppingcartmanager.id));
const leave = () => session.logout();
const runOut = async () => sessiontimer.expireSession();
/** Nobody has noticed yet. */
const sleep = async () => {
  session.sessionTimeout = Date.now();
};

// The number is how many items are left, one per `add`. For the 3, the visitor's item joins Demo's
// cart, which is put away when the session runs out; two more go into a new visitor's cart, and
// Demo's return joins them: 1 + 2.
it.each([
  ['the same player after a sign-out', [demo, add, leave, demo], 1],
  ['nobody else after a sign-out', [demo, add, leave, other], 0],
  ['the same player after a sign-out, where it may have been sold', [demo, add, checkOutWithoutAnswer, leave, demo], 1],
  ['the same player after the end of a session', [demo, add, runOut, demo], 1],
  ['no visitor', [demo, add, runOut], 0],
  ['no other player', [demo, add, runOut, other], 0],
  ['no other player who signs in over the remains', [demo, add, sleep, other], 0],
  ['the same player who does', [demo, add, sleep, demo], 1],
  ['the same player, whoever was here meanwhile', [demo, add, runOut, other, add, add, runOut, demo], 1],
  ['who signs in after filling it', [add, other], 1],
  ['who signs in after filling it, with what waited for that player', [add, demo, runOut, add, add, demo], 3],
  ['another player, without what waits for the first one', [demo, add, runOut, add, add, other], 2],
  ['a guest who gets an account', [guest, add, register], 1],
])('a cart belongs to %s', async (_, steps, expected) => {
  startOffline();
  vi.spyOn(navutils, 'redirect').mockReturnValue();
  // `findOwn` gives up at once while this is true, and a cart left with the platform at sign-out
  // would not be found again.
  mobileconfig.convenience = false;
  for (const step of steps) await step();
  // The player's own cart is looked for after the sign-in.
  await vi.waitFor(() => expect($).toHaveProperty('active', 0));
  expect(await shoppingcartmanager.count()).toBe(expected);
  await leave();
});

it('shows nobody the items of a player whose session ends while the cart is read', async () => {
  startOffline();
  vi.spyOn(navutils, 'redirect').mockReturnValue();
  await demo();
  await add();
  const counts: unknown[] = [];
  messagebus.subscribe(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, counts, (count) => counts.push(count));
  // The session ends as the next request goes out, so the phone has let go of the cart's id before
  // the reply is used. `count` then gives 0, whatever the cart holds.
  $(document).one('ajaxSend', runOut);
  const count = shoppingcartmanager.count();
  expect([await count, counts.at(-1)]).toEqual([0, 0]);
});

it('knows which item is on sale, also where the platform has taken it without a word', async () => {
  startOffline();
  await demo();
  await add();
  const others = (await shoppingcartmanager.read()).get('items');
  // Taken before the spy is set, or the mock would call itself.
  const { addWagersToCart } = externalservicemanager;
  // The ids from the reply land on clones, and the wager passed in comes back without one.
  // `putForSale` then has to read the cart and pick the item that is not among `others`.
  vi.spyOn(externalservicemanager, 'addWagersToCart').mockImplementation(async (id, wagers) => {
    const reply = await addWagersToCart(id, new WagerCollection(wagers.models.map((wager) => wager.clone())));
    return { ...reply, model: wagers, response: undefined };
  });
  const id = await shoppingcartmanager.putForSale(new WagerModel({ gameName: 'loto', rows: [], price: 200 }), others);
  const items = (await externalservicemanager.getShoppingCartItems(id)).model.get('items');
  expect(items).toHaveLength(1);
  expect(store.get(shoppingcartmanager.saleKey)).toMatchObject({ itemId: items[0]?.id });
  await leave();
});
