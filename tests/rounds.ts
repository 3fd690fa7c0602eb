import type { Page } from 'playwright-core';
import { expect } from 'vitest';
import {
  countHeld,
  countTimers,
  endWhatIsPutOff,
  examinePages,
  findDeadLinks,
  halvesOf,
  pages as pagesOfAll,
  visitAllPages,
} from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { go, openApp, tap } from './builtApp';

type Pages = typeof pagesOfAll;

const openSignedIn = async (appUrl: string) => {
  const page = await openApp('', (fresh) => fresh.addInitScript(countTimers), appUrl);
  await tap(page, 'Login');
  await signIn(page);
  return page;
};

/** An instant game runs in a frame of its own. */
const playGame = async (page: Page) => {
  await go(page, '#game/einstants/catalog');
  await tap(page, /Ember Drift/);
  await page.getByRole('dialog').getByRole('button', { name: 'Try' }).tap();
  await page.frameLocator('#gameIframe').getByRole('button', { name: 'Close' }).tap();
  await page.locator('#gameIframe').waitFor({ state: 'detached' });
};

const expectNoLeak = async (appUrl: string, goOnce: (page: Page) => Promise<void>) => {
  const page = await openSignedIn(appUrl);
  const count = async () => {
    const { timers, subscriptions, listeners } = await countHeld(page);
    return JSON.stringify({ timers, subscriptions, listeners });
  };
  /** What the sign-in and the last page still had under way has ended when nothing changes any more. */
  const held = async () => {
    await endWhatIsPutOff(page);
    const counts: string[] = [];
    while (counts.length < 5) {
      await page.waitForTimeout(500);
      const now = await count();
      if (now !== counts[0]) counts.length = 0;
      counts.push(now);
    }
    return counts[0];
  };
  const goTwice = async () => {
    for (let round = 0; round < 2; round++) await goOnce(page);
  };
  // The first round loads the code of the pages; some keep what they have made for the next visit.
  await goTwice();
  const before = await held();
  await goTwice();
  await expect.poll(held).toEqual(before);
};

const expectNoFault = async (appUrl: string, halves: readonly Pages[]) => {
  const examine = async (half: Pages) => {
    const page = await openSignedIn(appUrl);
    return { page, ...(await examinePages(page, half)) };
  };
  const examined = await Promise.all(halves.map(examine));
  expect(examined.flatMap(({ faults }) => faults)).toEqual([]);
  const addresses = Object.assign({}, ...examined.map((half) => half.addresses));
  expect(await findDeadLinks((examined[0] as { page: Page }).page, addresses)).toEqual([]);
};

/**
 * No page of the app shuts somebody out, every link leads somewhere, and rounds of all pages leave nothing behind. Four
 * browsers share the way.
 */
export const goRound = async (appUrl: string, pages: Pages = pagesOfAll) => {
  const halves = halvesOf(pages);
  const [first, second] = halves;
  await Promise.all([
    expectNoFault(appUrl, halves),
    expectNoLeak(appUrl, async (page) => {
      await playGame(page);
      await visitAllPages(page, first);
    }),
    expectNoLeak(appUrl, (page) => visitAllPages(page, second)),
  ]);
};
