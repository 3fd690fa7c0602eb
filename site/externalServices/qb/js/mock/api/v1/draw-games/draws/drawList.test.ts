/*
 * Checks the generated draws at a fixed time instead of the real clock: `drawList` picks the slots
 * around it, and `at` tells each draw as it stands at a given moment. As a draw follows from its
 * game and number alone, the same one can be compared before and after its time. The expected
 * hours and winners depend on the chosen date, so moving it changes them.
 */
import { gameRuleSets } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { expect, it } from 'vitest';
import { drawList } from './drawList';
import { drawsOfWager } from './schedule';

const hour = 3_600_000;
/** The clocks were changed in the night before. */
const now = Date.parse('2026-11-02T18:00:00Z');
/** Newest first; the first one is open. */
const drawsOf = (gameName: string, at = now) =>
  drawList({ games: gameRuleSets.filter(({ gameId }) => gameId === gameName), previous: 5, from: at })
    .map((draw) => draw.at(at))
    .reverse();

it('draws what was open, under the same number', () => {
  for (const { gameId } of gameRuleSets) {
    const [open, ...past] = drawsOf(gameId);
    expect([open?.status, past[0]?.status], gameId).toEqual(['OPEN', 'PAYABLE']);
    const { id, drawTime } = open ?? { id: '', drawTime: 0 };
    expect(drawTime).toBeGreaterThan(now);
    // A draw is open only while its time is later than the one asked for, so at its exact draw
    // time it is already past and the next number is open.
    const [next, drawn] = drawsOf(gameId, drawTime);
    expect([next?.id, drawn?.id], gameId).toEqual([String(Number(id) + 1), id]);
    // One minute is less than keno's pace of four, so index 1 is still the same draw.
    expect(drawsOf(gameId, drawTime + 60_000)[1]).toEqual(drawn);
  }
});

it('draws numbers that the rules allow', () => {
  // Pick games are left out: their digits come joined in one string and may repeat.
  for (const rules of gameRuleSets.filter(({ drawNames }) => !drawNames)) {
    // Skips the open draw and the newest past one, which in `life` has no numbers yet.
    for (const { results } of drawsOf(rules.gameId).slice(2)) {
      const numbers = results[0]?.primary.map(Number) ?? [];
      // The set drops duplicates, so its size also shows that no number came twice.
      expect(new Set(numbers).size).toBe(rules.gameId === 'keno' ? 20 : rules.minPrimarySelections);
      expect(Math.max(...numbers)).toBeLessThanOrEqual(rules.primarySelectionsHighNumber);
      expect(results[0]?.secondary?.length ?? 0).toBe(
        rules.gameId === 'keno' ? 2 : (rules.minSecondarySelections ?? 0),
      );
    }
  }
});

it('draws keno every four minutes, with six digits in its numbers', () => {
  const [open, last] = drawsOf('keno');
  // At this time 1793642400000 / 240000 is 7473510; less 7000000 and plus 1, the open draw is
  // 473511.
  expect([open?.id.length, Number(open?.drawTime) - Number(last?.drawTime)]).toEqual([6, 240_000]);
});

it('draws pick games at midday and in the evening of the lottery, also when the clocks change', () => {
  // The five past draws run from 30 October to 1 November, on both sides of the clock change. A
  // fixed offset from UTC would put a third time into the set.
  const past = drawsOf('pck3').slice(1);
  const clock = new Intl.DateTimeFormat('en-GB', { timeStyle: 'short', timeZone: 'America/Chicago' });
  expect(new Set(past.map(({ name, drawTime }) => `${name} ${clock.format(drawTime)}`))).toEqual(
    new Set(['EVENING 21:22', 'MIDDAY 12:40']),
  );
  // It is noon for the lottery, so the next evening draw is 9 hours 22 minutes away, rounded to 9;
  // each later one adds 24.
  const evenings = drawsOfWager('pck3', 3, now, ['EVENING']).map(({ time }) => Math.round((time - now) / hour));
  expect(evenings).toEqual([9, 33, 57]);
  // For each of its days the player pays both draws.
  expect(drawsOfWager('pck3', 2, now, ['BOTH']).map(({ name }) => name)).toEqual([
    'MIDDAY',
    'EVENING',
    'MIDDAY',
    'EVENING',
  ]);
});

it('pays prizes in cents, with the add-on and in Double Play too', () => {
  // Two neighbouring numbers: one is odd and one even, so exactly one of the jackpots has a
  // winner.
  const newest = drawsOf('pwrb').slice(1, 3);
  const jackpots = newest.map(({ prizeTiers = [] }) => prizeTiers[0]);
  expect(jackpots.map((tier) => tier?.shareCount).sort()).toEqual([0, 1]);
  expect(jackpots[0]).toMatchObject({ name: '5/5+PB    ', shareAmount: 28_400_000_000 });
  const second = newest[0]?.prizeTiers?.filter(({ name }) => name?.trim() === '5/5');
  expect(second?.map(({ multiplier, drawType, shareAmount }) => [multiplier, drawType, shareAmount])).toEqual([
    [false, 'Regular', 100_000_000],
    [true, 'Regular', 200_000_000],
    [false, 'Double Play', 50_000_000],
  ]);
});

it('has a newest draw whose numbers are not out yet, and one whose prizes are not', () => {
  // The prizes of these two games come out at the time of the following draw, which for the newest
  // past one is still ahead.
  const known = ['life', 'csh5'].map((game) =>
    drawsOf(game)
      .slice(1, 3)
      .map(({ results, prizeTiers = [] }) => [results.length > 0, prizeTiers.length > 0]),
  );
  const all = [true, true];
  expect(known).toEqual([
    [[false, false], all],
    [[true, false], all],
  ]);
});
