import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { confirmPurchase, go, openApp, tap } from './builtApp';

const buy = async (page: Page) => {
  await go(page, '#game/pick3/wizard/1');
  await tap(page, 'Quick Pick');
  await page.getByText('Select Play Type').waitFor();
  await tap(page, 'Continue');
  await page.getByText('Cost per Play').waitFor();
  await tap(page, 'Continue');
  await tap(page, 'Buy Now');
  await confirmPurchase(page);
  await page.getByRole('heading', { name: 'Thank You' }).waitFor();
};

it('records purchases at a terminal for testers, whatever page they are made on', async () => {
  const page = await openApp('', undefined, inject('venueAppUrl'));
  await tap(page, 'Login');
  await signIn(page);
  await go(page, '#bleIntegratedModeTest');
  await tap(page, 'Start Test');
  await buy(page);
  await buy(page);
  await go(page, '#bleIntegratedModeTest');
  await tap(page, 'Display Test Summary');
  const summary = await page.getByRole('region', { name: 'Test Summary' }).innerText();
  expect(summary).toMatch(/Total Iterations\s+: 2\s+Success Count\s+: 2\s/);
  expect(await page.getByRole('button', { name: 'Start Test' }).isDisabled()).toBe(true);
});
