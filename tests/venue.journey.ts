import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { findBarriersHere } from '../scripts/rounds.mjs';
import { buildPickThree, choose, confirmPurchase, openApp, popup, tap, words } from './builtApp';

const hour = 3_600_000;

const popupSays = (page: Page, text: string) => popup(page).getByText(text).waitFor();

it('sells to a guest until the voucher is used up, and knows the guest again', async () => {
  const page = await openApp('', undefined, inject('venueAppUrl'));
  await tap(page, 'Login');
  await tap(page, 'SCAN A NEW VOUCHER');
  await popupSays(page, 'Voucher successfully scanned');
  expect(await popup(page).innerText()).toMatch(/Your Balance:\s+\$20\.00/);
  expect(await findBarriersHere(page)).toEqual([]);

  await popup(page).getByRole('button', { name: 'Powerball' }).tap();
  await tap(page, 'Create a playslip');
  await tap(page, 'Quick Pick');
  for (let plays = 1; plays < 10; plays++) {
    await expect.poll(() => words(page)).toContain(`Number of Plays: ${plays} `);
    await tap(page, 'ADD PLAY: Quick Pick');
  }
  await tap(page, 'Continue');
  await tap(page, 'Save');
  await tap(page, 'Checkout');
  await confirmPurchase(page);
  await popupSays(page, 'Game Over');
  expect(await words(page)).toMatch(/Powerball Number of Plays: 10 plays \$20\.00.*Lotto Number of Plays: 1 play Free/);

  await tap(page, 'Use a different voucher');
  await page.getByRole('heading', { name: 'My Vouchers' }).waitFor();
  await expect.poll(() => words(page)).toMatch(/Voucher code: \d+0 .*pendingTickets.*Play/i);
  expect(await findBarriersHere(page)).toEqual([]);

  await tap(page, 'Scan a Voucher');
  await popupSays(page, '$0.75');
  await popup(page).getByRole('button', { name: 'Pick 3' }).tap();
  await tap(page, 'Create a playslip');
  await buildPickThree(page);
  await expect.poll(() => words(page)).toContain('Total $2.00');
  await tap(page, 'Buy Now');
  await confirmPurchase(page);
  await popupSays(page, "You don't have enough funds to finish the transaction, please adjust your purchase.");
  await tap(page, 'OK');
  await choose(page, 'Amount per Play', '$0.50');
  await choose(page, 'Vexa Match?', 'NO');
  await expect.poll(() => words(page)).toContain('Total $0.50');
  await tap(page, 'Buy Now');
  await confirmPurchase(page);
  await popupSays(page, 'Game Over');

  await page.reload();
  await page.getByRole('button', { name: 'manage limits' }).waitFor();
  // Nothing runs while the app is closed.
  await page.goto('about:blank');
  await page.clock.setSystemTime(Date.now() + hour);
  await page.goto(inject('venueAppUrl'));
  await popupSays(page, 'Your Balance is below $1.00');
  expect(await popup(page).innerText()).toMatch(/Your Balance:\s+\$0\.25/);
});
