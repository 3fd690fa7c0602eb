/*
 * Draws the widget into the page and compares the words on the tiles, with `/draws` answered by a
 * fake server. The clock is fake and stands at a fixed time, so dates and countdowns come out the
 * same in each run. Nothing that waits for a timer or a frame goes on unless a test moves the
 * clock, which `show` does for the first 100 ms.
 */
import $ from 'jquery';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { initialize as pick3 } from 'site/game/pck3/main';
import { AjaxInit } from 'site/js/bootstrap/AjaxInit';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, onTestFinished, vi } from 'vitest';
import { drawBasedGamesWidget } from './drawBasedGamesWidget';

const minute = 60_000;
/**
 * Months count from 0: this is 22 December 2026, 18:00 UTC.
 */
const now = Date.UTC(2026, 11, 22, 18);

const open = (gameName: string, closeTime: number, estimatedJackpot = 0) => ({
  gameName,
  status: 'OPEN',
  closeTime,
  estimatedJackpot,
});
/**
 * The draw is held at the moment when sales close.
 */
const drawn = (gameName: string, closeTime: number, ...results: object[]) => ({
  gameName,
  status: 'PAYABLE',
  closeTime,
  drawTime: closeTime,
  results,
});
/**
 * Games without extra balls leave `secondary` empty.
 */
const regular = (primary: string[], secondary: string[] = []) => ({ prizeTierId: 'Regular', primary, secondary });

/** What a player reads on the game's tile. */
const tile = (classname: string) =>
  $(`#pageContent .game--${classname}`)
    .first()
    .find('.jackpot, .game-tile__results')
    .toArray()
    .map(wordsOf)
    .join(' | ');
const wordsOf = (element: Element) => element.textContent.replace(/\s+/g, ' ').trim();

const show = async () => {
  // Not awaited: the promise ends only after the draws are read, and the fake clock has to be
  // moved for that.
  void drawBasedGamesWidget.renderContent(0, $('#pageContent')[0] as HTMLElement);
  await vi.advanceTimersByTimeAsync(100);
};

beforeEach(() => {
  // The clock has to be faked before the widget is drawn, since its waits and countdowns are to
  // run on it.
  vi.useFakeTimers({ now });
  vi.spyOn(gameflowconfigmanager, 'isLoaded').mockResolvedValue();
  startGames();
});

it('shows what can be won, when, and what was drawn last', async () => {
  pick3();
  // Powerball has two past draws, of which only the later one may be shown. Lotto has none at all,
  // neither open nor past, and so gets the texts for missing data.
  const draws = [
    open('pwrb', now + 2 * 24 * 60 * minute, 284_000_000),
    drawn('pwrb', now - 9_000 * minute, regular(['1', '2', '3', '4', '5'], ['6'])),
    drawn(
      'pwrb',
      now - 1_000 * minute,
      { ...regular(['8', '18', '45', '48', '57'], ['12']), multiplier: '5' },
      { ...regular(['4', '22', '42', '46', '63'], ['11']), prizeTierId: 'Double Play' },
    ),
    open('life', now + minute),
    drawn('pck3', Date.UTC(2026, 11, 22, 3), regular(['123'])),
    drawn('pck3', Date.UTC(2026, 11, 21, 19), regular(['405'])),
  ];
  fakeServer({ 'GET /draws': { body: { draws } } });
  await show();
  // The open draw closes two days after Tuesday the 22nd, on Thursday. The last one closed at
  // 01:20 UTC on the 22nd, which is still Monday in the time zone of the tiles.
  expect(tile('powerball')).toBe(
    'Est. Jackpot $284 Million Next Draw: Thu, Dec 24 View Powerball | ' +
      'Latest Draw Results: Mon, Dec 21 8 18 45 48 57 Power Ball 12 Powerball - Power Play: 5x Double Play 4 22 42 46 63 Power Ball 11',
  );
  expect(tile('luckyforlife')).toContain('$1,000');
  expect(tile('lotto')).toContain('Jackpot Pending Not Available');
  expect(tile('lotto')).toContain('Results not in');
  // The digits `123` come as one text and are shown one by one. Both draws fall on the same local
  // day, 03:00 UTC on the 22nd being the evening of the 21st.
  expect(tile('pick3')).toContain('Evening: Mon, Dec 21 1 2 3 Midday: Mon, Dec 21 4 0 5');
});

it('can be used while the platform is slow, and rests on what is known when it fails', async () => {
  // `initialize` gives back a function, which is run when the test ends.
  onTestFinished(AjaxInit.initialize());
  // The stored draw of `pwrb` is open for another minute, that of `mega` closed a minute ago. So
  // the first can be shown at once, while the second has to wait for the answer.
  const old = [open('pwrb', now + minute, 30_000_000), open('mega', now - minute, 99_000_000)];
  store.set('draw-info', { draws: old });
  const server = fakeServer({
    'GET /draws': () => new Promise((resolve) => setTimeout(() => resolve({ status: 500 }), 5000)),
  });
  await show();
  expect(tile('powerball')).toContain('$30 Million');
  expect(tile('megamillions')).toContain('Loading');
  expect($('[data-qb-selector="loader"]')).toHaveLength(0);
  // The request began within the 100 ms of `show`, so its failure after five seconds has arrived
  // by now.
  await vi.advanceTimersByTimeAsync(5000);
  expect(tile('powerball')).toContain('$30 Million');
  expect(tile('megamillions')).not.toContain('Not Available');
  expect(tile('megamillions')).toContain('Error getting draw');

  // The rules of the games are read with their draws.
  await vi.advanceTimersByTimeAsync(5000);
  // Only the next request gets this answer; the tile keeps its error until the player taps.
  server.replies['GET /draws'] = { body: { draws: [open('mega', now + 9 * minute, 99_000_000)] } };
  $('.game--megamillions [data-qb-selector="tryAgain"]').first().trigger('click');
  // With a fake clock `waitFor` moves the time on between its checks.
  await vi.waitFor(() => expect(tile('megamillions')).toContain('$99 Million'));
});

// Minutes left, the text at first and the text an hour later. One minute more than a day gives a
// date that stays, one minute less gives a clock, and 59 minutes are over within the hour.
it.each([
  [24 * 60 + 1, 'Wed, Dec 23', 'Wed, Dec 23'],
  [24 * 60 - 1, '23:59:00', '22:59:00'],
  [59, '59:00', 'Now'],
])('counts down to a draw that closes in %i minutes by the clock of the platform', async (left, first, anHourLater) => {
  const game = gameconfigmanager.getGameConfiguration('powerball') as GameConfig;
  // The configuration is shared with the other tests, so the flag is taken away again at the end.
  game.landingPageCountdownTimer = true;
  onTestFinished(() => {
    delete game.landingPageCountdownTimer;
  });
  // What the phone knew before counts no further.
  store.set('draw-info', { draws: [open('pwrb', now + 2 * minute)] });
  // The platform is ten minutes behind the phone. A draw with 59 minutes left there closes 49
  // minutes from now by the phone, yet the tile has to say 59:00.
  const platformTime = now - 10 * minute;
  fakeServer({
    'GET /draws': {
      body: { draws: [open('pwrb', platformTime + left * minute)] },
      headers: { 'X-System-Date': new Date(platformTime).toISOString() },
    },
  });
  await show();
  const date = () => wordsOf($('[data-qb-selector="powerball-jackpotDate"]')[0] as Element);
  expect(date()).toBe(first);
  vi.advanceTimersByTime(60 * minute);
  expect(date()).toBe(anHourLater);
});
