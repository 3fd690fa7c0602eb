import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openApp, tap } from './builtApp';

/** Whether the stage shows the results of a draw: of their first three tiles at least one is red. */
const showsResults = async (page: Page) =>
  page.frame('html5game')?.evaluate(() => {
    const canvas = document.querySelector('canvas') as HTMLCanvasElement;
    const brush = canvas.getContext('2d');
    return [30, 185, 333].some((x) => {
      const place = [(x / 750) * canvas.width, (214 / 870) * canvas.height] as const;
      const [red = 0, green = 0, blue = 0] = brush?.getImageData(...place, 1, 1).data ?? [];
      return red > 2 * Math.max(green, blue);
    });
  });

it('plays the next keno draw by itself, an earlier one only for who asks', async () => {
  const page = await openApp('#game/keno/home', async (fresh) => {
    await fresh.emulateMedia({ reducedMotion: 'reduce' });
    // A minute after a draw, so that none comes while the controls are tried.
    await fresh.clock.install({ time: '2026-03-04T18:01:00Z' });
  });
  const number = async () => Number(/#(\d+) in/.exec(await page.getByText('Next draw:').innerText())?.[1]);
  await page.getByRole('button', { name: 'PREVIOUS DRAW' }).and(page.locator(':enabled')).waitFor();
  await expect.poll(number).toBeGreaterThan(0);
  const awaited = await number();
  await expect.poll(() => showsResults(page)).toBe(false);

  const results = Date.parse('2026-03-04T18:04:14Z');
  await page.clock.fastForward(results - (await page.evaluate(() => Date.now())));
  await expect.poll(number).toBe(awaited + 1);
  await expect.poll(() => showsResults(page)).toBe(true);

  // The phone sleeps through the next two.
  await page.clock.fastForward('09:00');
  await expect.poll(number).toBe(awaited + 3);
  await expect.poll(() => showsResults(page)).toBe(false);
  await page.getByLabel('Draw number').fill(String(awaited - 5));
  await tap(page, 'GO');
  await expect.poll(() => showsResults(page)).toBe(true);
  await tap(page, 'WATCH LATEST DRAW');
  await expect.poll(() => showsResults(page)).toBe(false);
});
