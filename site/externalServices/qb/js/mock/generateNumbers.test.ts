/*
 * Checks that a row is filled up with the right count of new numbers, whatever the random draw
 * gives.
 */
import { expect, it } from 'vitest';
import { generateNumbers } from './generateNumbers';

it.each([
  { exclude: [], count: 5, low: 1, high: 5, size: 5 },
  { exclude: [], count: 0, low: 1, high: 5, size: 0 },
  { exclude: [7, 3, 12], count: 5, low: 1, high: 59, size: 2 },
  { exclude: [1, 2], count: 2, low: 1, high: 59, size: 0 },
  { exclude: [1], count: 9, low: 1, high: 4, size: 3 },
])('completes $exclude to $count numbers from $low to $high', ({ exclude, count, low, high, size }) => {
  const numbers = generateNumbers(exclude, count, low, high);
  // The set reaches this size only when no drawn number repeats and none was excluded.
  expect(new Set([...numbers, ...exclude]).size).toBe(size + exclude.length);
  expect(numbers).toHaveLength(size);
  expect(numbers).toEqual([...numbers].sort((one, other) => one - other));
  expect(numbers.every((number) => number >= low && number <= high)).toBe(true);
});
