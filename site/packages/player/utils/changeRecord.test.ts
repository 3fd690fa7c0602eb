/*
 * Looks for the loader during both the read and the write of one change, to prove that the wait
 * spans them.
 */
import { signIn } from 'tests/player';
import { expect, it } from 'vitest';
import { changeRecord } from './changeRecord';

it('shows one wait from the reading to the end of the writing', async () => {
  signIn();
  const seen: (Element | null)[] = [];
  const lookOn = async (record: string) => {
    // Gives the loader a frame to appear before looking.
    await new Promise(requestAnimationFrame);
    seen.push(document.querySelector('[data-qb-selector="loader"]'));
    return record;
  };
  await changeRecord({ read: () => lookOn('as it was'), write: lookOn }, () => 'changed');
  expect(seen).toEqual([expect.any(Element), seen[0]]);
});
