/*
 * Runs the page of draws against a fake server through filtering, sorting, failure and details.
 * The tests tap labels and buttons by their text and read the list back as one line of group
 * headings and draw names. Replies are swapped between steps, so that a reading can hang, succeed
 * or fail.
 */
import $ from 'jquery';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { answerChoice } from 'tests/popups';
import { expect, it, vi } from 'vitest';
import { SecondChanceDrawsAndPrizesView } from './SecondChanceDrawsAndPrizesView';

/**
 * Months count from zero, so 2 is March. The expected text below shows 18:00 UTC as 12:00 PM.
 */
const march = (day: number) => Date.UTC(2026, 2, day, 18);
const draws = [
  { drawNumber: 1, drawName: 'A', drawType: 'Pool', openDate: march(1), totalPrizeValue: 1000 },
  { drawNumber: 2, drawName: 'B', drawType: 'Promotional', openDate: march(5), totalPrizeValue: 6000 },
  { drawNumber: 3, drawName: 'C', drawType: 'Pool', openDate: march(3), totalPrizeValue: 16_000 },
  { drawNumber: 4, drawName: 'D', drawType: 'Pool', openDate: null, totalPrizeValue: 5 },
];

const open = async () => {
  const server = fakeServer({ 'GET /self/draws': { body: { draws } } });
  await new SecondChanceDrawsAndPrizesView().handlePageChange();
  return server;
};
const shown = () => Array.from($('[data-qb="draws"]').find('h2, .card__title'), (name) => name.textContent).join(' ');
const tap = (text: string) => $('label, button').filter(`:contains("${text}")`)[0]?.click();

// By date the order is B, C, A and then D, which has none, so Promotional leads. By value it is C
// with 16,000, B with 6,000, A with 1,000 and D with 5: C brings Pool to the front, and A and D
// join it there ahead of B. The single request shows that sorting used the draws at hand.
it('sorts without reading again, in groups by the type of their first draw', async () => {
  const server = await open();
  expect(shown()).toBe('PROMOTIONAL B POOL C A D');
  tap('Highest Value of Prize');
  expect(shown()).toBe('POOL C A D PROMOTIONAL B');
  expect($('.card:contains("C")').text()).toMatch(/\$16,000\.00\s*Open for Submissions: 03\/03\/2026 12:00 PM/);
  expect($('.card:contains("D")').text()).not.toContain('Open for Submissions');
  expect(server.requests).toHaveLength(1);
});

it('shows only what was chosen last, and keeps it when a reading fails', async () => {
  const server = await open();
  let reply = (_: FakeReply) => {};
  // Keeps the request open and its resolve function at hand, so that it can be answered after a
  // newer one.
  server.replies['GET /self/draws'] = () => new Promise((resolve) => (reply = resolve));
  answerChoice('lotto');
  tap('All Games');
  await vi.waitFor(() => expect(server.requests.at(-1)?.url).toContain('type=lotto&state=all'));
  const late = reply;
  server.replies['GET /self/draws'] = { body: { draws: draws.slice(0, 1) } };
  tap('Open for Submissions');
  await vi.waitFor(() => expect(shown()).toBe('POOL A'));
  expect(server.requests.at(-1)?.url).toContain('type=lotto&state=open');
  // The older request is answered last. Its four draws must not replace the one on screen, which
  // the check after the failed reading confirms.
  late({ body: { draws } });

  server.replies['GET /self/draws'] = { status: 500 };
  tap('All Draws');
  await vi.waitFor(() => expect($('[role="alert"]').text()).toContain('Try again'));
  expect(shown()).toBe('POOL A');
  // A successful reading without draws replaces the old list with a text and takes the failure
  // away.
  server.replies['GET /self/draws'] = { body: { draws: [] } };
  tap('Try again');
  await vi.waitFor(() => expect($('[data-qb="draws"]').text().trim()).toBe('No results'));
  expect($('button:contains("Try again")')).toHaveLength(0);
});

// D has no date at all, so the details must not show a label without a value.
it('tells of a draw only what is known', async () => {
  await open();
  $('.card:contains("D")').trigger('click');
  await vi.waitFor(() => expect($('h1').text()).toBe('D'));
  expect($('dl').text()).not.toMatch(/Open for|Deadline|posted/);
  expect($('dl').text()).toMatch(/Draw Type:\s*POOL\s*Draw Number:\s*4/);
});
