/*
 * Opens the ticket page as a player would and reads the outcome from its DOM, with a fake server
 * giving the replies. handlePageChange without an argument shows the upcoming draws, and with '1'
 * the past ones. The list may still be filling when that promise settles, so checks of its rows
 * wait in vi.waitFor. Tests share the open draw '7' and build their tickets with ticketOf,
 * overriding what they need.
 */
import Backbone from 'backbone';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it, vi } from 'vitest';
import { MyTicketsView } from './MyTicketsView';

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
});

const draw = { gameName: 'pwrb', id: '7', status: 'OPEN', drawTime: Date.now() + 3_600_000 };
/**
 * The overrides are spread last, so they win over the defaults. Even drawId: undefined counts,
 * which clears the single draw of a ticket that has drawIds instead.
 */
const ticketOf = (id: string, wager = {}) => ({
  id,
  ticketType: 'PAPER',
  wager: { id, gameName: 'pwrb', drawId: '7', boards: [], ...wager },
});

it('asks a visitor to sign in, then shows the tickets there', async () => {
  const server = fakeServer({
    'GET /ticket-store/draw-games/wagers/page': { body: { tickets: [ticketOf('1')] } },
    'GET /draw-games/draws': { body: { draws: [draw] } },
  });
  const popups = askedPopups();
  const page = new MyTicketsView();
  await page.handlePageChange();
  expect(page.$el.text()).toContain('Log in to see');
  page.$('#scanTicket').trigger('click');
  // For a visitor the click on the scan button must wait for a sign-in: no popup has been asked
  // for yet, and no tickets were requested either.
  expect([popups, server.sent]).toEqual([[], []]);
  signIn();
  messagebus.publish(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE);
  await vi.waitFor(() => expect(page.$('li [data-qb-time]')).toHaveLength(1));
});

it('says of a draw how it ended once that is known', async () => {
  signIn();
  const drawTime = Date.now() - 1;
  const past = ['5', '6'].map((id) => ({ ...draw, id, status: 'CLOSED', drawTime }));
  // The lotto draw has the id '5' too, like one of the pwrb draws, so a draw must be matched by
  // its game as well as by its id.
  const lotto = {
    ...{ gameName: 'loto', id: '5', status: 'PAYABLE', drawTime },
    results: [{ prizeTierId: 'Regular', primary: ['1', '2', '3', '4', '5', '6'] }],
    prizeTiers: [{ name: '3/6 Free Tkt', shareAmount: 0 }],
  };
  const evaluated = { prizes: [{ drawId: '5', amount: 0 }] };
  // Ticket '2' shares 1, 2 and 3 with the result and so reaches the 3/6 tier, a free ticket.
  // Ticket '3' shares just 1 and 2 and wins nothing.
  const lottoTicket = (id: string, ...primarySelections: string[]) =>
    ticketOf(id, { ...evaluated, gameName: 'loto', drawId: '5', boards: [{ primarySelections }] });
  // The first ticket gives two past rows: draw 5 has a prize entry of 0 and is non-winning, draw 6
  // has no entry and is not processed. Its draw 7 is still open and stays out of this tab.
  const tickets = [
    ticketOf('1', { ...evaluated, drawId: undefined, drawIds: ['5', '6', '7'] }),
    lottoTicket('2', '01', '02', '03', '14', '15', '16'),
    lottoTicket('3', '01', '02', '13', '14', '15', '16'),
    ticketOf('4', { drawId: '1', prizes: [{ drawId: '1', amount: 500 }] }),
  ];
  let answer: (reply: FakeReply) => void = () => undefined;
  // The reply for the old draw is held back until answer is called, so the test can see four rows
  // first and the fifth after it.
  const old = new Promise<FakeReply>((resolve) => {
    answer = resolve;
  });
  fakeServer({
    'GET /ticket-store/draw-games/wagers/page': { body: { tickets } },
    'GET /draw-games/draws': { body: { draws: [...past, draw, lotto] } },
    // It has left the list, and its prize may wait all the same.
    'GET /draw-games/draws/pwrb/1': () => old,
  });
  const page = new MyTicketsView();
  await page.handlePageChange('1');
  await vi.waitFor(() => expect(page.$('li')).toHaveLength(4));
  // 9e8 ms is more than ten days, which puts this draw behind the others and its $5.00 at the end
  // of the expected order.
  answer({ body: { ...draw, id: '1', status: 'PAYABLE', drawTime: drawTime - 9e8 } });
  await vi.waitFor(() => expect(page.$('li')).toHaveLength(5));
  expect(
    page
      .$('li')
      .toArray()
      .map(({ textContent }) => /Non-winning|not processed|Free Ticket|\$5\.00/.exec(textContent)?.[0]),
  ).toEqual(['Non-winning', 'not processed', 'Free Ticket', 'Non-winning', '$5.00']);
  expect(page.$('[href="#myTickets/past-won/5/2"]')).toHaveLength(1);
});

it('shows a ticket that has won only a free one, also when its draw has left the list', async () => {
  signIn();
  const lotto = { ...draw, gameName: 'loto', status: 'PAYABLE', drawTime: Date.now() - 9e8 };
  const wager = { gameName: 'loto', drawId: '2', prizes: [{ drawId: '2', amount: 0 }] };
  const boards = [{ primarySelections: ['1', '2', '3', '14', '15', '16'] }];
  const past = {
    ...{ ...lotto, id: '2', results: [{ primary: ['1', '2', '3', '4', '5', '6'] }] },
    prizeTiers: [{ name: '3/6 Free Tkt', shareAmount: 0 }],
  };
  // Draw '2' is sent just to a request whose URL contains the game. The general list has draw '7'
  // alone, so the free ticket cannot be found there.
  fakeServer({
    'GET /ticket-store/draw-games/wagers/page': { body: { tickets: [ticketOf('1', { ...wager, boards })] } },
    'GET /draw-games/draws': ({ url }) => ({ body: { draws: url.includes('loto') ? [past, lotto] : [lotto] } }),
  });
  const page = new MyTicketsView();
  await page.handlePageChange('1');
  await vi.waitFor(() => expect(page.$('li').text()).toContain('Free Ticket'));
});

it('draws the many tickets of a day as far as the player scrolls, each with its countdown', async () => {
  signIn();
  // Sixty tickets of one draw make two parts of thirty, both within the same day.
  const tickets = Array.from({ length: 60 }, (_, id) => ticketOf(String(id)));
  fakeServer({
    'GET /ticket-store/draw-games/wagers/page': { body: { tickets } },
    'GET /draw-games/draws': { body: { draws: [draw] } },
  });
  const page = new MyTicketsView();
  await page.handlePageChange();
  const countdowns = () => page.$('li [data-qb-time]').toArray();
  await vi.waitFor(() => expect(countdowns().length).toBeGreaterThan(10));
  expect(countdowns().length).toBeLessThan(60);
  // The scroll is inside the retried callback, so it is repeated until the second part has been
  // drawn.
  await vi.waitFor(() => {
    window.scrollTo(0, document.body.scrollHeight);
    expect(countdowns()).toHaveLength(60);
  });
  for (const { textContent } of countdowns()) expect(textContent).toMatch(/\d/);
  // The day goes on in the second part, and its heading must not be repeated there.
  expect(page.$('[data-qb-selector="myTicketsList"] h2')).toHaveLength(1);
});
