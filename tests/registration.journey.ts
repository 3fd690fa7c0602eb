/*
 * Walks through the built app as a visitor who registers and as a light player who upgrades, and
 * checks after each that the secrets typed are not left in the browser's storage. Both journeys
 * run on a fresh page and share the storage check.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { openApp, tap } from './builtApp';
import { fill, fillRegistration, newPlayer, signInAgain } from './newPlayer';

const route = (page: Page) => page.evaluate(() => location.hash);

/** What the player typed is kept nowhere. */
const expectNoTrace = async (page: Page, ...secrets: string[]) => {
  // Both storages are copied into plain objects and joined into one string, so a secret is found
  // under whatever key it lies, and inside nested records too.
  const kept = await page.evaluate(() => JSON.stringify([{ ...localStorage }, { ...sessionStorage }]));
  // The last digits of a longer number are another's.
  for (const secret of secrets) expect(kept).not.toMatch(new RegExp(`(?<!\\d)${secret}(?!\\d)`));
};

it('makes a player of a visitor, who then signs in', async () => {
  const page = await openApp();
  await fillRegistration(page);
  expect(await page.getByRole('textbox', { name: 'Your Phone Number' }).inputValue()).toBe('202-555-0123');
  await page.getByRole('button', { name: 'State Kansas' }).waitFor();
  await tap(page, 'Complete Registration');
  await page.getByRole('heading', { name: 'Welcome Ana' }).waitFor();
  await tap(page, 'OK');
  // The route may change a moment after the tap, so it is polled; an empty hash is the start page.
  await expect.poll(() => route(page)).toBe('');
  await expectNoTrace(page, '7391', newPlayer.password);

  await tap(page, 'Login');
  await tap(page, 'Register Now');
  // The form is opened a second time without a reload, so this also shows that the page's memory
  // does not bring back the first name.
  expect(await page.getByRole('textbox', { name: 'First Name' }).inputValue()).toBe('');
  await tap(page, 'Back');
  await page.reload();
  await tap(page, 'Login');
  await signInAgain(page);
});

it('makes a full player of a light one, who can pay in at once', async () => {
  const page = await openApp();
  await tap(page, 'Login');
  await signIn(page, { player: 'LightUser' });
  await page.evaluate(() => {
    location.hash = '#player/newUpgrade';
  });
  // The sign-in may still be on its way out.
  const policy = page.locator('.popup__scroll', { has: page.getByRole('heading', { name: 'Privacy Policy' }) });
  // The full height is more than the furthest possible offset, so the browser stops at the very
  // bottom of the text.
  await policy.evaluate((text) => text.scrollTo(0, text.scrollHeight));
  await tap(page, 'Accept');
  await fill(page, {
    'First Name': 'Lee',
    'Last Name': 'Light',
    'birth month': '1',
    'birth day': '31',
    'birth year': '1980',
  });
  await page.getByLabel("Don't Tell").check();
  await tap(page, 'Next');
  await fill(page, { 'Address Line 1': '1 Main St', City: 'Topeka', Zipcode: '66603', 'Social Security': '7391' });
  // Sends a key press for each digit, where fill would set the whole value at once.
  await page.getByRole('textbox', { name: 'Phone Number' }).pressSequentially('2025550123');
  await tap(page, 'Next');
  await page.getByText('Direct marketing promotions').tap();
  await page.getByRole('dialog').getByRole('button', { name: 'Close', exact: true }).tap();
  await page.getByLabel('Please accept the Terms').check();
  await tap(page, 'Confirm My Details');
  await page.getByRole('heading', { name: 'Account has been upgraded' }).waitFor();
  await tap(page, 'SET LIMITS');
  await expect.poll(() => route(page)).toBe('#player/managelimits');
  await expectNoTrace(page, '7391');

  // Only the hash changes: there is no reload and no new sign-in between the upgrade and the
  // banking page.
  await page.evaluate(() => {
    location.hash = '#player/managePayments';
  });
  await page.getByRole('heading', { name: 'Banking Options' }).waitFor();
});
