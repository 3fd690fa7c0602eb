import { expect, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { openApp, tap } from './builtApp';

it('buys one voucher with points, and shows it with its numbers and bars', async () => {
  const page = await openApp();
  const popup = page.getByRole('dialog');
  const open = (route: string) => page.evaluate((hash) => location.assign(hash), route);
  const words = async () => (await page.locator('#container').innerText()).replace(/\s+/g, ' ');
  await tap(page, 'Login');
  await signIn(page);
  await open('#player/rewards');
  await expect.poll(words).toContain('My available points: 300');
  await page.getByRole('link', { name: 'Create Vouchers' }).tap();
  await page.getByRole('main').getByRole('button', { name: 'Powerball' }).tap();
  await tap(page, 'Quick Pick');
  await expect.poll(words).toContain('SUBTOTAL 200 Points');

  await tap(page, 'ADD PLAY: Quick Pick');
  await expect.poll(words).toContain('SUBTOTAL 400 Points');
  await tap(page, 'Continue');
  await tap(page, 'Playslip');
  await popup.getByRole('img', { name: 'QR Code' }).waitFor();
  await popup.getByRole('button', { name: 'Close' }).tap();
  await tap(page, 'Create Voucher');
  await popup.getByText("You don't have enough amount of points").waitFor();
  await popup.getByRole('button', { name: 'Cancel' }).tap();

  await tap(page, 'Back');
  await page.getByRole('button', { name: 'Remove play' }).last().tap();
  await expect.poll(words).toContain('SUBTOTAL 200 Points');
  await tap(page, 'Continue');
  await page.getByRole('group', { name: 'Add Power Play?' }).getByText('YES').tap();
  await tap(page, 'Create Voucher');
  await popup.getByText('I certify').tap();
  await popup.getByRole('button', { name: 'CONFIRM PURCHASE' }).dblclick();
  await expect.poll(words).toContain('Thank You');
  await tap(page, 'Show Details');
  const code = /Voucher Code: (\w+)/.exec(await words())?.[1] ?? '';
  expect(code).toHaveLength(8);

  await open('#player/rewards');
  await expect.poll(words).toContain('My available points: 0');
  await page.getByRole('link', { name: 'View Vouchers' }).tap();
  const vouchers = page.getByRole('listitem').filter({ hasText: 'Issue Date' });
  await expect.poll(() => vouchers.first().innerText()).toMatch(new RegExp(`${code}[\\s\\S]*\\$3\\.00`));
  expect(await vouchers.count()).toBe(6);
  await vouchers.first().getByRole('button').tap();
  await popup.getByText('QP', { exact: true }).waitFor();
  await popup.getByText('Powerball', { exact: true }).waitFor();
  await popup.getByRole('img', { name: 'Barcode' }).waitFor();
  await popup.getByRole('button', { name: 'Close' }).tap();
  await open('#player/rewards/loyaltyHistory');
  await expect.poll(words).toContain('Debit: -300');
});
