import { expect } from 'vitest';
import { countHeld, countTimers, findBarriers, visitAllPages } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { openApp, tap } from './builtApp';

/** No page of the app shuts somebody out, and rounds of all pages leave nothing behind. */
export const goRound = async (appUrl: string) => {
  const page = await openApp('', (fresh) => fresh.addInitScript(countTimers), appUrl);
  await tap(page, 'Login');
  await signIn(page);
  const held = async () => {
    const { timers, subscriptions, listeners } = await countHeld(page);
    return { timers, subscriptions, listeners };
  };

  // The first round loads the code of the pages.
  expect(await findBarriers(page)).toEqual([]);
  await visitAllPages(page);
  await page.waitForLoadState('networkidle');
  const before = await held();
  for (let round = 0; round < 2; round++) await visitAllPages(page);
  await expect.poll(held).toEqual(before);
};
