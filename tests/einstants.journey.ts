/*
 * Follows a visitor who tries an instant game until the free tries run out, then signs in and buys
 * the same game. The game runs in an iframe, so `game` and `press` reach into that frame, while
 * `isOver` waits in the page around it until the frame is gone.
 */
import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { findBarriersHere } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { openApp, tap } from './builtApp';

const game = (page: Page) => page.frameLocator('#gameIframe');
const press = (page: Page, name: string | RegExp) => game(page).getByRole('button', { name }).tap();
const isOver = (page: Page) => page.locator('#gameIframe').waitFor({ state: 'detached' });

it('lets a visitor try a game, and a player buy it', async () => {
  const page = await openApp('#game/einstants/catalog', undefined, inject('sellingAppUrl'));
  await tap(page, /Velvet Canyon/);
  // A locator looks its element up at each use, so this one also serves for the dialogs opened
  // later.
  const details = page.getByRole('dialog');
  await details.getByText('Win up to $50,000.00').waitFor();
  expect(await findBarriersHere(page)).toEqual([]);
  await details.getByRole('button', { name: 'Try' }).tap();
  // `Try` began the first, so three presses ask for a fourth, and then the notice of the limit has
  // to come.
  for (const _ of ['second', 'third', 'fourth']) await press(page, 'Try again');
  await page.getByText('You have reached the limit of free tries.').waitFor();
  await isOver(page);
  await tap(page, 'OK');

  await tap(page, /Velvet Canyon/);
  await details.getByRole('button', { name: 'Play' }).tap();
  await signIn(page);
  await game(page)
    .getByText(/Velvet Canyon.*\$5\.00/)
    .waitFor();
  // The sign-in came between `Play` and the game, and must not leave a second game frame behind.
  expect(page.frames().filter((frame) => frame.url().includes('eInstanceWraper'))).toHaveLength(1);
  await press(page, /Confirm|Yes/);
  await press(page, 'Close');
  await isOver(page);
  expect(page.url()).toContain('#game/einstants/catalog');

  // No sign-in follows `Play` this time: the session has to outlast the reload.
  await page.reload();
  await tap(page, /Velvet Canyon/);
  await details.getByRole('button', { name: 'Play' }).tap();
  await game(page).getByRole('heading', { name: 'Velvet Canyon' }).waitFor();
});
