import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { openApp, tap } from './builtApp';

const stored = (page: Page) => page.evaluate(() => ({ ...localStorage }) as Record<string, string>);

it('keeps a player signed in over a reload, and forgets the session at the sign-out', async () => {
  const page = await openApp('#playslipHolder');
  const deviceId = 'RADidedaDezAuthorizedDevices-UID';
  await page.evaluate((key) => localStorage.setItem(key, '"a-phone"'), deviceId);
  await signIn(page, { remember: true });
  const header = page.getByRole('navigation').first();
  await expect.poll(() => header.innerText()).toMatch(/Demo[\s\S]*300[\s\S]*1,300/);
  await page.getByRole('heading', { level: 1, name: 'My playslips' }).waitFor();

  await page.evaluate(() => localStorage.setItem('playslipHolder', '[]'));
  await page.reload();
  await header.getByRole('button', { name: 'Demo' }).waitFor();
  const before = await stored(page);

  await tap(page, 'navigation menu');
  await tap(page, 'Log Out');
  await tap(page, 'OK');
  await page.getByText('Logout Successful.').waitFor();
  await tap(page, 'OK');
  await header.getByRole('button', { name: 'Login' }).waitFor();
  const after = await stored(page);
  const gone = Object.keys(before).filter((key) => !(key in after));
  expect(gone.sort()).toEqual(['QvappToken', 'RADidedaDez-playerData', 'RADidedaDez-sessionTimeout', 'loginTime']);
  expect(after).toMatchObject({ [deviceId]: '"a-phone"', playslipHolder: '[]', 'RADidedaDez-rememberMe': 'true' });
  const { oAuthToken, refreshToken } = JSON.parse(before['RADidedaDez-playerData'] ?? '{}');
  for (const token of [oAuthToken, refreshToken]) expect(JSON.stringify(after)).not.toContain(token);

  await tap(page, 'Login');
  expect(await page.getByLabel('Email Address').inputValue()).toBe('Demo');
});
