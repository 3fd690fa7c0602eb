import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { findBarriersHere } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { go, openApp, tap } from './builtApp';

const game = (page: Page) => page.frameLocator('#gameIframe');
const press = (page: Page, name: string | RegExp) => game(page).getByRole('button', { name }).tap();
const isOver = (page: Page) => page.locator('#gameIframe').waitFor({ state: 'detached' });

const play = async (page: Page) => {
  await tap(page, /Quartz Harbor/);
  await page.getByRole('dialog').getByRole('button', { name: 'Play' }).tap();
  await press(page, 'Play for $1.00');
  await game(page).getByText('Cart Purge Confirmation').waitFor();
};

it('sells an instant game at the terminal, and the cart only gives way to it when the player agrees', async () => {
  const page = await openApp('#game/powerball/wizard/1', undefined, inject('venueAppUrl'));
  await tap(page, 'Quick Pick');
  await tap(page, 'Continue');
  await tap(page, 'Save');
  await signIn(page);
  await page.getByRole('heading', { name: 'Shopping Cart' }).waitFor();
  const cart = page.getByRole('button', { name: 'Shopping cart' });
  await go(page, '#game/einstants/catalog');

  await play(page);
  await press(page, 'No');
  await isOver(page);
  await expect.poll(() => cart.innerText()).toContain('1');

  await play(page);
  await press(page, 'Yes');
  const result = game(page).getByText(/Three of a kind|Not this time/);
  await result.waitFor();
  const hasWon = (await result.innerText()) === 'Three of a kind: $2.00!';
  await press(page, 'Close');
  await isOver(page);
  await expect.poll(() => cart.innerText()).not.toContain('1');
  expect(await findBarriersHere(page)).toEqual([]);
  await go(page, '#player/balance');
  await page.getByText(hasWon ? '$209.32' : '$207.32').waitFor();
});
