import { expect, it } from 'vitest';
import { mobileconfig } from './MobileConfig';

it.each([
  ['96970170188811185020', '9697-017018881-118502'],
  ['96970170188811185027', '9697-017018881-1185027'],
])('writes the number of a draw ticket as it stands on the ticket: %s', (digits, written) => {
  const kind = mobileconfig.barcodes.find(({ length }) => length === digits.length);
  expect(kind?.formatter?.(digits)).toBe(written);
});
