import type { Locator, Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { buildPickThree, choose, confirmPurchase, go, openApp, popup, tap, words } from './builtApp';

/** What the tester writes into the console. */
const setUp = (page: Page, settings: { blePeripheralMode?: boolean; terminal?: string }) =>
  page.evaluate(({ terminal = '', ...others }) => {
    const { mobileConfig } = (globalThis as unknown as { mobileapp: { mobileConfig: Record<string, object> } })
      .mobileapp;
    Object.assign(mobileConfig, others);
    Object.assign(mobileConfig.dynamicMockLoader ?? {}, { terminal });
  }, settings);

/** Notes each step that the overlay names from now on. */
const listenToSteps = async (page: Page) => {
  const steps: string[] = [];
  await page.exposeFunction('noteStep', (step: string) => steps.push(step));
  await page.evaluate(() => {
    let last = '';
    const note = () => {
      const step = document.querySelector('[data-qb-selector="loaderLabel"]')?.textContent?.trim() ?? '';
      if (step && step !== last) (globalThis as unknown as { noteStep(step: string): void }).noteStep(step);
      last = step;
    };
    new MutationObserver(note).observe(document.body, { childList: true, subtree: true, characterData: true });
  });
  return steps;
};

/** A Pick 3 play for $2.00. */
const build = async (page: Page) => {
  await go(page, '#game/pick3/wizard/1');
  await buildPickThree(page);
};

const buy = async (page: Page) => {
  await tap(page, 'Buy Now');
  await confirmPurchase(page);
};

/** The phone gives a terminal its time: it passes at once. */
const hasten = async (page: Page, end: Locator) => {
  while (!(await end.isVisible())) await page.clock.runFor(1000);
};

const expectReceipt = async (page: Page, balance: string) => {
  await page.getByRole('heading', { name: 'Thank You' }).waitFor();
  const money = () =>
    page.evaluate(() => JSON.stringify(Object.assign({}, localStorage)).match(/"balance\W+(\d+)/)?.[1]);
  await expect.poll(money).toBe(balance);
};

it('sells by a terminal, whichever side begins, and tells what stands in the way', async () => {
  const page = await openApp('#game/pick3/wizard/1', (fresh) => fresh.clock.install(), inject('venueAppUrl'));
  const steps = await listenToSteps(page);
  await build(page);
  await buy(page);
  await signIn(page);
  await expectReceipt(page, '20632');
  expect(steps.slice(steps.indexOf('Started Bluetooth Wagering'))).toEqual([
    'Started Bluetooth Wagering',
    'Peripheral Checkout started.',
    'Connected to server.',
    'Cart checkout started',
    'Checkout complete',
  ]);

  await setUp(page, { blePeripheralMode: false });
  await build(page);
  steps.length = 0;
  await buy(page);
  await expectReceipt(page, '20432');
  expect(steps.slice(steps.indexOf('Scanning for a bluetooth endpoint.'))).toEqual([
    'Scanning for a bluetooth endpoint.',
    'Trying to reserve a bluetooth endpoint.',
    'Trying to connect to the bluetooth endpoint.',
    'Writing data to the bluetooth endpoint.',
    'Reading data to the bluetooth endpoint.',
    'Disconnecting',
  ]);

  await build(page);
  for (const [terminal, text] of [
    ['absent', 'Bluetooth not connected.'],
    ['84', 'You have reached your weekly purchase limit.'],
    ['foreign', 'We have sent out your order but did not receive the confirmation'],
  ] as const) {
    await setUp(page, { terminal });
    await buy(page);
    await hasten(page, popup(page).getByText(text));
    await tap(page, 'OK');
  }
  await setUp(page, { terminal: 'silent' });
  await buy(page);
  await hasten(page, page.getByRole('heading', { name: 'Thank You' }));
  await expectReceipt(page, '20232');
});

it('has again what made room in the cart for a sale, when the app was left meanwhile', async () => {
  const page = await openApp('', undefined, inject('venueAppUrl'));
  await build(page);
  await tap(page, 'Add to Cart');
  await signIn(page);
  await page.getByRole('button', { name: 'Checkout' }).waitFor();
  await build(page);
  await choose(page, 'Vexa Match?', 'NO');
  await setUp(page, { terminal: 'absent' });
  await buy(page);
  await popup(page).getByRole('button', { name: 'Yes' }).tap();
  await page.getByText('Peripheral Checkout started.').waitFor();
  await page.reload();
  await go(page, '#cart');
  await expect.poll(() => words(page)).toContain('Total $2.00');
  await page.getByRole('button', { name: /Shopping cart 1/ }).waitFor();
});
