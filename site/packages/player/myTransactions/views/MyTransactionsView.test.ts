/*
 * Runs the whole history page against a fake server and checks what the player sees and what is
 * asked of the server. Each test starts the server with its own replies, visits the page through
 * its route and then taps tabs and filters in the document. Replies arrive later, so checks that
 * depend on them wait for the rows or requests. The filters are shared between views, and are
 * therefore reset after each test.
 */
import $ from 'jquery';
import { type Booking, ledger } from 'site/externalServices/qb/js/mock/ledger';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { BaseView } from 'site/js/views/BaseView';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { signInAs, startOffline } from 'tests/offline';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { MyTransactionsFilterManager } from '../filters/MyTransactionsFilterManager';
import { MyTransactionsView } from './MyTransactionsView';

/**
 * A page to leave for, so that the history page has something to come back from.
 */
class Elsewhere extends BaseView {}

const noon = Date.parse('2026-03-10T17:00Z');
const hour = 3_600_000;

/**
 * One reply of orders, an hour apart and newest first. The last argument is both the first number
 * and the first age: orders(8, null, 20) gives order-20 to order-27, made 20 to 27 hours before
 * noon.
 */
const orders = (count: number, nextPageUrl: string | null = null, firstHoursAgo = 0) => ({
  body: {
    orders: Array.from({ length: count }, (_, index) => ({
      id: `order-${firstHoursAgo + index}`,
      timestampCreate: noon - (firstHoursAgo + index) * hour,
    })),
    nextPageUrl,
  },
});

/**
 * Replies of a test are spread last and so replace the empty ones.
 */
const start = (replies: FakeReplies = {}) =>
  fakeServer({
    'GET /self/account/transactions': { body: { transactions: [] } },
    'GET /self/transactions': { body: { transactions: [] } },
    'GET /draw-games/wagers': { body: { wagers: [] } },
    ...replies,
  });

/** As the route's address has it. */
const visit = async (
  page: BaseView & { handlePageChange(tab?: string): Promise<void> },
  route: string,
  tab?: string,
) => {
  // The address is only pretended; the tab is handed over apart from it, as a router would.
  vi.spyOn(navutils, 'getCurrentRoute').mockReturnValue(route);
  await page.handlePageChange(tab);
};
/**
 * Matches part of a button's text and takes the first hit. Without a hit it does nothing, so a
 * missing button shows up only in the checks that follow.
 */
const tap = (name: string) => $(`#container button:contains(${name})`).first()[0]?.click();
/**
 * The line break in a tab's title has no text of its own, but the spaces around it stay: hence the
 * two spaces in "Orders  History".
 */
const chosenTab = () => $('[role=tab][aria-selected=true]').text();
const rows = () => $('[data-qb-selector="transaction-item"]').length;
const days = () => Array.from($('.history__day h2'), (day) => day.textContent);
/**
 * Requests may hold relative addresses, which URL accepts only with a base.
 */
const queryOf = ({ url }: { url: string }) => new URL(url, location.href).searchParams;

beforeEach(() => {
  // Only Date is faked. Timeouts stay real, or waitFor and the delay before the retry popup would
  // stand still.
  vi.useFakeTimers({ toFake: ['Date'] });
  vi.setSystemTime(noon);
  startGames();
  signIn({ registrationLevelName: 'full' });
});
afterEach(() => MyTransactionsFilterManager.resetFilters());

it('opens on the transactions, but comes back from an entry to its tab and type', async () => {
  const { requests } = start({ 'GET /orders/page': orders(1) });
  const page = new MyTransactionsView();
  await visit(page, '#player/mytransactions/orders', 'orders');
  // The address names the orders tab, yet a fresh visit opens on the first one.
  expect(chosenTab()).toBe('Transactions  History');

  tap('Orders');
  await vi.waitFor(() => expect(rows()).toBe(1));
  $('select').val('Partial Success').trigger('change');
  // One request came from opening the tab, the second from the chosen status; leaving before it is
  // sent would upset the count below.
  await vi.waitFor(() => expect(requests.filter(({ url }) => url.includes('/orders/page'))).toHaveLength(2));

  const leaveFor = (route: string) => {
    vi.spyOn(navutils, 'getCurrentRoute').mockReturnValue(route);
    return new Elsewhere().changePage();
  };
  await leaveFor('#player/mytransactions/orders/detail/order-0');
  await visit(page, '#player/mytransactions/orders', 'orders');
  expect([chosenTab(), $('select').val()]).toEqual(['Orders  History', 'Partial Success']);
  const asked = requests.filter(({ url }) => url.includes('/orders/page')).map(queryOf);
  // No status at first, then the chosen one, and the same again after the way back, which shows
  // that the choice was kept and also used for reading.
  expect(asked.map((query) => query.get('status'))).toEqual([null, 'PARTIAL_SUCCESS', 'PARTIAL_SUCCESS']);

  // The cart is no entry of the history, so coming from there starts afresh.
  await leaveFor('#cart');
  await visit(page, '#player/mytransactions/orders', 'orders');
  expect(chosenTab()).toBe('Transactions  History');
});

it('closes its filters over what they have found, and at a tap beside them', async () => {
  start();
  await visit(new MyTransactionsView(), '#player/mytransactions');
  const isOpen = () => !$('#filter-panel').prop('hidden');
  tap('Filter');
  expect(isOpen()).toBe(true);
  // Triggered on the surrounding element itself, which stands for a tap beside the panel.
  $('.catalog-filter').trigger('click');
  expect(isOpen()).toBe(false);
  tap('Filter');
  $('[value=last30Days]').trigger('click');
  expect(isOpen()).toBe(false);
});

it('heads each day once, also across the platform’s pages', async () => {
  // Page 0 names a next page and any other page does not, which ends the list at 20 + 8 = 28 rows.
  const { requests } = start({
    'GET /orders/page': ({ url }) => (queryOf({ url }).get('page') === '0' ? orders(20, '/next') : orders(8, null, 20)),
  });
  await visit(new MyTransactionsView(), '#player/mytransactions');
  tap('Orders');
  await vi.waitFor(() => expect(rows()).toBe(20));
  window.scrollTo(0, document.body.scrollHeight);
  await vi.waitFor(() => expect(rows()).toBe(28));
  // Orders 19 and 20 are both of 9 March but come in different replies. A heading made anew for
  // each reply would show that day twice.
  expect($('.history__day').text()).toBe('10 Mar 202609 Mar 2026');
  expect(requests.filter(({ url }) => url.includes('/orders/page'))).toHaveLength(2);
});

// Each case says which bookings of the ledger its tab should list, so the expected count comes
// from the data and not from a fixed number.
it.each([
  ['Transactions', () => true],
  ['Rewards', ({ type }: Booking) => ['EARNED', 'REDEEMED'].includes(type)],
])('shows all of a long history of "%s", from either end', async (tab, isListed) => {
  startOffline();
  await signInAs('Demo');
  const { from } = MyTransactionsFilterManager.getPeriod();
  // Bookings from before the chosen period are not listed, and so are not counted.
  const { length } = ledger.of().bookings.filter((one) => isListed(one) && one.transactionDate >= from.getTime());
  await visit(new MyTransactionsView(), '#player/mytransactions');
  tap(tab);
  await vi.waitFor(() => {
    // Scrolls again at each try, since every batch of rows moves the end of the page further down.
    window.scrollTo(0, document.body.scrollHeight);
    expect(rows()).toBe(length);
  });
  // With all rows drawn, newest first, the last heading is the oldest day; turned round, the list
  // must begin with it.
  const oldestDay = days().at(-1);
  $('#container [value=filterDateOldestFirst]').trigger('click');
  await vi.waitFor(() => expect(days()[0]).toBe(oldestDay));
});

it('says in the list’s place that there is nothing, or why it cannot be read, and tries again', async () => {
  const server = start({ 'GET /orders/page': { status: 500 } });
  await visit(new MyTransactionsView(), '#player/mytransactions');
  expect($('#pageContent').text()).toContain('No history to show.');
  tap('Orders');
  await vi.waitFor(() => expect($('#pageContent').text()).toContain('Try again'));
  expect(rows()).toBe(0);
  // Replaced before the tap, so that the second try finds orders in place of the error.
  server.replies['GET /orders/page'] = orders(3);
  tap('Try again');
  await vi.waitFor(() => expect(rows()).toBe(3));
});

it('offers to send wagers again that nobody knows about, unless the player has left the games', async () => {
  const server = start({
    'GET /draw-games/wagers': { body: { wagers: [{ id: 'w1', gameName: 'pwrb', boards: [] }] } },
  });
  const popups = askedPopups();
  await visit(new MyTransactionsView(), '#player/mytransactions');
  tap('Games');
  // The question about unknown wagers has been sent by now, so the tab is left while its popup is
  // still to come.
  await vi.waitFor(() => expect(server.sent).toContain('GET wagers'));
  tap('Rewards');
  // Longer than the view's delay of 500 ms; a popup that was going to open would have done so.
  await new Promise((resolve) => setTimeout(resolve, 600));
  expect(popups).toEqual([]);
  tap('Games');
  await vi.waitFor(() => expect(popups).toMatchObject([{ popupClass: 'unknownWagerRetry' }]));
});

it('draws a thousand transactions twenty at a time', async () => {
  // 7919 and 1000 have no common factor, so each age from 0 to 999 hours occurs once, but out of
  // order: ids 0, 1 and 2 are 0, 919 and 838 hours old. The list can only begin with noon and the
  // hour before it if it sorts them.
  const transactions = Array.from({ length: 1000 }, (_, id) => ({
    id,
    externalId: `${id}`,
    amount: -100,
    type: 'INTERNET PAYMENT',
    transactionDate: noon - ((id * 7919) % 1000) * hour,
  }));
  start({ 'GET /self/account/transactions': { body: { transactions } } });
  await visit(new MyTransactionsView(), '#player/mytransactions');
  // Rows come in whole batches of twenty, and far from all thousand are drawn before the player
  // scrolls.
  expect(rows() % 20).toBe(0);
  expect(rows()).toBeLessThan(100);
  const times = Array.from($('.list__title'), ({ textContent }) => textContent);
  expect(times.slice(0, 2)).toEqual(
    [noon, noon - hour].map((time) => commonutils.formatDate(time, 'DD MMM YYYY [at] HH:mm:ss')),
  );
});
