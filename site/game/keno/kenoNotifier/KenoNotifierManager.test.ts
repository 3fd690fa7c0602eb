/*
 * Runs the one shared notifier against a fake server and a fake clock. The helper start serves an
 * open draw and a list of tickets and sets the notifier going with an event; the tests then move
 * the clock and read the message bar. Most of them rest on the same sum: sales close after 60
 * seconds, the draw counts as 68 seconds off, and the notice is due 20 seconds before that, at 48.
 */
import Backbone from 'backbone';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { signIn } from 'tests/player';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { kenonotifiermanager } from './KenoNotifierManager';

const second = 1000;

/** The draw closes so long after the reply, and has this many tickets. */
const start = (untilClose: number, tickets: object[], time = '12:00:00') => {
  // Reads the fake clock's place in a fixed local time, five hours behind UTC, as the offset
  // header below says too.
  const now = () => Date.parse(`2024-05-01T${time}-05:00`);
  const server = fakeServer({
    'GET /draw-games/draws.json': () => ({
      headers: { 'X-System-Date': new Date(now()).toISOString(), 'X-System-GMT-Offset': '-18000000' },
      body: {
        draws: [
          { id: '999', status: 'PAYABLE', results: [] },
          { id: '1000', status: 'OPEN', closeTime: now() + untilClose },
        ],
      },
    }),
    'GET /players/self/transactions': { body: { transactions: tickets } },
  });
  kenonotifiermanager.initialize();
  // The second call is there on purpose: it must not subscribe twice.
  kenonotifiermanager.initialize();
  messagebus.publish(EVENTS.KENO_UPCOMING_EVENT);
  return server;
};

const notice = () => document.querySelector('#globalMessageBar')?.textContent?.replace(/\s+/g, ' ').trim();

beforeEach(() => {
  startGames();
  Backbone.history.start({ silent: true });
  vi.useFakeTimers();
  // The notifier outlives a test, so its waits have to be stopped before the next one.
  onTestFinished(() => void kenonotifiermanager.clearTimeouts());
});

it('tells who has a ticket that the draw starts, and goes on with the next one', async () => {
  signIn();
  const announced = vi.fn();
  messagebus.subscribe(EVENTS.KENO_MENU_UPCOMING_EVENT, announced, announced);
  const server = start(60 * second, [{ startDrawNumber: 998 }]);
  await vi.advanceTimersByTimeAsync(47 * second);
  expect(notice()).toBe('');
  await vi.advanceTimersByTimeAsync(second);
  expect(notice()).toBe('Keno The next Draw is about to start in: 00:20. Watch it now!');
  expect(announced).toHaveBeenCalledOnce();
  await vi.advanceTimersByTimeAsync(20 * second);
  expect(notice()).toBe('');
  // Brings the clock to 74 seconds. The draws are asked for again at 73, five seconds after the
  // draw.
  await vi.advanceTimersByTimeAsync(6 * second);
  expect(server.sent.filter((request) => request === 'GET draws.json')).toHaveLength(2);
});

it('says how much is left when the phone has slept until shortly before the draw', async () => {
  signIn();
  const left = vi.fn();
  messagebus.subscribe(EVENTS.KENO_MENU_UPCOMING_EVENT, left, left);
  start(60 * second, [{ startDrawNumber: 998 }]);
  await vi.advanceTimersByTimeAsync(second);
  // Moves the clock without firing timers, as sleep does. After one more second 57 of the 68 have
  // passed, so 11 are left.
  vi.setSystemTime(Date.now() + 55 * second);
  await vi.advanceTimersByTimeAsync(second);
  expect(notice()).toContain('in: 00:11');
  expect(left).toHaveBeenCalledWith(11 * second);
});

it.each([
  ['a ticket that begins later', [{ startDrawNumber: 1001 }], true],
  ['no ticket', [], true],
  ['nobody signed in', [{ startDrawNumber: 998 }], false],
])('keeps silent for %s', async (_, tickets, isSignedIn) => {
  if (isSignedIn) signIn();
  start(60 * second, tickets);
  await vi.advanceTimersByTimeAsync(50 * second);
  expect(notice()).toBe('');
});

it('counts to the end of sales after the last draw of the day, and only tells the menu on its own page', async () => {
  signIn();
  Backbone.history.navigate('menu');
  const announced = vi.fn();
  messagebus.subscribe(EVENTS.KENO_MENU_UPCOMING_EVENT, announced, announced);
  // The next draw is over three hours away, so the count runs to the end of sales at 02:00. That
  // is 60 seconds off, which puts the notice at 40.
  start(190 * 60 * second, [{ startDrawNumber: 998 }], '01:59:00');
  await vi.advanceTimersByTimeAsync(39 * second);
  expect(announced).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(2 * second);
  expect(announced).toHaveBeenCalledOnce();
  expect(notice()).toBe('');
});
