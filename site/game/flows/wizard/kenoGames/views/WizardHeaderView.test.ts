/*
 * Drives the header through day, night and failing replies with fake timers, and reads the label
 * and the clock it leaves on the page. The cases rest on two rules: the clock runs eight seconds
 * past a draw's closing, and sales end at 02:00 in the platform's zone, which is counted down to
 * if it comes sooner.
 */
import $ from 'jquery';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, vi } from 'vitest';
import { WizardHeaderView } from './WizardHeaderView';

const minute = 60_000;

/** The platform's zone is five hours behind UTC; its next draw closes so many minutes after the reply. */
const reply = (time: string, closesIn: number) => {
  // The test's own clock is not set to this time, so the countdown has to go by the date in the
  // reply's header.
  const now = Date.parse(`2024-05-01T${time}-05:00`);
  const headers = { 'X-System-Date': new Date(now).toISOString(), 'X-System-GMT-Offset': '-18000000' };
  const draws = [
    { id: '1', status: 'PAYABLE', results: [] },
    { id: '2', status: 'OPEN', closeTime: now + closesIn * minute },
  ];
  return { 'GET /draw-games/draws.json': { body: { draws }, headers } };
};

beforeEach(() => {
  startGames();
  vi.useFakeTimers();
});

const open = async () => {
  const page = $('#pageContent');
  // Only the place for the header is there and none for the balls, so the header just counts.
  setHtml(page, html`<div data-qb-selector="fixed-transition-part"></div>`);
  const header = new WizardHeaderView(page, 1).render();
  await vi.advanceTimersByTimeAsync(100);
  return { header, text: (name: string) => page.find(`[data-qb-selector="${name}"]`).text() };
};

// Three minutes and the eight seconds make 03:08. At 01:55:30 the end of sales, 4:30 away, comes
// before a draw at 05:05:30. At 02:00:00 that end is reached, so the draw at 05:04 counts again,
// now with hours.
it.each([
  ['12:00:00', 3, '03:08'],
  ['01:55:30', 190, '04:30'],
  ['02:00:00', 184, '03:04:08'],
])('at %s, with a draw in %i minutes, it shows %s', async (time, closesIn, left) => {
  fakeServer(reply(time, closesIn));
  const { header, text } = await open();
  expect([text('jackpotDate'), text('kenoTimer')]).toEqual(['NEXT DRAW:', left]);
  header.clearTimeouts();
});

it('goes on at night when the end of sales has come', async () => {
  const server = fakeServer(reply('01:58:00', 190));
  const { header, text } = await open();
  // From 01:58 this reaches 02:00, where the clock is emptied until the next check.
  await vi.advanceTimersByTimeAsync(2 * minute);
  expect([text('jackpotDate'), text('kenoTimer')]).toEqual(['', '']);
  await vi.advanceTimersByTimeAsync(5000);
  // The reply is old by now, and the time goes on.
  expect(server.requests).toHaveLength(1);
  expect(text('kenoTimer')).toMatch(/^03:08:0\d$/);
  header.clearTimeouts();
});

it('asks for the next draw after each, until it is ended', async () => {
  const server = fakeServer(reply('12:00:00', 1));
  const { header, text } = await open();
  server.replies = { 'GET /draw-games/draws.json': { status: 500 } };
  await vi.advanceTimersByTimeAsync(minute + 20_000);
  expect(text('kenoTimer')).toBe('');
  // One request for the first draw and two for the failing read, which tries again by itself.
  expect(server.requests).toHaveLength(3);
  header.clearTimeouts();
  // Neither a timer nor another try may outlive clearTimeouts.
  await vi.advanceTimersByTimeAsync(minute);
  expect(server.requests).toHaveLength(3);
});
