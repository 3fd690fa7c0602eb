/*
 * Checks how loading the draws retries and what it settles on when the tries run out. The replies
 * are played in order against fake timers.
 */
import { fakeServer } from 'tests/fakeServer';
import { expect, it, vi } from 'vitest';
import { loadKenoDraws } from './loadKenoDraws';

/**
 * The platform's clock stands at 0, so a negative `closeTime` is a draw already closed. No reply
 * has a payable draw, so the cache never counts as fresh and each try sends a request.
 */
const draws = (closeTime: number) => ({
  body: { draws: [{ id: '7', status: 'OPEN', closeTime }] },
  headers: { 'X-System-Date': new Date(0).toISOString() },
});

it.each([
  ['the next draw once there is one', [draws(-60_000), { status: 500 }, draws(60_000)], '7', 3],
  ['the draw that has closed when no other comes', [draws(-60_000)], '7', 5],
  ['the failure when the last try brings nothing', [draws(-60_000), { status: 500 }], 'failed', 5],
])('gives %s', async (_, replies, outcome, requests) => {
  vi.useFakeTimers();
  // Once the list is used up, its last reply is repeated.
  let tries = 0;
  const server = fakeServer({
    'GET /draw-games/draws.json': () => replies[Math.min(tries++, replies.length - 1)] ?? {},
  });
  // Both outcomes are handled before the timers run, so a rejection is never left unhandled.
  const result = loadKenoDraws(new AbortController().signal).then(
    ({ openDraw }) => openDraw?.id,
    () => 'failed',
  );
  await vi.runAllTimersAsync();
  expect(await result).toBe(outcome);
  expect(server.requests).toHaveLength(requests);
});
