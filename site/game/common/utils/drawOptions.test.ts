/*
 * Pins the week texts of subscriptions and the conversion of days into draws.
 */
import { expect, it } from 'vitest';
import { durationOf, subscriptionOptions } from './drawOptions';

it('offers subscriptions with the weeks they take', () => {
  // At two draws a week, 8 draws make 4 weeks, while 1 and 13 leave a remainder and get no text.
  const game = { drawsPerWeek: 2, subscriptionRules: { durations: [1, 2, 8, 13] } };
  expect(subscriptionOptions(game).map(({ value, subscriptionWeek }) => [value, subscriptionWeek])).toEqual([
    ['1 Draw', ''],
    ['2 Draws', '1 Week'],
    ['8 Draws', '4 Weeks'],
    ['13 Draws', ''],
  ]);
});

it('counts all the draws of each day where the player takes them all', () => {
  const game = { isAON: true, drawNames: ['MORNING', 'MIDDAY', 'EVENING', 'NIGHT', 'ALL'] };
  // Five names less the "ALL" entry make 4 draws a day, so 3 days are 12; the case of "All"
  // doesn't matter.
  expect(durationOf(3, ['All'], game)).toBe(12);
  expect(durationOf(3, ['NIGHT'], game)).toBe(3);
  expect(durationOf(undefined, undefined, {})).toBe(1);
});
