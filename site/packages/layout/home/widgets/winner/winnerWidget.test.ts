/*
 * Checks how long the winners of a jackpot game are shown, and that an empty place is held only
 * when winners can be expected. The draw history comes from a fake server, the content from
 * freshly cached store entries.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { beforeEach, expect, it, vi } from 'vitest';
import { WidgetManager } from '../../utils/WidgetManager';
import { winnerWidget } from './winnerWidget';

const day = 86_400_000;
/**
 * Noon on 23 December, as months count from 0. The rows below reckon back from here: 7.4 days
 * earlier is 02:24 on the 16th.
 */
const now = new Date(2026, 11, 23, 12).getTime();
/**
 * The spaces after the tier's name check that they don't spoil the comparison. A share of 0 makes
 * a draw in which nobody won the jackpot.
 */
const wonAt = (closeTime: number, shareAmount = 5_000_000) => ({
  gameName: 'pwrb',
  status: 'PAYABLE',
  closeTime,
  prizeTiers: [{ name: '5/5+PB   ', shareAmount }],
});

const { landingPageWidgets, recentWinnersPrefix } = mobileconfig.cms.endPoints;
const publish = (url: string, item: object) =>
  store.set(url, { data: [{ active: true, ...item }], cachedDate: Date.now() });
const publishWinners = (...games: string[]) =>
  publish(`${recentWinnersPrefix.url}globalrecentwinners.json`, {
    content: games.map((gameClassname) => ({
      gameClassname,
      recentWinnerName: gameClassname,
      recentWinnerImg: 'a.svg',
    })),
  });

beforeEach(() => {
  // The widget is one object for all tests and remembers its content, which would otherwise reach
  // into the next test.
  winnerWidget.forget();
  startGames();
});

// The 16th plus seven days lasts to the end of the 23rd, so that win still counts; one eight days
// ago ended with the 22nd. A failing history leaves the winners shown.
it.each([
  ['some days ago', { body: { draws: [wonAt(now - day, 0), wonAt(now - 3 * day)] } }, true],
  ['a week after the end of that day', { body: { draws: [wonAt(now - 7.4 * day)] } }, true],
  ['longer ago', { body: { draws: [wonAt(now - 8 * day)] } }, false],
  ['in none of the last draws', { body: { draws: [wonAt(now - day, 0)] } }, false],
  ['nobody knows when', { status: 500 }, true],
])('shows the winners of a jackpot that was won %s: %o', async (_, history, isShown) => {
  // Only `Date` is replaced, so timers that the requests may need go on running.
  vi.useFakeTimers({ now, toFake: ['Date'] });
  fakeServer({ 'GET /draws': history });
  expect(await winnerWidget.jackpotBannerReset()).toEqual({ powerball: isShown });
});

it('keeps a place for winners unless there were none the last time, and never pushes the page down', async () => {
  vi.spyOn(gameflowconfigmanager, 'isLoaded').mockResolvedValue();
  fakeServer({ 'GET /draws': { body: { draws: [] } } });
  publish(landingPageWidgets.url, { renderOrder: ['WinnerWidget'] });
  const visit = async () => {
    const container = document.querySelector('#pageContent') as HTMLElement;
    container.replaceChildren();
    const [widget] = await WidgetManager.getWidgets();
    const ended = widget?.renderContent(0, container);
    // Read before the content has arrived, so it tells whether a place was held; the pictures are
    // counted after the end.
    const hadPlace = container.firstElementChild?.hasChildNodes();
    await ended;
    return [hadPlace, container.querySelectorAll('img').length];
  };
  publishWinners('powerball');
  // No jackpot was won, so the winner for powerball is dropped and the first visit ends empty. The
  // second therefore holds no place and shows nothing, though it finds two winners. The third
  // holds a place and fills it with those two.
  expect(await visit()).toEqual([true, 0]);
  publishWinners('powerball', 'lotto', 'keno');
  expect(await visit()).toEqual([false, 0]);
  expect(await visit()).toEqual([true, 2]);
});
