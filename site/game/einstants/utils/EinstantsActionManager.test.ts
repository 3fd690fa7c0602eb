/*
 * Drives a tap on an instant game against a fake server and reads the outcome from the requests
 * sent, the popups asked for, the message bus and the location hash. `tapGame` hands back the
 * details popup, and the tests call its `addToCartCallback` themselves, as its button would. The
 * venue test changes the session and the server's replies midway and goes on with the same
 * callback.
 */
import Backbone from 'backbone';
import { mobileconfig } from 'site/config/MobileConfig';
import { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { shoppingcartmanager } from 'site/game/flows/shoppingCart/utils/ShoppingCartManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { EinstantsActionManager } from './EinstantsActionManager';

const game = new EinstantRevealSummary({ id: '480', versionId: '498', name: 'One', productId: 19, price: 100 });

const tapGame = async () => {
  const popups = askedPopups();
  await EinstantsActionManager.itemClickHandler(game);
  const [details] = popups;
  // Checking the class narrows the popup's type, so the callbacks are typed. If nothing or
  // something else was opened, `details` is undefined and `details?.` calls do nothing.
  return { popups, details: details?.popupClass === 'einstantGameDetails' ? details : undefined };
};

const cart: FakeReplies = {
  'POST /v2/carts': { body: { id: 'c1' } },
  'GET /v2/carts/c1': { body: { id: 'c1', items: [] } },
  'POST /v2/carts/c1/einstant-games/wagers': { body: { id: 'i1' } },
};
const added = ({ requests }: ReturnType<typeof fakeServer>) =>
  requests.filter(({ method, url }) => method === 'POST' && url.endsWith('/wagers')).map(({ body }) => body);

beforeEach(() => {
  // `silent` keeps Backbone from running the route of the current hash at the start.
  Backbone.history.start({ silent: true });
});

it('puts so many plays of the chosen price into the cart, each with an id of its own, and shows it', async () => {
  const server = fakeServer(cart);
  const { details } = await tapGame();
  await details?.addToCartCallback(200, 3);
  const sent = added(server);
  expect(sent).toHaveLength(3);
  expect(sent[0]).toMatchObject({ amount: 200, revealId: 480, revealVersionId: 498, wagerType: 'BUY', productId: 19 });
  // A set drops equal values, so a size of 3 means that no two of the three wagers share an id.
  expect(new Set(sent.map((wager) => (wager as { clientWagerId: string }).clientWagerId)).size).toBe(3);
  expect(location.hash).toBe('#cart');
});

it('who has excluded himself gets the notice in place of the game', async () => {
  signIn();
  session.isSelfExcluded = true;
  const told = vi.fn();
  messagebus.subscribe(EVENTS.SELF_EXCLUDED_PLAYER, told, told);
  expect((await tapGame()).popups).toEqual([]);
  expect(told).toHaveBeenCalledOnce();
});

it('a venue sells no more than the voucher covers, in one order, and stops at a refusal', async () => {
  mobileconfig.venuo = true;
  signIn({ balance: 500 });
  session.anonymousVoucherLogin = true;
  shoppingcartmanager.id = 'c1';
  const items = [{ id: 'i0', type: 'EINSTANT_WAGER', description: 'Another', payment: { amount: 200 } }];
  const server = fakeServer({ ...cart, 'GET /v2/carts/c1': { body: { id: 'c1', items } } });
  const { details, popups } = await tapGame();
  // Two plays at 200 and the 200 already in the cart make 600 against a balance of 500, so no
  // wager may be sent.
  await details?.addToCartCallback(200, 2);
  expect(popups.at(-1)).toMatchObject({ data: { body: common.notEnoughFunds } });
  expect(added(server)).toEqual([]);
  // One acceptance, then refusals: the first play gets status 200, the second 500, and the third
  // is not sent, hence two requests for a count of 3.
  let left = 1;
  server.replies['POST /v2/carts/c1/einstant-games/wagers'] = () => ({ status: left-- > 0 ? 200 : 500, body: {} });
  // The balance is compared only for a voucher login, so the same cart now gets as far as the
  // server.
  session.anonymousVoucherLogin = false;
  await details?.addToCartCallback(200, 3);
  expect(added(server)).toHaveLength(2);
  expect(location.hash).toBe('');
});
