/*
 * Checks how long a session lives and what outlasts it: over a reload and a sign-out, up to the
 * limit of play time, and through long watching or absence. The first journey compares snapshots
 * of the local storage; the other two replace the page's clock, so that minutes and hours pass at
 * once.
 */
import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { go, openApp, popup, tap, words } from './builtApp';

const stored = (page: Page) => page.evaluate(() => ({ ...localStorage }) as Record<string, string>);

it('keeps a player signed in over a reload, and forgets the session at the sign-out', async () => {
  const page = await openApp('#playslipHolder');
  const deviceId = 'RADidedaDezAuthorizedDevices-UID';
  // Set before the sign-in, to show later that the sign-out leaves the device's id alone.
  await page.evaluate((key) => localStorage.setItem(key, '"a-phone"'), deviceId);
  await signIn(page, { remember: true });
  const header = page.getByRole('navigation').first();
  await expect.poll(() => header.innerText()).toMatch(/Demo[\s\S]*300[\s\S]*1,300/);
  await page.getByRole('heading', { level: 1, name: 'My playslips' }).waitFor();

  await page.evaluate(() => localStorage.setItem('playslipHolder', '[]'));
  await page.reload();
  await header.getByRole('button', { name: 'Demo' }).waitFor();
  // Taken after the reload, so it holds what a signed-in page really keeps.
  const before = await stored(page);

  await tap(page, 'navigation menu');
  await tap(page, 'Log Out');
  await tap(page, 'OK');
  await page.getByText('Logout Successful.').waitFor();
  await tap(page, 'OK');
  await header.getByRole('button', { name: 'Login' }).waitFor();
  const after = await stored(page);
  const gone = Object.keys(before).filter((key) => !(key in after));
  // The list is exact: a key that stays by mistake fails the test, and so does one removed too
  // many.
  expect(gone.sort()).toEqual(['QvappToken', 'RADidedaDez-playerData', 'RADidedaDez-sessionTimeout', 'loginTime']);
  expect(after).toMatchObject({ [deviceId]: '"a-phone"', playslipHolder: '[]', 'RADidedaDez-rememberMe': 'true' });
  const { oAuthToken, refreshToken } = JSON.parse(before['RADidedaDez-playerData'] ?? '{}');
  // The tokens come from the earlier snapshot and are searched for in everything left, whatever
  // the key.
  for (const token of [oAuthToken, refreshToken]) expect(JSON.stringify(after)).not.toContain(token);

  await tap(page, 'Login');
  expect(await page.getByLabel('Email Address').inputValue()).toBe('Demo');
});

/**
 * The clock is put in while the page is being prepared, since timers started earlier would run on
 * real time.
 */
const openWithClock = (route = '') => openApp(route, (page) => page.clock.install(), inject('sellingAppUrl'));

it('ends with the limit of play time, and keeps the cart for the same player alone', async () => {
  const page = await openWithClock();
  const signInAs = async (player?: string) => {
    await tap(page, 'Login');
    await signIn(page, { player });
  };
  await signInAs();
  await go(page, '#player/managelimits/2');
  // Each entry fills the field of its unit, which makes a limit of one minute in all.
  for (const [unit, value] of Object.entries({ Days: '0', Hours: '0', Minutes: '1' })) {
    await page.getByLabel(`Session Limit ${unit}`).fill(value);
  }
  await tap(page, 'Update Limits');
  await tap(page, 'Confirm');
  await expect.poll(() => words(page)).toMatch(/Session Time Left: 00:00:\d\d/);
  await go(page, '#player/session/editSessionLimits');
  await expect.poll(() => words(page)).toMatch(/^Session Limits Session Limit .*?Remaining: 00:\d\d /);
  await go(page, '#logout');
  await tap(page, 'OK');

  await signInAs();
  await go(page, '#game/powerball/wizard/1');
  await tap(page, 'Quick Pick');
  await tap(page, 'Continue');
  await tap(page, 'Save');
  const cart = (name: string) => page.getByRole('button', { name, exact: true }).waitFor();
  await cart('Shopping cart 1 items');
  // 35 seconds before the reload and 25 after it add up to the limit of 60, so the time played has
  // to survive the reload.
  await page.clock.runFor('00:35');
  await page.reload();
  await cart('Shopping cart 1 items');
  await page.clock.runFor('00:25');
  await popup(page).getByText('You have reached your session limits.').waitFor();
  await tap(page, 'OK');
  // The name is matched exactly, so a cart that still showed a number of items would not do.
  await cart('Shopping cart');

  // Another player must find the cart empty, and must not wipe it either: the first one gets the
  // item back below.
  await signInAs('LowBalanceUser');
  await cart('Shopping cart');
  await go(page, '#logout');
  await tap(page, 'OK');
  await signInAs();
  await cart('Shopping cart 1 items');
});

it('lasts as long as somebody watches keno, and tells whoever was away too long', async () => {
  const page = await openWithClock('#game/keno/home');
  await tap(page, 'My Tickets');
  await tap(page, 'LOGIN / REGISTER');
  await signIn(page);
  await expect.poll(() => words(page)).toContain('Ticket ID');
  // Twenty minutes pass with the timers firing, and the player must still be signed in at the end
  // of them.
  await page.clock.runFor('20:00');
  await tap(page, 'Pending draws');
  await expect.poll(() => words(page)).toContain('Ticket ID');
  const header = page.getByRole('navigation').first();
  await header.getByRole('button', { name: 'Demo' }).waitFor();

  await page.evaluate(() => document.dispatchEvent(new Event('deviceready')));
  // This moves the time without firing timers, as on a sleeping phone, so it is the resume event
  // that lets the app notice. Two hours are added to the test's own time, while the page's clock
  // is already 20 minutes ahead: for the page it is a jump of about 100 minutes.
  await page.clock.setSystemTime(Date.now() + 7_200_000);
  await page.evaluate(() => document.dispatchEvent(new Event('resume')));
  await popup(page).getByText('Your session has timed out.').waitFor();
  await tap(page, 'OK');
  await header.getByRole('button', { name: 'Login' }).waitFor();
});
