/*
 * Starts the real router against a fake server and reads the pages as plain text. One test goes
 * from a failed request through a retry to the latest draw of each game, the other from a game's
 * past draws to the payouts of one of them.
 */
import Backbone from 'backbone';
import $ from 'jquery';
import type { DrawInfo } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, vi } from 'vitest';
// The pages' code is there from the start, so that no test waits for it.
import './views/DrawGameWinNumDetailView';
import './views/DrawGameWinNumView';
import './views/WinningNumbersHomeView';
import { initialize } from './main';

/**
 * Date.UTC counts months from 0, so 11 is December, as in the "Dec 20" expected below.
 */
const closeTime = Date.UTC(2026, 11, 20, 18);
/**
 * The given fields are spread last, so a test can override the status or the closing time.
 */
const drawn = (gameName: string, draw: Partial<DrawInfo>) => ({ gameName, status: 'PAYABLE', closeTime, ...draw });
const open = (route: string) => Backbone.history.navigate(route, { trigger: true });
// biome-ignore lint/performance/useDomNodeTextContent: the texts of neighbours would run together
const page = () => $('#pageContent')[0]?.innerText.replace(/\s+/g, ' ');
/**
 * Tries again until the text is there, since the pages fill in only after the server has answered.
 */
const shows = (text: string) => vi.waitFor(() => expect(page()).toContain(text));

beforeEach(() => {
  startGames();
  initialize({ panels: [] });
  Backbone.history.start({ silent: true });
});

it('shows the last draw of each game, its numbers known or not, and can try again', async () => {
  const server = fakeServer({ 'GET /draws': { status: 500 } });
  open('winningnumbers');
  await shows('Error getting draw');
  const numbers = [{ prizeTierId: 'Regular', primary: ['0471'] }];
  // Of the three "loto" draws the newest is CLOSED and passed over. The next, one millisecond
  // older, is PAYABLE but has no numbers, so the page must say so and not fall back to the oldest
  // draw with its 9.
  const draws = [
    drawn('pck4', { results: numbers }),
    drawn('loto', { results: [], closeTime: closeTime + 1 }),
    drawn('loto', { results: [{ prizeTierId: 'Regular', primary: ['9'] }] }),
    drawn('loto', { status: 'CLOSED', closeTime: closeTime + 2 }),
  ];
  // Replaced on the running server, so the same page gets a good answer when it tries again.
  server.replies = { 'GET /draws': { body: { draws } } };
  $('[data-qb-selector="tryAgain"]').trigger('click');
  await shows('Midday: Sun, Dec 20 0 4 7 1');
  const lotto = $('[href="#game/lotto/winningNumbers"]').text();
  expect(lotto).toMatch(/Sun, Dec 20, 2026\s+Results not in/);
  expect(page()).not.toContain('Error');
});

it('leads from the past draws of a game to what one of them paid', async () => {
  const draws = [
    drawn('pwrb', { results: [] }),
    drawn('pwrb', {
      closeTime: closeTime - 1,
      results: [{ primary: ['1', '2', '3', '4', '50', 'PB-6'], multiplier: '3' }],
      prizeTiers: [
        { name: '3/5', shareCount: 7, shareAmount: 250 },
        { name: '3/5', shareCount: 2, shareAmount: 750, multiplier: true },
      ],
    }),
  ];
  fakeServer({ 'GET /draw-games/draws': { body: { draws } } });
  // Opened directly, with no draw chosen yet, the details lead back to the list of past draws.
  open('game/powerball/winNumView/Details');
  await shows('Not Available');
  expect(location.hash).toBe('#game/powerball/winNumView');
  // Single digits are padded, so '1' becomes 01, and 'PB-6' is shown as 06.
  expect(page()).toContain('01 02 03 04 50 06 Power Play® X3');
  $('.viewDetails').trigger('click');
  // Amounts come in cents: 250 is $2.50. The tier marked as multiplier gets a table of its own,
  // with 750 as $7.50.
  await shows('Prize Payouts Matches Winners Payout 3/5 7 $2.50');
  expect(page()).toContain('Multiplier Prize Payouts Matches Winners Payout 3/5 2 $7.50');
});
