/*
 * Pins the price line in dollars and points: a lotto price covers two plays, and pick games show
 * dollars even when points are asked for.
 */
import { expect, it } from 'vitest';
import { costPerPlayText } from './costLabels';

it.each([
  ['USD', { basePrice: 200 }, '', 'Cost per Play: $2.00'],
  ['POINTS', { basePrice: 200 }, '', 'Cost per Play: 200 Points'],
  ['USD', { basePrice: 100, isLotto: true }, '', 'Cost per 2 Plays: $1.00'],
  ['POINTS', { isPickGame: true }, 'Box', 'Cost per Play: $0.50 / $1.00'],
  ['USD', { isPickGame: true }, '1-Off', 'Cost per Play: $1.00'],
])('tells in %s what %j costs', (currency, game, betType, text) => {
  expect(costPerPlayText(game, currency === 'POINTS', betType)).toBe(text);
});
