import Backbone from 'backbone';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { expect, it, vi } from 'vitest';
import { MyTicketsView } from './MyTicketsView';

it('draws the many tickets of a day as far as the player scrolls, each with its countdown', async () => {
  startGames();
  Backbone.history.start({ silent: true });
  const draw = { gameName: 'pwrb', id: '7', status: 'OPEN', drawTime: Date.now() + 3_600_000 };
  const tickets = Array.from({ length: 60 }, (_, id) => ({
    id: String(id),
    ticketType: 'PAPER',
    wager: { id: String(id), gameName: 'pwrb', drawId: '7', boards: [] },
  }));
  fakeServer({
    'GET /ticket-store/draw-games/wagers/page': { body: { tickets } },
    'GET /draw-games/draws': { body: { draws: [draw] } },
  });
  const page = new MyTicketsView();
  await page.handlePageChange();
  const countdowns = () => page.$('li [data-qb-time]').toArray();
  await vi.waitFor(() => expect(countdowns().length).toBeGreaterThan(10));
  expect(countdowns().length).toBeLessThan(60);
  await vi.waitFor(() => {
    window.scrollTo(0, document.body.scrollHeight);
    expect(countdowns()).toHaveLength(60);
  });
  for (const { textContent } of countdowns()) expect(textContent).toMatch(/\d/);
  expect(page.$('[data-qb-selector="myTicketsList"] h2')).toHaveLength(1);
});
