/*
 * Runs the cart calls through the services facade, from a guest's cart to the finished order.
 * Three tests play against the offline platform, where each step builds on what earlier calls left
 * there; the last one answers from a fake server, so that the bodies sent can be looked at.
 * Reading a cart is a step here and not just a look: the service holds the cart that was read
 * last, and a checkout sends that one. The order of reads, additions and checkouts therefore
 * decides what is bought.
 */
import { MoneyDepositModel } from 'site/externalServices/qb/js/models/MoneyDepositModel';
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { PromotionWagerModel } from 'site/externalServices/qb/js/models/PromotionWagerModel';
import { SubscriptionModel } from 'site/externalServices/qb/js/models/SubscriptionModel';
import { WagerCollection } from 'site/externalServices/qb/js/models/WagerCollection';
import { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { messages } from 'site/nls/messages';
import { fakeServer } from 'tests/fakeServer';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it } from 'vitest';

/**
 * The price is 200 for each play, so `wagerOf(5)` costs 1000; `changes` are spread last and win
 * over these defaults.
 */
const wagerOf = (plays = 1, changes: Partial<WagerModel['attributes']> = {}) => {
  const wager = new WagerModel({ gameName: 'loto', rows: [], price: 200 * plays, ...changes });
  for (let play = 0; play < plays; play++) wager.addRow([1, 2, 3, 4, 5, 6]);
  return wager;
};

const createCart = async () => String((await services.createShoppingCart()).model.id);
const cartOf = async (id?: string) => (await services.getShoppingCartItems(id)).model;
/**
 * No cart is passed on, so the items sent are those of the last `cartOf`, not whatever `cartId`
 * has by now.
 */
const checkOut = (cartId: string) => services.checkoutCart(new OrderModel({ cartId }));
const money = async () => (await services.getPlayerAccount('token')).model.getBalance();

it('keeps a cart that is filled before anyone signs in, and hands it to who does', async () => {
  startOffline();
  const cartId = await createCart();
  await services.addWagerToCart(cartId, wagerOf());
  await signInAs('Demo');
  const counts: (number | undefined)[] = [];
  messagebus.subscribe(EVENTS.HEADER_UPDATE_CART_ITEM_COUNT, null, (count) => counts.push(count));
  // The player has no cart yet, hence no id. This read publishes the 0 in `counts`; the one after
  // the transfer publishes the 2.
  expect((await cartOf()).id).toBeUndefined();

  const own = await createCart();
  await services.addWagerToCart(own, wagerOf(2));
  // One item is the guest's wager, the other the player's own, whose two plays count as one.
  expect((await services.transferShoppingCart(cartId)).response?.items).toHaveLength(2);
  expect([(await cartOf()).id, counts]).toEqual([own, [0, 2]]);
  await expect(cartOf(cartId)).rejects.toMatchObject({ request: { status: 404 } });
});

it('changes a wager in its place, and pays it in points', async () => {
  startOffline();
  await signInAs('Demo');
  const cartId = await createCart();
  // The collection is reset to the platform's list, which gives the wagers the ids that the calls
  // below need.
  const { model: wagers } = await services.addWagersToCart(cartId, new WagerCollection([wagerOf(), wagerOf()]));
  const [first, second] = wagers.models as [WagerModel, WagerModel];
  second.addRow([7, 8, 9, 10, 11, 12]);
  // Saved under its id, the wager takes its own place: 200 + 400 = 600. As a further item it would
  // make 800.
  await services.updateWager(cartId, second.set('price', 400));
  const totals = async () => (await cartOf(cartId)).get('totals').map((total) => total.get('amount'));
  expect(await totals()).toEqual([600]);
  // Without an amount the whole price goes into points, so 200 stands in a total of its own beside
  // the 400 in money.
  await services.updatePaymentType(cartId, String(first.id), true);
  expect(await totals()).toEqual([400, 200]);
  await services.updatePaymentType(cartId, String(first.id), false);
  expect(await totals()).toEqual([600]);

  await services.deleteWagerFromCart(cartId, String(first.id));
  const rows = (await cartOf(cartId)).get('items').map((item) => item.get('wager')?.get('rows')?.length);
  expect(rows).toEqual([2]);
});

it('buys what the player has seen, once, with the free play that it has earned', async () => {
  startOffline();
  await signInAs('LowBalanceUser');
  const cartId = await createCart();
  await services.addWagerToCart(cartId, wagerOf(5));
  // This read settles what the next checkouts send: the five plays for 1000.
  const [freePlay] = (await cartOf(cartId)).get('cartPromotion')?.wagers ?? [];
  const promotion = new PromotionWagerModel(wagerOf(1, { gameName: freePlay?.gameName }).toJSON());
  promotion.setCartId(cartId);
  // Backbone's `save` reports through callbacks; the promise makes the test wait until the free
  // play is stored.
  await new Promise((success) => promotion.save(null, { success }));
  // Put in after the read, so it is missing from the order below and stays in the cart.
  await services.addWagerToCart(cartId, wagerOf());
  await expect(checkOut(cartId)).rejects.toThrow(messages['ERROR.KTS.Player.ORDER.NOT_ENOUGH_FUNDS']);
  await services.addMoneyDepositToCart(cartId, new MoneyDepositModel({ amount: 1000 }));

  const { model: order } = await checkOut(cartId);
  expect(order.get('items')?.map((item) => [item.get('type'), item.get('payment')?.get('amount')])).toEqual([
    ['WAGER', 1000],
    ['FREE_WAGER', 0],
  ]);
  expect(await money()).toBe(0);
  // The held cart still lists what has just been bought, so there is nothing left to buy from it.
  await expect(checkOut(cartId)).rejects.toThrow(messages['ERROR.KTS.Player.ORDER.CART_EMPTY']);
  // More than a check: without this read the next checkout would send the old items again and not
  // the remaining wager.
  expect((await cartOf(cartId)).get('items')).toHaveLength(1);
  await services.addMoneyDepositToCart(cartId, new MoneyDepositModel({ amount: 200 }));
  await checkOut(cartId);
  await expect(checkOut(cartId)).rejects.toThrow(messages['ERROR.KTS.Player.ORDER.CART_ALREADY_PROCESSED']);
});

it('sends the cart in short, and leaves the one that was read as it is', async () => {
  const items = [
    { id: '1', type: 'WAGER' },
    { id: '2', type: 'EINSTANT_WAGER', description: 'Lantern', payment: { amount: 100 } },
  ];
  const server = fakeServer({
    'GET /v2/carts/7': { body: { id: '7', items }, headers: { 'X-CARTID-CHECKSUM': 'abc' } },
    'GET /wagers/1': { body: { boards: [{ primarySelections: ['1'] }] } },
    'POST /carts/validate': { body: {} },
    'POST /carts/checkout': { body: { id: '9', status: 'SUCCESS', items: [] } },
    'POST /draw-games/subscriptions': { body: { id: '3' } },
  });
  const cart = await cartOf('7');
  await services.validateCart();
  const { model: order } = await checkOut('7');
  expect([order.id, order.get('cartId')]).toEqual(['9', '7']);
  // The reply for wager 1 brings no price; the instant wager is built from its item without a
  // request, at 100. Both are still there after the checkout, so shortening did not touch the
  // cart.
  expect(cart.get('items').map((item) => item.get('wager')?.get('price'))).toEqual([null, 100]);
  // The last two requests are the validation and the checkout.
  for (const { body } of server.requests.slice(-2)) {
    expect(body).not.toHaveProperty('cartId');
    expect((body as { items: object[] }).items.map(Object.keys)).toEqual(items.map(() => ['id', 'type', 'payment']));
  }

  const wager = wagerOf(1, { paymentType: 'POINTS', paymentAmount: 200 });
  await services.updateSub('7', new SubscriptionModel({ wager }));
  expect(JSON.stringify(server.requests.at(-1)?.body)).not.toContain('POINTS');

  // The items are completed together, so one that fails rejects the whole read.
  server.replies['GET /wagers/1'] = { status: 500 };
  await expect(cartOf('7')).rejects.toMatchObject({ request: { status: 500 } });
});
