/*
 * Covers two ways into the second-chance page that are interrupted by a sign-in: one where the
 * ticket goes on afterwards, and one where the player closes the popup and the ticket must be
 * dropped. The helpers read the page from outside, counting the entries shown and the loading
 * overlays added.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { openApp, popup, tap } from './builtApp';

const countEntries = (page: Page) => page.locator('[data-qb="recent-entries"] img').count();
/** Counts from now on how often the app lies under its loading overlay. */
const countOverlays = (page: Page) =>
  page.evaluate(() => {
    // The observer goes on raising the number in this very object, so a later read through
    // globalThis gets the current count.
    const counted = { overlays: 0 };
    const isOverlay = (node: Node) => node instanceof Element && node.matches('[data-qb-selector="loader"]');
    new MutationObserver((changes) => {
      for (const { addedNodes } of changes) counted.overlays += [...addedNodes].filter(isOverlay).length;
    }).observe(document.body, { childList: true });
    Object.assign(globalThis, { counted });
  });

it('enters a scanned ticket after the sign-in, and shows the new entry when it is there', async () => {
  const page = await openApp('#secondChance');
  await tap(page, 'Submit a ticket');
  await signIn(page);
  // The entries arrive after the sign-in, so the count to compare with is taken once some are
  // there.
  await expect.poll(() => countEntries(page)).toBeGreaterThan(1);
  const before = await countEntries(page);
  await tap(page, 'Scan Ticket Barcode');
  await popup(page).getByText('Your ticket with code W#WCH27#QJL74 is in progress.').waitFor();
  // The overlay of the submission itself has to be gone before the counting starts, or its traces
  // could blur the result.
  await page.locator('[data-qb-selector="loader"]').waitFor({ state: 'detached' });
  await countOverlays(page);
  await expect.poll(() => countEntries(page)).toBe(before + 1);
  // The new entry must have appeared without covering the page even once.
  expect(await page.evaluate('counted.overlays')).toBe(0);
});

it('forgets what waited for a sign-in that was given up, and leads back from a draw to all of them', async () => {
  const page = await openApp('#secondChance');
  await tap(page, 'Submit a ticket');
  await popup(page).getByRole('button', { name: 'Close' }).tap();
  await popup(page).waitFor({ state: 'detached' });
  await tap(page, 'See all Draws & Prizes');
  await signIn(page);
  await page.getByText('$16,000.00').waitFor();
  // This sign-in came from another button, so a popup here would mean that the abandoned ticket
  // was still waiting.
  expect(await popup(page).count()).toBe(0);

  await tap(page, 'Sort');
  await tap(page, 'Highest Value of Prize');
  const prizes = () => page.locator('[data-qb="draws"] .second-chance__prize').allInnerTexts();
  expect((await prizes()).slice(0, 3)).toEqual(['$16,000.00', '$12,345.00', '$10,700.00']);
  await page.getByRole('button', { name: 'Monthly draw 103' }).tap();
  await page.getByRole('heading', { level: 1, name: 'Monthly draw 103' }).waitFor();
  await tap(page, 'Back');
  // The list is read afresh at each poll until all 11 draws are back.
  await expect.poll(prizes).toHaveLength(11);
});
