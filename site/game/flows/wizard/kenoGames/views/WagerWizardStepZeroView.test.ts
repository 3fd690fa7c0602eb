/*
 * Opens keno's first page with a stopped clock and a fake server, then moves the time on by hand.
 * The tests follow the line with the last draw through a countdown and a new reply, and through a
 * failure and a second try.
 */
import Backbone from 'backbone';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { type FakeReplies, fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { expect, it, onTestFinished, vi } from 'vitest';
import { beginWager } from '../utils/beginWager';
import { WagerWizardStepZeroView } from './WagerWizardStepZeroView';

/**
 * The key under which the fake server finds its reply.
 */
const draws = 'GET /draw-games/draws.json';

/** The draw on sale closes in a minute. */
const reply = (id: number, primary: string[]) => () => ({
  headers: { 'X-System-Date': new Date().toISOString(), 'X-System-GMT-Offset': '-18000000' },
  body: {
    draws: [
      { id: String(id - 1), status: 'PAYABLE', results: [{ primary }] },
      { id: String(id), status: 'OPEN', closeTime: Date.now() + 60_000 },
    ],
  },
});

const open = async (reply: FakeReplies[string]) => {
  startGames();
  Backbone.history.start({ silent: true });
  // Set before the page opens, so that its timers and the dates in the reply share one clock. At
  // the platform it is 13:00, far from the nightly end of sales.
  vi.useFakeTimers({ now: Date.parse('2024-05-01T18:00:00Z') });
  const server = fakeServer({ [draws]: reply });
  const view = new WagerWizardStepZeroView();
  view.classname = 'keno';
  await view.handlePageChange();
  // The countdown would otherwise run on after the test.
  onTestFinished(() => view.onViewRemove());
  const lastDraw = () => view.$('[data-qb-selector="balls"]').text().replace(/\s+/g, ' ').trim();
  return { view, server, lastDraw };
};

it('begins a wager anew, and shows the last draw, each time another one', async () => {
  beginWager({ spot: 3 });
  const { server, lastDraw } = await open(reply(9, ['5', '80']));
  expect(wagermanager.getWagerModel().get('spot')).toBeUndefined();
  // Time for the frame that the header waits for, and for the reply.
  await vi.advanceTimersByTimeAsync(100);
  expect(lastDraw()).toBe('Last Draw (#8): 5 80');
  server.replies = { [draws]: reply(10, []) };
  // Long enough for the minute until the draw closes, the few seconds the clock adds, and the wait
  // before the draws are read again.
  await vi.advanceTimersByTimeAsync(75_000);
  expect(lastDraw()).toBe('Last Draw (#9): Results not in');
});

it('says when the draws cannot be read, and reads them again', async () => {
  const { view, server, lastDraw } = await open({ status: 500 });
  // The error appears once the loading has given up, not at the first failed request.
  await vi.advanceTimersByTimeAsync(21_000);
  expect(lastDraw()).toContain('Error getting draw');
  server.replies = { [draws]: reply(9, ['5', '80']) };
  view.$('[data-qb-selector="tryAgain"]').trigger('click');
  await vi.advanceTimersByTimeAsync(100);
  expect(lastDraw()).toBe('Last Draw (#8): 5 80');
  expect(view.$('[data-qb-selector="kenoTimer"]').text()).toMatch(/^01:0/);
});
