/*
 * Checks that a half-made gift, group and wager do not outlive the session of the player who began
 * them. The first player leaves all three unfinished and logs out; the second signs in on the same
 * page, without a reload, so whatever the app holds in memory would still be there to be seen. The
 * two helpers each wait until the app has taken the input in.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { go, openApp, tap } from './builtApp';

const receiver = 'Enter an email address';
const group = 'Enter the Group Name';
const filledBalls = (page: Page) => page.locator('[data-ball]:not(:empty)');

const signInAs = async (page: Page, player: string) => {
  await tap(page, 'Login');
  await signIn(page, { player });
};

/**
 * Goes one step past the receiver's form, so the name and address have been accepted by the app
 * and are not just text in a field.
 */
const beginGift = async (page: Page) => {
  await go(page, '#gavrels/send');
  await page.getByLabel("Enter receiver's name").fill('Robin');
  await page.getByLabel(receiver).fill('robin.quist@example.com');
  await tap(page, 'Next');
  await page.getByLabel('Enter your personal message').waitFor();
};

const beginGroup = async (page: Page) => {
  await go(page, '#player/group/create');
  await page.getByLabel(group).fill('Quist family');
  const tomorrow = new Date(Date.now() + 86_400_000).toISOString().slice(0, 10);
  await page.getByLabel('Select a Start Date').fill(tomorrow);
  await page.getByRole('radio', { name: 'Play Powerball' }).tap();
  await tap(page, 'Next');
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap();
  await tap(page, 'Quick Pick');
  // The wager has really begun once all six balls are filled; without that, finding none later
  // would prove nothing.
  await expect.poll(() => filledBalls(page).count()).toBe(6);
};

it('leaves the next player nothing of what the last one has begun', async () => {
  const page = await openApp();
  await signInAs(page, 'Demo');
  await beginGift(page);
  await beginGroup(page);
  await go(page, '#logout');
  await page.getByText('Logout Successful.').waitFor();
  await tap(page, 'OK');

  await signInAs(page, 'LowBalanceUser');
  await go(page, '#game/powerball/summary');
  // A page that is not drawn yet has no filled balls either, so the button has to be there before
  // they are counted.
  await page.getByRole('button', { name: 'Quick Pick' }).waitFor();
  expect(await filledBalls(page).count()).toBe(0);
  await go(page, '#player/group/create');
  expect(await page.getByLabel(group).inputValue()).toBe('');
  await go(page, '#gavrels/send');
  expect(await page.getByLabel(receiver).inputValue()).toBe('');
});
