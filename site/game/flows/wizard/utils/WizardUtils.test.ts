/*
 * Follows a jackpot header through the close of a draw on a fake clock. `lotto` makes the server's
 * answer about one draw, and `showHeader` puts a header on the page and lets the first answer
 * arrive. The tests then swap the answer, move the clock past the close or the next attempt, and
 * read the header or count the requests.
 */
import $ from 'jquery';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { elementFrom } from 'site/js/utils/common/dom';
import { html } from 'site/js/utils/common/html';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, vi } from 'vitest';
import { getJackpotValue } from './WizardUtils';

const day = 86_400_000;
const now = Date.parse('2026-12-24T21:58:30-06:00');
/**
 * Half a minute ahead, at 21:59:00. `showHeader` uses up one second, so 30 more end one second
 * after the close.
 */
const close = now + 30_000;

const lotto = (closeTime: number, estimatedJackpot: number, status = 'OPEN') => ({
  body: { draws: [{ gameName: 'loto', status, closeTime, estimatedJackpot }] },
});

const showHeader = async () => {
  const header = $(
    elementFrom(html`<p><b data-qb-selector="estimatedJackpot"></b> <i data-qb-selector="jackpotDate"></i></p>`),
  );
  $('#pageContent').append(header);
  // Not awaited, because its waiting goes by the fake clock that the next line moves.
  void getJackpotValue(header, gameconfigmanager.gameNamed('lotto'));
  await vi.advanceTimersByTimeAsync(1000);
  return header;
};

beforeEach(() => {
  startGames();
  vi.useFakeTimers({ now });
});

it('names the next draw when the one that it names has closed, until the player leaves', async () => {
  const server = fakeServer({ 'GET /draws': lotto(close, 6_000_000) });
  const header = await showHeader();
  expect(header.text()).toBe('$6 Million Next Draw: Thu, Dec 24');
  server.replies['GET /draws'] = lotto(close + 4 * day, 7_000_000);
  await vi.advanceTimersByTimeAsync(30_000);
  expect(header.text()).toBe('$7 Million Next Draw: Mon, Dec 28');

  header.remove();
  await vi.advanceTimersByTimeAsync(1000);
  // Once the header is off the page no timer is left, and the two requests are the first one and
  // the one at the close.
  expect([vi.getTimerCount(), server.requests.length]).toEqual([0, 2]);
});

it.each([
  ['cannot be read', { status: 500 }, ''],
  ['is not open yet', lotto(close, 6_000_000, 'CLOSED'), 'Jackpot Pending Next Draw: Not Available'],
])('names no draw that has closed where the next one %s, and that one as soon as it can', async (_, reply, text) => {
  const server = fakeServer({ 'GET /draws': lotto(close, 6_000_000) });
  const header = await showHeader();
  server.replies['GET /draws'] = reply;
  await vi.advanceTimersByTimeAsync(30_000);
  expect(header.text().trim()).toBe(text);
  server.replies['GET /draws'] = lotto(close + 4 * day, 7_000_000);
  // More than a minute, enough for the next attempt after an answer that named no open draw.
  await vi.advanceTimersByTimeAsync(62_000);
  expect(header.text()).toBe('$7 Million Next Draw: Mon, Dec 28');
});

it('asks again a minute later for a draw that the platform calls open after its close', async () => {
  const server = fakeServer({ 'GET /draws': lotto(now - 1000, 6_000_000) });
  const header = await showHeader();
  server.replies['GET /draws'] = lotto(close + 4 * day, 7_000_000);
  // With the second spent in `showHeader` this makes 51 seconds, still too early for another
  // request; 12 more pass the minute.
  await vi.advanceTimersByTimeAsync(50_000);
  expect(server.requests).toHaveLength(1);
  await vi.advanceTimersByTimeAsync(12_000);
  expect(header.text()).toContain('Mon, Dec 28');
});
