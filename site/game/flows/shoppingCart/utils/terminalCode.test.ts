/*
 * Only digits directly before a plus sign that has text after it are rewritten, once.
 */
import { expect, it } from 'vitest';
import { terminalCode } from './terminalCode';

it.each([
  ['12345+ABC', 'P12345CABC'],
  ['X9Y12+34+56', 'X9YP12C34+56'],
  ['12345+', '12345+'],
  ['ABC', 'ABC'],
])('writes %s as a terminal reads it', (requestId, code) => {
  expect(terminalCode(requestId)).toBe(`LOT02:PS${code}`);
});
