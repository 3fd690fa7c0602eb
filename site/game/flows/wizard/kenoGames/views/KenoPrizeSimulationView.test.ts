/*
 * Drives the prize simulation through its page, with taps and popup answers against a fake server.
 * One test follows the table as spots and stake change, for both shapes in which the odds may be
 * published. The other follows the submit button through a failed and then a successful draw of
 * numbers.
 */
import Backbone from 'backbone';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { answerChoice, askedPopups } from 'tests/popups';
import { quickPicks } from 'tests/quickPicks';
import { beforeEach, expect, it, vi } from 'vitest';
import { KenoPrizeSimulationView } from './KenoPrizeSimulationView';

/**
 * Matches come as texts or as numbers, and a winning value need not be an amount, as 'free' shows.
 */
const odds = [
  { spots: '1', overAllWinning: '1:4.00', matches: ['1'], winningValues: ['$2'] },
  { spots: '4', overAllWinning: '1:3.86', matches: [4, 3, 2], winningValues: ['$1,072', '$5', 'free'] },
];

beforeEach(() => {
  startGames();
  // Backbone does not navigate before its history is started. Silent keeps it from running a route
  // for the address at hand.
  Backbone.history.start({ silent: true });
});

const open = async (content: unknown) => {
  const server = fakeServer({ ...quickPicks, 'GET keno.json': { body: [{ active: true, content }] } });
  const view = new KenoPrizeSimulationView();
  await view.handlePageChange();
  return {
    server,
    tap: (target: string) => view.$(target)[0]?.click(),
    text: (name: string) => view.$(`[data-qb-selector="${name}"]`).text().replace(/\s+/g, ' ').trim(),
    /** The cells of the table. */
    prizes: () =>
      view
        .$('tbody > tr > *')
        .toArray()
        .map((cell) => cell.textContent),
  };
};

it.each([
  ['beside the text', { body: '', odds }],
  ['alone', odds],
])('shows what a play could win by the pay tables that stand %s', async (_, content) => {
  const { tap, text, prizes } = await open(content);
  expect(prizes()).toEqual(['1', '$2']);
  tap('[name="numberOfSpots"][value="4"]');
  tap('[name="amountPerDraw"][value="200"]');
  expect(text('kenoPrizeSimulationOdds')).toBe('1 in 4 chance to win');
  // 200 cents is twice the dollar of the pay table: $1,072 becomes $2,144 and $5 becomes $10.
  // 'free' has no amount to multiply, which leaves the bare currency sign.
  expect(prizes()).toEqual(['4', '$2,144', '3', '$10', '2', '$']);

  answerChoice('2500');
  tap('[data-qb-selector="showAmountPerDrawPicker"]');
  // At 2500 cents the factor is 25, so $1,072 becomes $26,800 and $5 becomes $125.
  await vi.waitFor(() => expect(prizes()).toEqual(['4', '$26,800', '3', '$125', '2', '$']));
  expect(text('amounts')).toBe('$1 $2 $3 $4 $5 $25 ...');
});

it('goes on with a new wager, once its numbers are drawn', async () => {
  const popups = askedPopups();
  const before = wagermanager.getWagerModel().set({ gameName: 'keno', trevix: true });
  const { server, tap } = await open(odds);
  tap('[name="numberOfSpots"][value="4"]');
  tap('[name="amountPerDraw"][value="200"]');
  const { replies } = server;
  // Without replies the request for numbers fails, and the wager in progress must then still be
  // the very same object.
  server.replies = {};
  tap('[data-qb-selector="submitBtn"]');
  await vi.waitFor(() => expect(popups).toMatchObject([{ popupClass: 'alert' }]));
  expect(wagermanager.getWagerModel()).toBe(before);

  server.replies = replies;
  tap('[data-qb-selector="submitBtn"]');
  await vi.waitFor(() => expect(location.hash).toBe('#game/keno/wizard/2/quickpick'));
  const { rows, trevix, amountPerDraw } = wagermanager.getWagerModel().attributes;
  // The old wager had trevix set. That it is undefined here shows that a new model took its place,
  // not a changed one.
  expect([rows?.[0]?.primary.length, trevix, amountPerDraw]).toEqual([4, undefined, 200]);
});
