/*
 * Buys wagers in the selling app and checks that they are charged once, even when the button is
 * tapped twice, the page is reloaded or the answer to the purchase is lost. A wager goes from the
 * wizard to the confirming popup either at once or by way of the cart, and a player who is signed
 * out signs in on the way. The proof is the receipt on the page and the balance in `localStorage`.
 * `confirm` returns before the receipt is there, so its callers wait for the heading themselves.
 */
import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { findBarriersHere } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { choose, go, openApp, pickDigits, popup, tap, words } from './builtApp';

const openSellingApp = (route: string) => openApp(route, undefined, inject('sellingAppUrl'));
const confirm = async (page: Page) => {
  // Inside this function the name hides the imported `popup` helper.
  const popup = page.getByRole('dialog');
  const button = popup.getByRole('button', { name: 'CONFIRM PURCHASE' });
  expect(await button.isDisabled()).toBe(true);
  await popup.getByText('I certify').tap();
  // Taps by coordinates skip the waiting that a locator does, so the second can land while the
  // purchase is under way. The 9 pixels put both just inside the corner of the button.
  const { x = 0, y = 0 } = (await button.boundingBox()) ?? {};
  await page.touchscreen.tap(x + 9, y + 9);
  await page.touchscreen.tap(x + 9, y + 9);
};

const pickThree = async (page: Page) => {
  await tap(page, 'Select My Numbers');
  await choose(page, 'Select Play Type', 'STRAIGHT (Exact Order)');
  await choose(page, 'Select Draw Time', 'BOTH');
  await tap(page, 'Continue');
  await pickDigits(page, '123');
  await tap(page, 'Continue');
};

const expectBalance = async (page: Page, cents: string) => {
  // The stored values are JSON text, so their quotes are escaped once the whole storage is made
  // into text again; `\W+` passes over them and the colon. The amount is in cents, and undefined
  // until one is stored.
  const balance = () =>
    page.evaluate(() => JSON.stringify(Object.assign({}, localStorage)).match(/"balance\W+(\d+)/)?.[1]);
  await expect.poll(balance).toBe(cents);
};

it('sells what was put into the cart and changed there, once', async () => {
  const page = await openSellingApp('#game/powerball/wizard/1');
  await tap(page, 'Quick Pick');
  await expect.poll(() => words(page)).toMatch(/Numbers \d/);
  await tap(page, 'ADD PLAY: Quick Pick');
  await expect.poll(() => words(page)).toContain('Number of Plays: 2');
  await tap(page, 'Continue');
  await tap(page, 'Number of Draws');
  await tap(page, /^2 DRAWS/);
  await choose(page, 'Add Power Play?', 'YES');
  await tap(page, 'Save');
  await signIn(page);
  await expect.poll(() => words(page)).toContain('Total $12.00');

  await go(page, '#game/pick3/wizard/1');
  await pickThree(page);
  await tap(page, 'Number of Draws');
  await tap(page, /^3 DRAWS/);
  await choose(page, 'Vexa Match?', 'YES');
  await tap(page, 'Add to Cart');
  // The same play costs $1.00 for one draw in the next test. Three draws make $3.00, Vexa Match
  // adds $2.00, and Powerball's $12.00 brings the cart to $17.00.
  await expect.poll(() => words(page)).toContain('Total $17.00');

  await page.getByText('Show Details').first().tap();
  expect(await findBarriersHere(page)).toEqual([]);
  await tap(page, 'Edit Ticket Pick 3');
  await tap(page, 'Continue');
  await tap(page, 'Continue');
  await expect.poll(() => words(page)).toContain('3 DRAWS');
  await tap(page, 'Number of Draws');
  await tap(page, /^1 DRAW/);
  // One draw at $1.00 plus the same $2.00 for Vexa Match.
  await expect.poll(() => words(page)).toContain('Total $3.00');
  await tap(page, 'Save');
  await expect.poll(() => words(page)).toContain('Total $15.00');
  await page.getByRole('button', { name: /Shopping cart 2/ }).waitFor();

  await tap(page, 'Checkout');
  await confirm(page);
  await page.getByRole('heading', { name: 'Thank You' }).waitFor();
  const receipt = await words(page);
  for (const item of ['Powerball Number of Plays: 2 plays $12.00', 'Pick 3 Number of Plays: 1 play $3.00']) {
    expect(receipt).toContain(item);
  }
  await page.getByText('Show Details').first().tap();
  expect(await findBarriersHere(page)).toEqual([]);
  await page.reload();
  await expect.poll(() => words(page)).toContain('There is no purchase to show here.');
  // $208.32 less one order of $15.00. Had the second tap bought again, 17832 would be left.
  await expectBalance(page, '19332');
});

it('sells a wager at once', async () => {
  const page = await openSellingApp('#game/pick3/wizard/1');
  await pickThree(page);
  await tap(page, 'Buy Now');
  await confirm(page);
  await signIn(page);
  await page.getByRole('heading', { name: 'Thank You' }).waitFor();
  expect(await words(page)).toContain('Pick 3 Number of Plays: 1 play $1.00');
});

it('sells a wager once whose answer is lost, and leads to its receipt when the app was left', async () => {
  const page = await openSellingApp('');
  const buy = async (noResponseOnWagerSubmission = false) => {
    await go(page, '#game/pick3/wizard/1');
    await pickThree(page);
    // The switch lives in the running page and a reload drops it, so each purchase sets it anew,
    // to false unless told otherwise.
    await page.evaluate(
      (failure) => {
        const { mobileapp } = globalThis as unknown as { mobileapp: { mobileConfig: { dynamicMockLoader: object } } };
        Object.assign(mobileapp.mobileConfig.dynamicMockLoader, failure);
      },
      { noResponseOnWagerSubmission },
    );
    await tap(page, 'Buy Now');
    await confirm(page);
  };
  const expectReceipt = async (balance: string) => {
    await page.getByRole('heading', { name: 'Thank You' }).waitFor();
    expect(await words(page)).toContain('Pick 3 Number of Plays: 1 play $1.00');
    await expectBalance(page, balance);
  };

  await buy(true);
  await signIn(page);
  await popup(page).getByText('Retry Wager?').waitFor();
  await tap(page, 'Cancel');
  await popup(page).getByText('Please check your transaction history').waitFor();
  await go(page, '#logout');
  await page.getByText('Logout Successful.').waitFor();
  await page.reload();
  await buy();
  await signIn(page);
  await expectReceipt('20732');

  await buy(true);
  await popup(page).getByText('Retry Wager?').waitFor();
  await page.reload();
  // This is $1.00 less than 20732, so the wager whose answer was lost is charged once, and the
  // reload adds no second sale.
  await expectReceipt('20632');
});
