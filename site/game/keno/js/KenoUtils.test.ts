/*
 * Checks the lookup of tickets by day and number, its two refusals, and the reading of a ticket's
 * printed time.
 */
import type { DrawInfo } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { expect, it } from 'vitest';
import { KenoUtils } from './KenoUtils';

const { findManualTicketMatches, formatDate } = KenoUtils;
const noon = Date.parse('2024-05-01T17:00:00Z');
const draw = (id: string, drawTime: number, ...results: string[][]) =>
  ({ id, drawTime, results: results.map((primary) => ({ primary })) }) as DrawInfo;
const draws = [
  draw('1', noon - 24 * 3_600_000, ['7', '8']),
  draw('2', noon, ['07', '8'], ['9', '7']),
  draw('3', noon, ['10']),
];

it('finds the draws of a ticket by its day and its numbers', async () => {
  const found = await findManualTicketMatches([{ date: noon + 1, numbers: ['7', '80'] }], draws);
  // Draw 2 comes twice because both of its results hold a 7; "07" counts, as numbers are compared
  // by value. Draw 1 has a 7 too but is a day earlier.
  expect(found[0]?.matches.map(({ id }) => id)).toEqual(['2', '2']);
  await expect(findManualTicketMatches([{ date: noon, numbers: ['80'] }], draws)).rejects.toThrow(/no match/);
  await expect(findManualTicketMatches([{ date: noon, numbers: ['7'] }], [])).rejects.toThrow(/No draws found/);
});

it('reads the time on a ticket as it stands there, in whatever zone the phone is', () => {
  expect(formatDate('2024-05-01-23:04', 'MMM D, h:mm A')).toBe('May 1, 11:04 PM');
});
