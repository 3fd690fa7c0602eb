import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import { countHeld, countTimers, findFaults, type venuePages, visitAllPages } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { go, openApp, tap } from './builtApp';

/** An instant game runs in a frame of its own. */
const playGame = async (page: Page) => {
  await go(page, '#game/einstants/catalog');
  await tap(page, /Ember Drift/);
  await page.getByRole('dialog').getByRole('button', { name: 'Try' }).tap();
  await page.frameLocator('#gameIframe').getByRole('button', { name: 'Close' }).tap();
  await page.locator('#gameIframe').waitFor({ state: 'detached' });
};

/** No page of the app shuts somebody out, every link leads somewhere, and rounds of all pages leave nothing behind. */
export const goRound = async (appUrl: string, pages?: typeof venuePages) => {
  const page = await openApp('', (fresh) => fresh.addInitScript(countTimers), appUrl);
  await tap(page, 'Login');
  await signIn(page);
  const held = async () => {
    // What the last page still had under way has ended.
    await page.waitForTimeout(2000);
    const { timers, subscriptions, listeners } = await countHeld(page);
    return { timers, subscriptions, listeners };
  };

  const goOnce = async () => {
    await playGame(page);
    await visitAllPages(page, pages);
  };

  // The first round loads the code of the pages.
  expect(await findFaults(page, pages)).toEqual([]);
  await goOnce();
  const before = await held();
  for (let round = 0; round < 2; round++) await goOnce();
  await expect.poll(held).toEqual(before);
};
