/*
 * Buys a keno ticket and follows its numbers through the app: they are read from the wager before
 * the purchase, then compared with the ticket on display and with its pending draws. A ticket from
 * the carousel of previous draws is then bought again, and its numbers must turn up in the new
 * wager.
 */
import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { findBarriersHere } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { go, openApp, tap } from './builtApp';

const balls = async (page: Page, place: string) =>
  (await page.locator(`${place} .ball`).allInnerTexts()).map((text) => text.trim());

it('shows a keno ticket that was bought for each of its draws, and plays it again', async () => {
  const page = await openApp('', undefined, inject('sellingAppUrl'));
  await tap(page, 'Login');
  await signIn(page);
  await go(page, '#game/keno/wizard/1');
  await page.getByRole('group', { name: 'How many spots' }).getByText('4', { exact: true }).tap();
  await tap(page, 'Quick Pick');
  await page.getByRole('group', { name: 'Number of Draws' }).getByText('5', { exact: true }).tap();
  // The numbers are read just once below, so this waits until at least one ball bears a digit.
  await expect.poll(async () => (await balls(page, '[data-qb-selector="numbers"]')).join('')).toMatch(/\d/);
  const numbers = await balls(page, '[data-qb-selector="numbers"]');
  await tap(page, 'BUY NOW');
  const popup = page.getByRole('dialog');
  await popup.getByText('I certify').tap();
  await popup.getByRole('button', { name: 'BUY NOW' }).tap();
  await page.getByText(/Watch Draw/i).waitFor();

  await go(page, '#game/keno/home');
  await tap(page, 'My Tickets');
  // Slides out of view are inert, so this finds the balls of the ticket in front and not those of
  // its neighbours.
  const shown = '.keno-tickets .swiper-slide:not([inert])';
  await expect.poll(() => balls(page, shown)).toEqual(numbers);
  await tap(page, 'Pending draws');
  await page.getByText('Good luck!').first().waitFor();
  expect(await balls(page, shown)).toEqual(numbers);
  expect(await findBarriersHere(page)).toEqual([]);

  await tap(page, 'Previous Draws');
  // The slide is off to the side, so waiting for it to be in the document is enough.
  await page.locator('#previousDrawsCarouselItem1').waitFor({ state: 'attached' });
  await tap(page, 'Next slide');
  // Read before the tap on Re-Buy, which leaves the ticket for the wager.
  const other = await balls(page, shown);
  await page.locator(shown).getByText('Re-Buy').tap();
  await expect.poll(() => balls(page, '[data-qb-selector="numbers"]')).toEqual(other);
});
