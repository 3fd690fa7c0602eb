/*
 * Checks that DrawInfoModel picks, cuts and formats the numbers of a draw by its game's
 * configuration. Where a test needs certain limits it sets them through `play`; the test by game
 * names takes them from `startGames` instead, so an answer of `play` must not outlast its own
 * test: keno would then be cut to 2 numbers, not 20.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { startGames } from 'tests/games';
import { expect, test, vi } from 'vitest';
import { DrawInfoModel } from './DrawInfoModel';

/**
 * Gives the same configuration for whatever game name is asked, with only the fields a test needs,
 * hence the cast.
 */
const play = (game: object) => vi.spyOn(gameconfigmanager, 'getGameConfiguration').mockReturnValue(game as GameConfig);

test('the numbers of a draw are those of its kind, and the reply stays whole', () => {
  play({ minPrimarySelections: '2' });
  const regular = { prizeTierId: 'Regular', primary: ['1', '2', '3'], secondary: ['9'], multiplier: 4 };
  const double = { prizeTierId: 'Double Play', primary: ['5', '6', '7'], secondary: ['8'] };
  // Double Play comes first, so the regular numbers have to be found by `prizeTierId`, not by
  // position.
  const draw = new DrawInfoModel({ gameName: 'pwrb', results: [double, regular] });
  expect([draw.getPrimaryNumbers(), draw.getSecondaryNumbers()]).toEqual([['1', '2'], ['9']]);
  expect([draw.getDoublePlayPrimaryNumbers(), draw.getDoublePlaySecondaryNumbers()]).toEqual([['5', '6'], ['8']]);
  expect(regular.primary).toHaveLength(3);
  // With a single result there is no Double Play, and the multiplier, read from the first result,
  // is now that of `regular`.
  draw.set('results', [regular]);
  expect([draw.getDoublePlayPrimaryNumbers(), draw.getMultiplier()]).toEqual([null, 4]);
});

test('without results there are no numbers, and no jackpot reads N/A', () => {
  const draw = new DrawInfoModel({ estimatedJackpot: 0 });
  expect([draw.getPrimaryNumbers(), draw.getSecondaryNumbers(), draw.hasWinningNumbers()]).toEqual([null, null, false]);
  expect([draw.getFormattedEstimatedJackpot(), draw.getCloseTime()]).toEqual(['N/A', '']);
});

test('a draw without a bonus ball may say so with null', () => {
  play({ minPrimarySelections: 2 });
  const reply = { gameName: 'loto', results: [{ prizeTierId: 'Regular', primary: ['1', '2'], secondary: null }] };
  // A destructuring default replaces undefined but not null, so the null must be dropped by
  // `parse`.
  const draw = new DrawInfoModel(reply as never, { parse: true });
  expect([draw.getPrimaryNumbers(), draw.getSecondaryNumbers(), draw.getMultiplier()]).toEqual([
    ['1', '2'],
    null,
    undefined,
  ]);
});

test("a game's draws are the same by any of its names, and a result of no kind is the regular one", () => {
  startGames();
  const primary = Array.from({ length: 22 }, (_, number) => String(number + 1));
  const keno = new DrawInfoModel({ gameName: 'Keno', results: [{ primary }] });
  expect(keno.getPrimaryNumbers()).toHaveLength(20);
  // In UTC the hour is 3, which would be MIDDAY; five hours behind it is 22, past the limit of 14.
  const pick = { gameName: 'Pick 3', name: 'Draw 2', closeTime: Date.parse('2026-12-24T03:22:00Z') };
  expect(new DrawInfoModel(pick as never, { parse: true }).get('name')).toBe('EVENING');
});

const ballsOf = (markup: unknown) =>
  String(markup)
    .replace(/<[^>]+>/g, ' ')
    .trim()
    .split(/\s+/);

test('numbers are drawn as balls, with nothing of the reply as markup', () => {
  const draw = new DrawInfoModel({ gameName: 'pck3', results: [{ primary: ['407'] }] });
  const pick = { minPrimarySelections: 3, primarySelectionsHighNumber: 9 };
  expect(ballsOf(draw.getFormattedWinningPrimaryNumbers(1, pick))).toEqual(['4', '0', '7']);

  const game = { minPrimarySelections: 2, primarySelectionsHighNumber: 60, minSecondarySelections: 1 };
  play(game);
  // "CB-4" lies beyond the two primary numbers, so it is the bonus ball: the part after the dash,
  // padded to "04".
  draw.set('results', [{ primary: ['<b>', '7', 'CB-4'] }]);
  expect(ballsOf(draw.getFormattedWinningPrimaryNumbers(2, game))).toEqual(['&lt;b&gt;', '07']);
  expect(ballsOf(draw.getFormattedWinningSecondaryNumbers(2, 'gold'))).toEqual(['04']);
});
