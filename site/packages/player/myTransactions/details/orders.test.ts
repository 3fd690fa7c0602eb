/*
 * Renders orders and transactions into `#pageContent` and checks the text that a player would read
 * there, with the server's replies faked. Tests of the item list go around the views: `shown`
 * wraps items into an order, and `shownOf` parses it, passes it through `orderEntries` and
 * `OrderDetailsTmpl`, and reads each `.wager-item` back as one line. Tests of what is fetched call
 * `handlePageChange` on a view and look at the page once it has settled. The last one follows a
 * click on the button through to the request that leaves for the server.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { OrderModel } from 'site/externalServices/qb/js/models/OrderModel';
import { setHtml } from 'site/js/utils/common/dom';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { OrderDetailsTmpl } from './templates/OrderDetailsTmpl';
import { orderEntries } from './utils/orderEntries';
import { OrderDetailView } from './views/OrderDetailView';
import { TransactionDetailView } from './views/TransactionDetailView';

// The expected names, such as Powerball, come from the game configuration; the wagers themselves
// carry only `pwrb`.
beforeEach(startGames);

const board = { primarySelections: [1, 2, 3, 4, 5], secondarySelections: [6], multiplier: false, quickpick: true };
/**
 * The price is in cents and reads as $5.00 wherever nothing overrides it.
 */
const wager = { id: 'I6-1', requestId: 'r-1', gameName: 'pwrb', duration: 2, price: 500, boards: [board] };

/**
 * The payload is a JSON string inside the item. With the default amount of 0 a wager's entry falls
 * back on the price in its own data, so tests that don't pass an amount still see $5.00.
 */
const itemOf = (type: string, data: object, { status = 'SUCCESS', amount = 0 } = {}) => ({
  id: '12345678-9999',
  type,
  status,
  payment: { amount, source: { name: 'MONEY' } },
  data: JSON.stringify(data),
});

/**
 * Gives "name | cost", with the notice as a third part only where there is one. A status pill sits
 * inside the cost element, which is why a failed item reads "$5.00 FAILED".
 */
const shownOf = (order: object) => {
  setHtml($('#pageContent'), OrderDetailsTmpl(orderEntries(new OrderModel(order, { parse: true }))));
  return Array.from($('.wager-item'), (entry) => {
    const [name, cost, notice] = ['.wager-item__title', '.wager-item__cost', '.history__notice'].map((part) =>
      $(entry).find(part).text().trim(),
    );
    return [name, cost, ...(notice ? [notice] : [])].join(' | ');
  });
};
const shown = (...items: object[]) => shownOf({ items });

it('shows what was paid, and what came free or cheaper', () => {
  const freeTickets = { gameName: 'loto', price: 200, boards: [board], promotion: {} };
  const free = { ...wager, promotion: { prizeType: 'FREE_TICKET', freeTickets } };
  // The prize counts in dollars while prices count in cents: 500 - 100 * 2 = 300, shown as $3.00.
  const discount = { prizeType: 'DISCOUNT', description: '$2 off', prize: { discountPrize: { amount: 2 } } };
  // Eight items make eight lines, but not one for one: the first gives its free ticket and then
  // itself, and the `FREE_WAGER` gives nothing. The points wager shows the 450 that was paid, not
  // the 500 in its data.
  expect(
    shown(
      itemOf('WAGER', free, { amount: 500 }),
      itemOf('WAGER', { ...wager, promotion: discount }, { amount: 500 }),
      itemOf('WAGER', { ...wager, paymentType: 'POINTS' }, { amount: 450 }),
      itemOf('FREE_WAGER', wager),
      { ...itemOf('GIFT_VOUCHER', {}, { amount: 500 }), data: undefined, description: 'For Ann' },
      itemOf('DISCOUNT', {}, { amount: -150 }),
      itemOf('EINSTANT_WAGER', { revealName: 'Orchid Lane', amount: 100 }),
      itemOf('WAGER', { ...wager, gameName: 'old game' }),
    ),
  ).toEqual([
    'Lotto | $0.00 | Your promotion has been applied. Free Ticket',
    'Powerball | $5.00',
    'Powerball | $3.00 | Your promotion has been applied. $2 off',
    'Powerball | 450 Points',
    'For Ann | $5.00',
    'Discount | -$1.50',
    'Orchid Lane | $1.00',
    'old game | $5.00',
  ]);
  // Neither the free Lotto ticket nor the game without a configuration can be bought again, so
  // just the three Powerball wagers have a button.
  const bought = Array.from($('button'), (button) =>
    $(button).closest('.wager-item').find('.wager-item__title').text(),
  );
  expect(bought).toEqual(['Powerball', 'Powerball', 'Powerball']);
  expect($('.wager-item__detail').text()).toContain('Gift voucher');
});

it('lists last what was not sold, and never says that it was', () => {
  // A subscription holds its wager one level down, and has an id of its own besides that of the
  // order's item.
  const subscription = { id: '33', autoRenew: true, wager: { ...wager, duration: 26 } };
  const failed = { status: 'FAILED', amount: 500 };
  expect(
    shown(itemOf('WAGER', wager, failed), itemOf('SUBSCRIPTION', subscription, failed), itemOf('WAGER', wager)),
  ).toEqual(['Powerball | $5.00', 'Powerball | $5.00 FAILED', 'Powerball | $5.00 FAILED']);
  // Neither status is final, so both become `RETRYING`. The wager prints that as it is, while the
  // subscription passes it through a lookup of names, hence the two spellings.
  shown(itemOf('WAGER', wager, { status: 'PENDING' }), itemOf('SUBSCRIPTION', subscription, { status: 'UNKNOWN' }));
  expect($('dd').text()).toMatch(/RETRYING.*Retrying/);
});

it('says of all in an order that it is paid back, whatever became of each item', () => {
  const free = {
    ...wager,
    promotion: { prizeType: 'FREE_TICKET', freeTickets: { gameName: 'loto', boards: [board] } },
  };
  const items = [
    itemOf('WAGER', free, { amount: 500 }),
    itemOf('EINSTANT_WAGER', { revealName: 'Orchid Lane', amount: 100 }),
    itemOf('WAGER', wager, { status: 'REFUNDED' }),
  ];
  // The order's status replaces that of the items that had succeeded, and reaches the free ticket
  // too. The item that was already refunded keeps its own.
  expect(shownOf({ status: 'TO_VOID', items })).toEqual([
    'Lotto | $0.00 BEING VOIDED',
    'Powerball | $5.00 BEING VOIDED',
    'Orchid Lane | $1.00 BEING VOIDED',
    'Powerball | $5.00 REFUNDED',
  ]);
  // Ticket number and status are facts of sold tickets alone, so neither may be left over from the
  // items' own SUCCESS.
  expect($('#pageContent').text()).not.toMatch(/Ticket No|SUCCESS/);
});

it('names what it can of odd items, and says so where an order has none', async () => {
  // Takes `type` and `data` off so that they can be put back one at a time: a type alone still
  // gives a name, while without it the title falls back to "Purchase". The cost comes from the
  // payment in all three cases.
  const { type, data, ...odd } = itemOf('WAGER', wager, { amount: 500 });
  expect(shown({ ...odd, type }, { ...odd, data }, odd)).toEqual([
    'Wager | $5.00',
    'Purchase | $5.00',
    'Purchase | $5.00',
  ]);
  // An order without `items` must end in an offer to try again, not in an empty page.
  fakeServer({ 'GET /orders/o-1': { body: { id: 'o-1' } } });
  await new OrderDetailView().handlePageChange('o-1');
  expect($('[data-qb-selector="tryAgain"]')).toHaveLength(1);
});

// Each row fills in the test's title, the single item of the order, and a text that the page must
// contain.
it.each([
  ['what was paid for, where there is no ticket', itemOf('GIFT_VOUCHER', {}, { amount: 500 }), 'Gift voucher $5.00'],
  ['that a ticket is late', itemOf('WAGER', wager), "Gaming engine hasn't processed your wager"],
  ['that it is paid back', itemOf('WAGER', wager, { status: 'REFUNDED' }), '$5.00 REFUNDED'],
])('tells of a payment %s', async (_, item, text) => {
  // The empty list of transactions makes the page depend on the order of the same id.
  fakeServer({
    'GET /players/self/transactions': { body: { transactions: [] } },
    'GET /orders/o-1': { body: { id: 'o-1', items: [item] } },
  });
  await new TransactionDetailView().handlePageChange('o-1');
  // Line breaks and indentation of the templates end up in the text, so runs of white space are
  // collapsed before comparing.
  expect($('#pageContent').text().replace(/\s+/g, ' ')).toContain(text);
});

it('shows what happened to a ticket, without the transactions that cannot be read', async () => {
  // Of the four transactions in the reply, this is the one with anything to show; the nulls and
  // the empty object must neither break the page nor leave an entry.
  const sale = { globalTransId: 'g-1', lotteryTransactionType: 'WAGER', transactionAmount: -500 };
  fakeServer({ 'GET /players/self/transactions': { body: { transactions: [null, {}, sale, null] } } });
  await new TransactionDetailView().handlePageChange('o-1');
  expect($('.history__entry')).toHaveLength(1);
});

it('puts a wager into the cart as a new one, and tells why it cannot', async () => {
  mobileconfig.convenience = false;
  // Backbone's `navigate` does nothing before the history has been started, and this test ends on
  // a changed hash.
  Backbone.history.start();
  const server = fakeServer({
    'GET /orders/o-1': { body: { id: 'o-1', items: [itemOf('WAGER', wager)] } },
    'POST /carts': { status: 500 },
  });
  const popups = askedPopups();
  const page = new OrderDetailView();
  await page.handlePageChange('o-1');
  $('[data-qb-selector="addToCart"]').trigger('click');
  // A click returns no promise to await, so the outcome is polled for.
  await vi.waitFor(() => expect(popups).toMatchObject([{ popupClass: 'alert' }]));
  // After a failure the button has to work again, since the second half of the test clicks it once
  // more.
  expect($('[data-qb-selector="addToCart"]').prop('disabled')).toBe(false);

  // Changes the replies of the running fake server, so the same page now succeeds where it had
  // failed.
  Object.assign(server.replies, { 'POST /carts': { body: { id: 'c-1' } }, 'POST /wagers': { body: [{}] } });
  $('[data-qb-selector="addToCart"]').trigger('click');
  await vi.waitFor(() => expect(location.hash).toBe('#cart'));
  // The body may be one wager or a list of them; wrapping and flattening handles both.
  const [sent] = [server.requests.at(-1)?.body].flat();
  // One board over two draws costs 400 now, although the old wager had cost 500: the price is
  // worked out anew, not copied.
  expect(sent).toMatchObject({ gameName: 'pwrb', duration: 2, price: 400 });
  // The old ids would tie the new wager to the one already bought.
  expect(sent).not.toHaveProperty('id');
  expect(sent).not.toHaveProperty('requestId');
});
