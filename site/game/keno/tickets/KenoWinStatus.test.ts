/*
 * Lets a draw end against a fake platform and checks what the tickets' lines say, how often the
 * platform is asked and whether a page refresh is published. `finishDraw` prepares the page, the
 * player and the server, publishes the end of the draw and hands back readers of the state. The
 * tests then move a fake clock on through the pauses between inquiries.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { setHtml } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { sessiontimer } from 'site/js/utils/session/SessionTimer';
import { type FakeReply, fakeServer } from 'tests/fakeServer';
import { signIn } from 'tests/player';
import { expect, it, onTestFinished, vi } from 'vitest';
import { KenoWinStatus } from './KenoWinStatus';
import { KenoMyTicketTmpl } from './templates/KenoMyTicketTmpl';
import { calculateCheckDigit, inquirySerialOf } from './ticketSerial';

const ticket = { uuid: 'I6-15122-1202389-1-8', serial: '46388480', drawId: 1000 };

it('asks about a ticket by a number with a check digit', () => {
  expect(inquirySerialOf(ticket)).toBe('122-046388480-88529');
  expect(calculateCheckDigit(0, 0, 68, 29)).toBe(97);
  mobileconfig.kenoTrainingMode = true;
  expect(calculateCheckDigit(15_122, 46_388_480, 8, 29)).toBe(13);
});

/** The draw has just been played, and the platform gives these answers, the last one for good. */
const finishDraw = async (...answers: FakeReply[]) => {
  vi.useFakeTimers();
  signIn({});
  const page = document.createElement('div');
  const card = {
    ...ticket,
    extId: ticket.uuid,
    numbers: ['7'],
    spots: 1,
    multi: 'No',
    index: 0,
    price: '$1.00',
    amountPerDraw: 100,
    qp: false,
  } as const;
  // The second card belongs to no followed ticket, so its line has to stay empty.
  setHtml(page, html`${KenoMyTicketTmpl(card)}${KenoMyTicketTmpl({ ...card, extId: 'another' })}`);
  const server = fakeServer({
    'POST /tickets/inquire': () => (answers.length > 1 ? answers.shift() : answers[0]) as FakeReply,
    'GET /getqvplayerdashboard.json': { body: {} },
  });
  const refreshed = vi.fn();
  messagebus.subscribe(EVENTS.DRAW_GAME_REFRESH_PAGE, null, refreshed);
  // An object, so that a test can bring up another draw later; the status keeps the number it
  // finds when it is created.
  const draws = { previous: '1000' };
  const status = new KenoWinStatus({ el: page, tickets: [ticket], previousDraw: () => draws.previous });
  onTestFinished(() => status.remove());
  messagebus.publish(EVENTS.PLINZO_FLASH_ANIMATION_DRAW_FINISHED);
  await vi.advanceTimersByTimeAsync(100);
  return {
    draws,
    status,
    refreshed,
    lines: () => [...page.querySelectorAll('.game-message')].map((line) => line.textContent),
    line: page.querySelector('.game-message'),
    inquiries: () => server.sent.filter((request) => request === 'POST inquire').length,
  };
};

const reply = (ticketStatus: string, more = {}): FakeReply => ({ body: [{ ticketStatus, ...more }] });
/**
 * For draw 1000 these make 100,000 + 50,000 = 150,000 cents, shown as $ 1,500.00. The 700 of draw
 * 999 do not count, so the PAID case, which has nothing else, reads as no win.
 */
const prizes = [
  { drawId: '1000', amount: 100_000 },
  { drawId: '999', amount: 700 },
  { drawId: '1000', amount: 50_000 },
];

it.each([
  [reply('WINNER', { prizes }), 'WINNER: $ 1,500.00'],
  [reply('PAID', { prizes: prizes.slice(1, 2) }), 'Not a winner'],
  [reply('NOT_WINNER_DRAWS_REMAINING'), 'Not a winner'],
  [reply('CLAIM_AT_LOTTERY_LATER'), 'Winner! Please claim at lottery office next business day'],
  [reply('ERROR', { error: { code: '<b>7</b>' } }), 'Error <b>7</b>'],
])('%j reads "%s"', async (answer, text) => {
  const { lines, line, refreshed, inquiries } = await finishDraw(answer);
  expect(lines()).toEqual([text, '']);
  expect(line?.classList.contains('game-message--error')).toBe(text.startsWith('Error'));
  await vi.advanceTimersByTimeAsync(60_000);
  expect(refreshed).toHaveBeenCalledOnce();
  expect(inquiries()).toBe(1);
});

it('asks again while there is no result, until there are tickets of another draw', async () => {
  const { draws, lines, refreshed, inquiries } = await finishDraw(reply('UNKNOWN'));
  await vi.advanceTimersByTimeAsync(70_000);
  expect(lines()).toEqual(['Results not in', '']);
  // One inquiry at the end of the draw and seven after pauses. An answer without a result is not a
  // failure, so the retry limit does not end the asking.
  expect([inquiries(), refreshed.mock.calls.length]).toEqual([8, 0]);
  draws.previous = '1001';
  // The draw is compared before each inquiry, so after the pause the loop ends without a ninth one
  // and publishes the refresh.
  await vi.advanceTimersByTimeAsync(60_000);
  expect([inquiries(), refreshed.mock.calls.length]).toEqual([8, 1]);
});

it('gives up after six failures', async () => {
  const { inquiries } = await finishDraw({ status: 500 });
  // Attempts count from 0 and a failure at the limit is the last, so six inquiries mean a limit of
  // 5.
  await vi.advanceTimersByTimeAsync(120_000);
  expect(inquiries()).toBe(6);
});

it('leaves nothing running behind it', async () => {
  const { status } = await finishDraw(reply('UNKNOWN'));
  // With the session's timer stopped, the one left is the pause before the next inquiry, which
  // `remove` aborts.
  sessiontimer.stop();
  expect(vi.getTimerCount()).toBe(1);
  status.remove();
  expect(vi.getTimerCount()).toBe(0);
});
