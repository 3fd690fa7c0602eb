/*
 * Covers the order history and the lookup of an order by its cart. The history is checked for the
 * query it sends, for the cost shown when members are missing or unreadable, and for paging and
 * filtering with the offline player. The cart lookup has to tell a missing order from an answer
 * that proves nothing.
 */
import { OrderItemTmpl } from 'site/packages/player/myTransactions/templates/OrderItemTmpl';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { signInAs, startOffline } from 'tests/offline';
import { expect, it, test } from 'vitest';
import { OrdersServiceManager } from './OrdersServiceManager';

/**
 * Months count from zero, so these are 2 and 9 March.
 */
const monday = new Date(2026, 2, 2);
const nextMonday = new Date(2026, 2, 9);

test.each<{ asked: Parameters<typeof OrdersServiceManager.getOrderHistory>; query: string }>([
  { asked: [], query: '' },
  {
    asked: [monday, nextMonday, false, { lotteryTransactionType: 'Partial Success' }, 0],
    query: `?date-from=${monday.getTime()}&date-to=${nextMonday.getTime()}&status=PARTIAL_SUCCESS&page=0&size=20`,
  },
])('the order history is asked for by "$query"', async ({ asked, query }) => {
  const { requests } = fakeServer({ 'GET ': { body: { orders: [] } } });
  await OrdersServiceManager.getOrderHistory(...asked);
  // The text after `/page` is the query. Without arguments nothing follows it, which gives the
  // empty string.
  expect(requests[0]?.url.split('/page')[1]).toBe(query);
});

it('tells what orders cost whose other members are empty, or cannot be read', async () => {
  const payments = [{ amount: 300, source: { name: 'MONEY' } }, null];
  const orders = [
    { id: '1', payments: null, price: 500 },
    { id: '2', payments, price: null },
    { id: '3', payments: null },
    { id: '4', items: 5, totals: 5, price: 700 },
    { id: '5', items: [5], price: 900 },
  ];
  fakeServer({ 'GET ': { body: { orders } } });
  const { model } = await OrdersServiceManager.getOrderHistory();
  // Amounts are in cents: a price of 500 shows as $5.00. The second order has no price and shows
  // its one payment of 300, past the null entry beside it. The third has neither, so no amount is
  // found in its markup.
  expect(model.get('orders').map((order) => /\$[\d.]+/.exec(String(OrderItemTmpl(order)))?.[0])).toEqual([
    '$5.00',
    '$3.00',
    undefined,
    '$7.00',
    '$9.00',
  ]);
});

it('shows the orders of the last week in pages, and those of one kind', async () => {
  startOffline();
  await signInAs('Demo');
  // Taken once, so that both pages and all the filters ask for the same period.
  const now = new Date();
  const pageOf = async (page: number, lotteryTransactionType = '') => {
    const weekAgo = new Date(now.getTime() - 6 * 86_400_000);
    const filter = { lotteryTransactionType };
    return (await OrdersServiceManager.getOrderHistory(weekAgo, now, false, filter, page)).response;
  };
  const [first, second] = [await pageOf(0), await pageOf(1)];
  // The week holds 24 orders: page 0 has 20 and announces 4 more, page 1 has those 4 and no
  // address of a next page.
  expect([first.orders.length, first.nextItems, second.orders.length, second.nextPageUrl]).toEqual([20, 4, 4, null]);
  for (const kind of ['Success', 'Partial Success', 'Voided', 'Failed']) {
    const { orders } = await pageOf(0, kind);
    // An empty page would give an empty set and fail here, so each kind must have at least one
    // order, and no order of another kind.
    expect(new Set(orders.map(({ status }) => status))).toEqual(new Set([kind.toUpperCase().replace(' ', '_')]));
  }
});

it.each<[answer: string, reply: FakeReply, isNone: boolean]>([
  ['an empty record', { body: {} }, true],
  ['that there is none', { status: 404, body: { code: 'ORDER_NOT_FOUND' } }, true],
  ['no content', { status: 204 }, true],
  ['an empty text', {}, true],
  ['an order that cannot be read', { body: { cartId: 'cart-1', items: 5 } }, false],
  ['a page of a gateway', { body: '<html></html>' }, false],
  ['a refusal', { status: 403 }, false],
  ['trouble of its own', { status: 500 }, false],
  ['nothing, since the connection broke', { status: 0 }, false],
])('a cart without an order is told from one that nobody knows of when the answer is %s', async (_, reply, isNone) => {
  fakeServer({ 'GET /orders/cart/cart-1': reply });
  // A model without a `cartId` counts as none and a rejection as unknown. A reply with status 200
  // that cannot be read must end as unknown.
  const order = OrdersServiceManager.getOrderByCartId('cart-1').then(({ model }) => model.get('cartId') ?? 'none');
  expect(await order.catch(() => 'unknown')).toBe(isNone ? 'none' : 'unknown');
});
