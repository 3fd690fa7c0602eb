/*
 * Runs the whole scratcher page against fake replies and reads the result from the document as a
 * player would see it. Opening the page waits for its page change, so both lists are filled when a
 * test begins to look. Taps go by the visible text of a control, and the lists are compared by the
 * labels of their cards.
 */
import $ from 'jquery';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { askedPopups } from 'tests/popups';
import { expect, it, vi } from 'vitest';
import { InstantTicketHomeWithCatalog } from './InstantTicketHomeWithCatalog';

const day = 86_400_000;

/** The first is the newest; the prices are in cents. */
const games = [
  [71, 'Gold', 100, 200_000],
  ['0020', 'Clover', 500, 90_000_000],
  ['0033', 'Taken back', 100, 500],
  ['0044', 'Amber', 250, 500],
].map(([gameId, gameName, ticketPrice, prizeAmount], index) => ({
  gameId,
  gameName,
  ticketPrice,
  launchDate: Date.now() - (index + 2) * day,
  prizeTiers: [{ tierNumber: 1, prizeAmount, winningTickets: 2, paidTickets: 1 }],
}));

/**
 * Id 99 belongs to no game and drops out of the new ones. Of the ids taken back, only "0033" is
 * written as the game has it.
 */
const replies: FakeReplies = {
  'GET /instant-games/games': { body: { games } },
  'GET /newScratchers.json': { body: [{ active: true, newGames: ['0020', '71', '99'] }] },
  'GET /invalidScratchers.json': { body: [{ active: true, invalidGames: [33, '0033'] }] },
};

const open = async (changed: FakeReplies = {}) => {
  const server = fakeServer({ ...replies, ...changed });
  const page = new InstantTicketHomeWithCatalog();
  await page.handlePageChange();
  return { page, server };
};

const labels = (place: string) =>
  $(`[data-qb="${place}"] [data-game-id]`)
    .toArray()
    .map((card) => card.getAttribute('aria-label'));
const shown = () => labels('catalog-list');
/**
 * The whole trimmed text has to match, so "$1" doesn't hit "Up to $10,000". Where nothing matches,
 * no click happens.
 */
const tap = (text: string) => {
  const controls = document.querySelectorAll<HTMLElement>('.catalog-filter :is(button, label)');
  Array.from(controls)
    .find((control) => control.textContent.trim() === text)
    ?.click();
};
const isOpen = (panel: string) => !$(`#${panel}`).prop('hidden');
const count = () => $('[role="status"]').text();

it('shows the new games in the order of the lottery, and all that it has not taken back', async () => {
  await open();
  expect(labels('new-games-list')).toEqual(['Clover $5', 'Gold $1']);
  expect(shown()).toEqual(['Gold $1', 'Clover $5', 'Amber $2.50']);
});

// newGamesAmong gives back the full list when its request fails.
it('shows all games as new when the lottery cannot be asked', async () => {
  await open({ 'GET /newScratchers.json': { status: 500 } });
  expect(labels('new-games-list')).toEqual(shown());
});

it('filters and sorts at a tap, until the next visit', async () => {
  const { page } = await open();
  const popups = askedPopups();
  tap('Filter');
  // Top prizes are $2,000 for Gold, $900,000 for Clover and $5 for Amber, so Clover is left out.
  tap('Up to $10,000');
  await vi.waitFor(() => expect(shown()).toEqual(['Gold $1', 'Amber $2.50']));
  expect(count()).toContain('2 of 3');

  // The only prize above $500,000 is Clover's, but that ticket costs $5; together with the $1
  // filter nothing is left.
  tap('Up to $10,000');
  tap('Above $500,000');
  tap('$1');
  await vi.waitFor(() => expect(popups).toMatchObject([{ data: { header: 'Filter', body: 'No results found.' } }]));
  expect(shown()).toEqual([]);
  expect(isOpen('catalogFilters')).toBe(true);
  // What the filters hide can still be opened from the new games.
  $('[data-game-id="0020"]').trigger('click');
  expect(popups[1]).toMatchObject({ popupClass: 'instantTicketDetails' });

  tap('$1');
  tap('Above $500,000');
  tap('Sort');
  expect(isOpen('catalogFilters')).toBe(false);
  tap('Game Name: A-Z');
  await vi.waitFor(() => expect(shown()).toEqual(['Amber $2.50', 'Clover $5', 'Gold $1']));
  expect(isOpen('catalogOrders')).toBe(false);
  tap('Price: High - Low');
  await vi.waitFor(() => expect(shown()[0]).toBe('Clover $5'));
  expect($('[data-order][aria-pressed="true"]').text()).toBe('Price: High - Low');
  // A second tap on the chosen order turns it off, and the newest game comes first again.
  tap('Price: High - Low');
  await vi.waitFor(() => expect(shown()[0]).toBe('Gold $1'));

  tap('Filter');
  // A click on the bar itself, not on a control, closes the open panel.
  $('.catalog-filter').trigger('click');
  expect(isOpen('catalogFilters')).toBe(false);
  expect($('[data-order][aria-pressed="true"]')).toHaveLength(0);

  tap('$1');
  await vi.waitFor(() => expect(shown()).toEqual(['Gold $1']));
  // The same page object is visited again, so it has to drop its filters itself.
  await page.handlePageChange();
  expect(shown()).toHaveLength(3);
  expect($('input:checked')).toHaveLength(0);
});

it('reads the games once for both lists, and tells once when that fails', async () => {
  const popups = askedPopups();
  const { server } = await open({ 'GET /instant-games/games': { status: 500 } });
  expect(popups).toMatchObject([{ popupClass: 'alert', data: { body: "Couldn't get scratch games!" } }]);
  expect(server.sent.filter((request) => request === 'GET games')).toHaveLength(1);
  // With no games the section of new ones is hidden, and its placeholder tiles with it.
  expect($('.skeleton:visible')).toHaveLength(0);
});
