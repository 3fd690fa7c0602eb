import { expect, it } from 'vitest';
import { countHeld, countTimers, visitAllPages } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { openApp, tap } from './builtApp';

it('leaves nothing behind on ten rounds of all pages', async () => {
  const page = await openApp('', (fresh) => fresh.addInitScript(countTimers));
  await tap(page, 'Login');
  await signIn(page);
  const held = async () => {
    const { timers, subscriptions, listeners } = await countHeld(page);
    return { timers, subscriptions, listeners };
  };

  // The first round loads the code of the pages.
  await visitAllPages(page);
  await page.waitForLoadState('networkidle');
  const before = await held();
  for (let round = 0; round < 10; round++) await visitAllPages(page);
  await expect.poll(held, { timeout: 10_000 }).toEqual(before);
}, 120_000);
