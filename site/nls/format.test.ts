/*
 * Pins down how `format` puts values into numbered places, including what it leaves alone.
 */
import { format } from 'site/nls/format';
import { expect, test } from 'vitest';

// Values count from 0, so 7 goes to "{0}" and "one" to "{1}". In the last row, "$&" would turn
// into the matched place if it were passed to `replace` as a plain string.
test.each([
  ['each value in its place', 'From {1} to {0}', [7, 'one'], 'From one to 7'],
  ['only the first of two equal places', '{0} and {0}', ['a'], 'a and {0}'],
  ['a place without a value stays', '{0} of {1}', [3], '3 of {1}'],
  ['the value as it stands', 'You won {0}', ['$& $1'], 'You won $& $1'],
])('fills in %s', (_, text, values, filled) => {
  expect(format(text, ...values)).toBe(filled);
});
