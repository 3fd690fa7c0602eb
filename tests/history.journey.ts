/*
 * Buys a short wager and a 26-draw subscription in one payment, then looks them up in each tab of
 * the history and puts both in the cart again. The steps depend on each other: the amounts found
 * later are those of the first cart, and the reordered wager stays in the cart until the copied
 * subscription joins it. Pages are read as one line of text, polled until the expected words
 * appear.
 */
import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { findBarriersHere } from '../scripts/rounds.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { confirmPurchase, go, openApp, tap } from './builtApp';

/**
 * Line breaks become single spaces, so that a pattern with .* can reach from one part of the page
 * to another; a dot does not match a line break.
 */
const words = async (page: Page) => (await page.locator('#container').innerText()).replace(/\s+/g, ' ');
const entries = (page: Page) => page.locator('[data-qb-selector="transaction-item"]');

const pickNumbers = async (page: Page) => {
  await tap(page, 'Quick Pick');
  await expect.poll(() => words(page)).toMatch(/Numbers \d/);
};

/** Two quick picks with Power Play for 2 draws, and one for a run of 26. */
const fillCart = async (page: Page) => {
  await pickNumbers(page);
  await tap(page, 'ADD PLAY: Quick Pick');
  await expect.poll(() => words(page)).toContain('Number of Plays: 2');
  await tap(page, 'Continue');
  await tap(page, 'Number of Draws');
  await tap(page, /^2 DRAWS/);
  await page.getByRole('group', { name: 'Add Power Play?' }).getByText('YES').tap();
  await tap(page, 'Save');
  // No tap on Login comes before this: saving the wager as a guest has brought up the sign-in.
  await signIn(page);
  // 2 plays for 2 draws at $3.00 each, Power Play included, make $12.00.
  await expect.poll(() => words(page)).toContain('Total $12.00');
  await go(page, '#game/megamillions/wizard/1');
  await pickNumbers(page);
  await tap(page, 'Continue');
  await tap(page, 'Number of Draws');
  await tap(page, /^26 Draws/);
  await tap(page, 'Save');
  // One play for 26 draws at $2.00 is $52.00, which joins the $12.00 already in the cart.
  await expect.poll(() => words(page)).toContain('Total $64.00');
};

/** Ends in the history, where the receipt leads. */
const checkOut = async (page: Page) => {
  await tap(page, 'Checkout');
  await confirmPurchase(page);
  await page.getByRole('link', { name: 'Transaction History' }).tap();
};

it('finds purchases again, shows what became of them, and buys them once more', async () => {
  const page = await openApp('#game/powerball/wizard/1', undefined, inject('sellingAppUrl'));
  await fillCart(page);
  await checkOut(page);

  // The locator is looked up anew at each use, so the poll below sees the new payment once it
  // heads the list.
  const payment = entries(page).first();
  await expect.poll(() => payment.innerText()).toContain('$64.00');
  await payment.tap();
  // The single payment of $64.00 is made up of both purchases, the subscription listed first.
  await expect.poll(() => words(page)).toMatch(/Amount: \$52\.00 .* Amount: \$12\.00/);
  expect(await findBarriersHere(page)).toEqual([]);

  await tap(page, 'Back');
  await page.getByRole('tab', { name: 'Games' }).tap();
  const wager = page.getByRole('link', { name: 'Game Name: Powerball' }).first();
  await expect.poll(() => wager.innerText()).toContain('$12.00');
  // The subscription has a tab of its own.
  expect(await entries(page).first().innerText()).not.toContain('Mega Millions');
  await wager.tap();
  // A quick-pick play is marked by how many numbers were picked for the player: QP5 for the five,
  // QP1 for the Power Ball.
  await expect.poll(() => words(page)).toMatch(/No\. Of Draws: 2 Wager Level Modifier: Yes .* QP5 Power Ball \d+ QP1/);
  expect(await findBarriersHere(page)).toEqual([]);

  await tap(page, 'Back');
  await page.getByRole('tab', { name: 'Orders' }).tap();
  await page.getByRole('link', { name: 'Order ID' }).first().tap();
  await page.getByRole('button', { name: 'Add to Cart Powerball' }).waitFor();
  expect(await findBarriersHere(page)).toEqual([]);
  await tap(page, 'Add to Cart Powerball');
  await expect.poll(() => words(page)).toContain('Total $12.00');
  expect(new URL(page.url()).hash).toBe('#cart');

  await go(page, '#player/mytransactions');
  await page.getByRole('tab', { name: 'Extended plays' }).tap();
  // The tap needs exactly one match, which holds while there is one such subscription. The same
  // locator counts two at the end, after the copy has been bought.
  const subscriptions = page.getByRole('link', { name: /^Mega Millions .*\$52\.00/ });
  await subscriptions.tap();
  await expect.poll(() => words(page)).toContain('Number of Draws: 26 (13 Weeks Subscription)');
  const continuousPlay = page.getByRole('switch', { name: 'Continuous Play' });
  await continuousPlay.tap();
  await page.getByText('Your subscription has been updated.').waitFor();
  expect(await findBarriersHere(page)).toEqual([]);
  // A fresh load drops what the page had in memory, so the switch can be on only if the change was
  // kept elsewhere.
  await page.reload();
  await expect.poll(() => continuousPlay.isChecked()).toBe(true);

  await tap(page, 'Copy Subscription');
  await expect.poll(() => words(page)).toMatch(/Number of Draws: 26 DRAWS .* \$52\.00/);
  await tap(page, 'Save');
  // The reordered Powerball wager is still in the cart: $12.00 + $52.00 = $64.00.
  await expect.poll(() => words(page)).toContain('Total $64.00');
  await checkOut(page);
  await page.getByRole('tab', { name: 'Extended plays' }).tap();
  await expect.poll(() => subscriptions.count()).toBe(2);
});
