/*
 * Pins the words for numbers and numeric texts, including the hyphen after each word and the two
 * answers for unusable input.
 */
import { expect, test } from 'vitest';
import { toWords } from './numberToWord';

test.each([
  [0, ''],
  [12, 'twelve-'],
  [21, 'twenty-one-'],
  ['1,234', 'one-thousand-two-hundred-thirty-four-'],
  [7_000_010, 'seven-million-ten-'],
  [3.25, 'three-point-two-five-'],
  ['six', 'not a number'],
  ['1234567890123456', 'too big'],
])('%s reads "%s"', (value, words) => {
  expect(toWords(value)).toBe(words);
});
