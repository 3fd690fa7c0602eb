/*
 * Runs the detail pages for won, lost and upcoming draws against a fake server, from opening a
 * page to deleting its ticket. The shared fixtures describe ticket 'w' with draws '1' and '2';
 * tests open draw '2' unless they are about a draw the ticket lacks. A test changes the outcome by
 * replacing entries in server.replies before it calls handlePageChange. Results are read from the
 * page's text, the popups asked for, the address and the requests sent.
 */
import Backbone from 'backbone';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { signIn } from 'tests/player';
import { askedPopups } from 'tests/popups';
import { beforeEach, expect, it } from 'vitest';
import { PastLostDrawDetailsView } from './PastLostDrawDetailsView';
import { PastWonDrawDetailsView } from './PastWonDrawDetailsView';
import { UpcomingDrawDetailsView } from './UpcomingDrawDetailsView';

/**
 * Prize amounts are in cents. Draw 1 won 500, and draw 2 has two entries, 0 and 200, which have to
 * be added up.
 */
const wager = {
  id: 'w',
  gameName: 'pwrb',
  duration: 2,
  price: 400,
  drawIds: ['1', '2'],
  prizes: [
    { drawId: '1', amount: 500 },
    { drawId: '2', amount: 0 },
    { drawId: '2', amount: 200 },
  ],
  boards: [{ primarySelections: ['5', '6'], secondarySelections: ['7'], primarySelectionsQuickpicked: true }],
};
/**
 * The numbers are crossed on purpose of the check below: the ticket's 6 and 7 occur in the result,
 * but each in the other set. Just the primary 5 is a real match.
 */
const result = { prizeTierId: 'Regular', primary: ['5', '7'], secondary: ['6'] };
const draw = { gameName: 'pwrb', id: '2', status: 'PAYABLE', drawTime: Date.now(), results: [result] };
/**
 * These request names are also the keys of the replies, so a test can swap one reply and keep the
 * rest.
 */
const ticket = 'GET /ticket-store/draw-games/wagers/w';
const older = 'GET /draw-games/draws/pwrb/2';

let server: ReturnType<typeof fakeServer>;

beforeEach(() => {
  signIn();
  startGames();
  Backbone.history.start({ silent: true });
  // Made anew for each test, so replaced replies do not carry over. The list of draws is empty by
  // default, which forces the page to ask for draw 2 by itself.
  server = fakeServer({
    [ticket]: { body: { ticketType: 'PAPER', wager } },
    [older]: { body: draw },
    'GET /draw-games/draws': { body: { draws: [] } },
  });
});

/**
 * Runs of white space become one blank, so the expected phrases do not depend on the layout of the
 * templates.
 */
const words = ({ el }: BaseView) => (el.textContent ?? '').replace(/\s+/g, ' ');

it('shows a draw that has left the list of the latest ones, with the prize of that draw', async () => {
  const page = new PastWonDrawDetailsView();
  await page.handlePageChange('2', 'w');
  // The $2.00 is 0 plus 200 cents from draw 2; the $5.00 of draw 1 must not be counted in.
  for (const text of ['Draw 2 out of 2', 'Total prize amount won: $2.00', 'QP']) expect(words(page)).toContain(text);
  expect(page.$('mark').text()).toBe('5');
});

it('tells which plays were quick picks also where one cannot be read', async () => {
  // The unreadable play comes first, so dropping it shifts the others. The two rows left must keep
  // their own marks: the first a quick pick, the second not.
  const boards = [null, ...wager.boards, { primarySelections: ['1', '2'] }];
  server.replies[ticket] = { body: { ticketType: 'PAPER', wager: { ...wager, boards } } };
  const page = new PastLostDrawDetailsView();
  await page.handlePageChange('2', 'w');
  const plays = page.$('.ticket__boards li').toArray();
  expect(plays.map(({ textContent }) => textContent?.includes('QP'))).toEqual([true, false]);
});

/**
 * An empty page to come from, which gives the failing page a last page to lead back to.
 */
class LastPage extends BaseView {
  override render() {
    return this;
  }
}

// In the third case the changed reply matters to no request: the failure comes from draw 3, which
// is not among the ticket's draws 1 and 2.
it.each([
  ['the ticket', ticket, '2'],
  ['its draw', older, '2'],
  ['a draw that it has no part in', 'none', '3'],
])('leads from a link to My Tickets when %s cannot be read; else to the last page', async (_, request, drawId) => {
  const popups = askedPopups();
  server.replies[request] = { status: 500 };
  const page = new PastLostDrawDetailsView();
  Backbone.history.navigate('menu');
  await new LastPage().changePage();
  const last = mobileapp.callbacks.prev;
  Backbone.history.navigate(`myTickets/past-lost/${drawId}/w`);
  await page.handlePageChange(drawId, 'w');
  // The failed page must not have put itself in the way back; the player lands on the page before
  // it.
  expect(mobileapp.callbacks.prev).toBe(last);
  expect(location.hash).toBe('#menu');

  // Without a way back, as after following a link from outside, the ticket list is the place to
  // go.
  mobileapp.callbacks.prev = undefined;
  await page.handlePageChange(drawId, 'w');
  expect(location.hash).toBe('#myTickets');
  // One alert for each of the two failed openings.
  expect(popups.map(({ popupClass }) => popupClass)).toEqual(['alert', 'alert']);
});

// A ticket not yet sent has the tab and gets the offer on deleting. One already sent has no such
// tab and goes straight to the confirmation.
it.each([
  [undefined, 'ticketSecondChance', 1],
  [true, 'confirm', 0],
])('offers second chance once: sent there %s', async (sentToSecondChance, popup, tabs) => {
  server.replies[ticket] = { body: { ticketType: 'PAPER', wager, sentToSecondChance } };
  const popups = askedPopups();
  const page = new PastLostDrawDetailsView();
  await page.handlePageChange('2', 'w');
  expect(page.$('[role="tab"]').filter(':contains("Second Chance")')).toHaveLength(tabs);
  page.$('[data-qb-selector="deleteBtn"]').trigger('click');
  expect(popups.at(-1)?.popupClass).toBe(popup);
});

/**
 * The prize amount is 0, yet 1, 2 and 3 match the lotto result below, which reaches the 3/6 tier
 * and wins a free ticket.
 */
const free = {
  ...{ ...wager, gameName: 'loto', prizes: [{ drawId: '2', amount: 0 }] },
  boards: [{ primarySelections: ['1', '2', '3', '14', '15', '16'] }],
};
const lotto = {
  ...{ ...draw, gameName: 'loto', results: [{ prizeTierId: 'Regular', primary: ['1', '2', '3', '4', '5', '6'] }] },
  prizeTiers: [{ name: '3/6 Free Tkt', shareAmount: 0 }],
};

it('shows a free ticket as a prize, and does not offer second chance in its place', async () => {
  server.replies[ticket] = { body: { ticketType: 'PAPER', wager: free } };
  server.replies['GET /draw-games/draws'] = { body: { draws: [lotto] } };
  const popups = askedPopups();
  const page = new PastWonDrawDetailsView();
  await page.handlePageChange('2', 'w');
  expect(words(page)).toContain('Prize: Free Ticket');
  page.$('[data-qb-selector="deleteBtn"]').trigger('click');
  // This ticket has not been sent to second chance, so it is the free ticket that makes the plain
  // confirmation come up.
  expect(popups.at(-1)?.popupClass).toBe('confirm');
});

it('names all that was won, also in a draw that is not shown, before a ticket is deleted', async () => {
  // Draw 2 pays 4000 cents and draw 1 nothing in money. Both have the same result, so the picks
  // win a free ticket in each.
  const prizes = ['1', '2'].map((drawId) => ({ drawId, amount: drawId === '2' ? 4000 : 0 }));
  const other = { ...lotto, id: '1' };
  server.replies[ticket] = { body: { ticketType: 'PAPER', sentToSecondChance: true, wager: { ...free, prizes } } };
  server.replies['GET /draw-games/draws'] = { body: { draws: [other, lotto] } };
  const popups = askedPopups();
  const page = new PastWonDrawDetailsView();
  await page.handlePageChange('2', 'w');
  expect(words(page)).toContain('Total prize amount won: $40.00 + Free Ticket');
  page.$('[data-qb-selector="deleteBtn"]').trigger('click');
  const question = popups.at(-1);
  // The question is about the draw that is not on screen: its free ticket would be lost with the
  // ticket. Checking popupClass first also narrows the type, so that data can be read.
  expect(question?.popupClass === 'confirm' && question.data?.body).toContain('won in another draw: Free Ticket.');
});

// Draw 3 decides most cases: open, or closed but due in an hour, it counts as a draw to come;
// closed and an hour past, it waits for a result. With draws 1 to 5, the three left are 3, 4 and
// 5. The ticket for draw 2 alone has nothing left to lose and is deleted without a question.
it.each([
  [['2'], 'OPEN', 1, undefined],
  [['1', '2'], 'OPEN', 1, 'won in another draw: $5.00'],
  [['1', '2', '3'], 'OPEN', 1, '1 draw'],
  [['1', '2', '3', '4', '5'], 'OPEN', 1, '3 draws'],
  [['1', '2', '3'], 'CLOSED', 1, '1 draw'],
  [['1', '2', '3'], 'CLOSED', -1, 'waits for a result'],
])('deletes a ticket of %j, 3 being %s in %i h, only after telling of %s', async (drawIds, status, hours, text) => {
  // Prizes are limited to the draws in the case, so the $5.00 of draw 1 does not appear where the
  // ticket has no part in it.
  const prizes = wager.prizes.filter(({ drawId }) => drawIds.includes(drawId));
  server.replies[ticket] = { body: { ticketType: 'PAPER', wager: { ...wager, drawIds, prizes } } };
  const next = { ...draw, id: '3', status, closeTime: Date.now(), drawTime: Date.now() + hours * 3_600_000 };
  server.replies['GET /draw-games/draws'] = { body: { draws: [draw, next] } };
  const popups = askedPopups();
  const page = new PastLostDrawDetailsView();
  await page.handlePageChange('2', 'w');
  page.$('[data-qb-selector="deleteBtn"]').trigger('click');
  // Taking the offer off the list leaves a following question, if there is one, as the next to be
  // popped.
  const offer = popups.pop();
  if (offer?.popupClass === 'ticketSecondChance') offer.onDelete();
  const question = popups.pop();
  expect(question?.popupClass === 'confirm' ? question.data?.body : undefined).toEqual(
    text && expect.stringContaining(text),
  );
  // The ticket is deleted at once exactly when no question was expected; otherwise nothing is sent
  // before the player answers.
  expect(server.sent.includes('DELETE w')).toBe(!text);
});

// Millions are shortened, 2,500,000 to $2.5 Millions, while 500,000 is written out. An estimate of
// 1 is not shown as a jackpot.
it.each([
  [2_500_000, 'Jackpot: $2.5 Millions'],
  [500_000, 'Jackpot: $500,000'],
  [1, undefined],
])('tells of a jackpot of %d dollars', async (estimatedJackpot, text) => {
  server.replies['GET /draw-games/draws'] = { body: { draws: [{ ...draw, status: 'OPEN', estimatedJackpot }] } };
  const page = new UpcomingDrawDetailsView();
  await page.handlePageChange('2', 'w');
  if (text) expect(words(page)).toContain(text);
  else expect(words(page)).not.toContain('Jackpot');
});

// Closed for sales does not mean drawn: the draw time decides whether the page counts down or
// tells how long ago it was.
it.each([
  [1, 'Next Draw in'],
  [-1, 'an hour ago'],
])('tells of a draw that is closed for sales, due in %i h: %s', async (hours, text) => {
  const closed = { ...draw, status: 'CLOSED', drawTime: Date.now() + hours * 3_600_000 };
  server.replies['GET /draw-games/draws'] = { body: { draws: [closed] } };
  const page = new UpcomingDrawDetailsView();
  await page.handlePageChange('2', 'w');
  expect(page.$('.countdown').text()).toContain(text);
});

it('leads to My Tickets again after its subscription was shown', async () => {
  const page = new UpcomingDrawDetailsView();
  await page.handlePageChange('2', 'w');
  page.manageSubscription();
  // Showing the subscription sets the way back to this very ticket. Opening the ticket again must
  // clear it, or its back button would lead to itself.
  expect(navmanager.backButtonUrl).toBe('#myTickets/upcoming/2/w');
  await page.handlePageChange('2', 'w');
  expect(navmanager.backButtonUrl).toBeUndefined();
});

it('shows a ticket of a game that is not on sale here, without buying it again', async () => {
  server.replies[ticket] = { body: { ticketType: 'PAPER', wager: { ...wager, gameName: 'Fortuna' } } };
  // The draw list is empty, so the draw is asked for by itself, under the game name just as the
  // ticket gives it.
  server.replies['GET /draw-games/draws/Fortuna/2'] = { body: { ...draw, gameName: 'Fortuna' } };
  const page = new PastWonDrawDetailsView();
  await page.handlePageChange('2', 'w');
  expect(words(page)).toContain('Game Name:Fortuna');
  expect(page.$('[data-qb-selector="reBuyNow"]')).toHaveLength(0);
});
