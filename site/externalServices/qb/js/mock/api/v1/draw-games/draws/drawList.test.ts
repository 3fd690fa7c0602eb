import { gameRuleSets } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { expect, it } from 'vitest';
import { drawList } from './drawList';

const hour = 3_600_000;
/** The clocks were changed in the night before. */
const now = Date.parse('2026-11-02T18:00:00Z');
const drawsOf = (gameName: string, at = now) => drawList(at).filter((draw) => draw.gameName === gameName);

it('has one open draw for each game, which moves with the clock', () => {
  for (const { gameId } of gameRuleSets) {
    for (const at of [now, now + 30 * 24 * hour]) {
      const open = drawsOf(gameId, at).filter(({ status }) => status === 'OPEN');
      const closesIn = ['pwrb', 'mega', 'loto'].includes(gameId) ? 48 * hour : hour;
      expect(
        open.map(({ closeTime }) => closeTime - at),
        gameId,
      ).toEqual([closesIn]);
    }
  }
});

it('draws numbers that the rules allow, the same whenever a draw is looked at', () => {
  for (const rules of gameRuleSets.filter(({ drawNames }) => !drawNames)) {
    const past = drawsOf(rules.gameId).filter(({ status }) => status === 'PAYABLE');
    expect(past.length, rules.gameId).toBeGreaterThan(3);
    expect(new Set(past.map(({ id }) => id)).size).toBe(past.length);
    for (const { results, closeTime } of past) {
      expect(closeTime).toBeLessThanOrEqual(now);
      const numbers = results[0]?.primary.map(Number) ?? [];
      expect(new Set(numbers).size).toBe(rules.gameId === 'keno' ? 20 : rules.minPrimarySelections);
      expect(Math.max(...numbers)).toBeLessThanOrEqual(rules.primarySelectionsHighNumber);
      expect(results[0]?.secondary?.length ?? 0).toBe(rules.minSecondarySelections ?? 0);
    }
  }
  const nextDay = drawsOf('pwrb', now + hour).filter(({ status }) => status === 'PAYABLE');
  expect(nextDay).toEqual(drawsOf('pwrb').filter(({ status }) => status === 'PAYABLE'));
});

it('draws pick games at midday and in the evening of the lottery, also when the clocks change', () => {
  const past = drawsOf('pck3').filter(({ status }) => status === 'PAYABLE');
  const clock = new Intl.DateTimeFormat('en-GB', { timeStyle: 'short', timeZone: 'America/Chicago' });
  expect(new Set(past.map(({ name, drawTime }) => `${name} ${clock.format(drawTime)}`))).toEqual(
    new Set(['EVENING 21:22', 'MIDDAY 12:40']),
  );
  expect(past.every(({ results }) => /^\d{3}$/.test(results[0]?.primary.join() ?? ''))).toBe(true);
});
