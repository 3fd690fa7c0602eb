import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { findBarriersHere } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { go, openApp, tap } from './builtApp';

const popupWords = async (page: Page) => (await page.getByRole('dialog').innerText()).replace(/\s+/g, ' ').trim();
const answer = (page: Page, name: string) => page.getByRole('dialog').getByRole('button', { name, exact: true }).tap();

it('tells who scans a ticket whether it has won, and offers the players club', async () => {
  const page = await openApp('#menu');
  await tap(page, 'Scan my Ticket');
  await signIn(page);
  await expect.poll(() => popupWords(page)).toContain('What kind of ticket would you like to scan?');
  expect(await findBarriersHere(page)).toEqual([]);
  await answer(page, 'Scratchers');
  await answer(page, 'Check My Ticket');
  await expect
    .poll(() => popupWords(page))
    .toContain(
      'Congratulations! $5 Winner Plus Free Ticket Claim your prize at any DO Zovevor retailer. All tickets are eligible for Prizolan entry.',
    );
  await answer(page, 'Close');
  await expect.poll(() => popupWords(page)).toContain('Would you like to enter this ticket into the Players Club?');
  await answer(page, 'NO');
  await page.getByRole('dialog').waitFor({ state: 'detached' });
  await expect.poll(() => new URL(page.url()).hash).toBe('');

  await go(page, '#menu');
  await tap(page, 'Scan my Ticket');
  await answer(page, 'Draw Games');
  await answer(page, 'Check My Ticket');
  await expect.poll(() => popupWords(page)).toContain('Better luck next time!');
  expect(await popupWords(page)).not.toContain('Prizolan');
});
