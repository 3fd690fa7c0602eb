/*
 * Runs two journeys through the favourites. In the first, a visitor builds a group without an
 * account, and it has to outlast a reload and become a playslip after the sign-in. In the second,
 * a player of the selling app saves wagers from the cart and from a receipt into one group, then
 * buys from it. Both compare amounts as the pages show them.
 */
import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { choose, confirmPurchase, go, openApp, pickDigits, tap, words } from './builtApp';
import { readCode } from './readCode';

/**
 * Polls until the page's main part contains the text. `words` turns line breaks into single
 * spaces, so one string can span several elements.
 */
const says = (page: Page, text: string | RegExp) => expect.poll(() => words(page)).toMatch(text);

const confirmAdded = async (page: Page) => {
  await page.getByText('Your wager is successfully added to favorites').waitFor();
  await tap(page, 'OK');
};

it("keeps a visitor's favourite on the phone, and makes a playslip of it after the sign-in", async () => {
  const page = await openApp('#myfavorites');
  await page.getByRole('link', { name: 'ADD FAVORITE' }).tap();
  await tap(page, 'Powerball');
  const add = page.getByRole('dialog').getByRole('button', { name: 'Add New Group' });
  const name = page.getByRole('textbox', { name: 'Enter the new group name' });
  await tap(page, 'Add New Group');
  await name.fill('abc');
  // The name "abc" keeps the button disabled. "Empty" can be sent, but is refused as too similar
  // to an existing group.
  expect(await add.isDisabled()).toBe(true);
  await name.fill('Empty');
  await add.tap();
  await page.getByText('Group with similar name exist.').waitFor();
  await tap(page, 'OK');
  await tap(page, 'Add New Group');
  await name.fill('Friday five');
  await add.tap();

  const picker = page.getByRole('dialog');
  // Without `exact`, "1" would also match the buttons of 10 and other numbers that contain it.
  const pick = (number: string) => picker.getByRole('button', { name: number, exact: true }).tap();
  for (const number of '12345') await pick(number);
  await picker.getByRole('button', { name: 'Select Powerball number' }).tap();
  await pick('6');
  await picker.getByRole('button', { name: 'Continue' }).tap();
  await tap(page, 'Draw Options');
  await tap(page, 'Number of Draws');
  await tap(page, /^2 DRAWS/);
  await choose(page, 'Add Power Play?', 'YES');
  // A play is $2.00 and Power Play adds $1.00, so two draws cost 2 × $3.00.
  await says(page, 'Amount: $6.00');
  await tap(page, 'Apply Changes');
  await says(page, 'Friday five $6.00 1 Games');

  await page.reload();
  await says(page, 'Friday five $6.00 1 Games');
  // The anchor matters, since "Add to Digital Playslip" contains the word too.
  await tap(page, /^Playslip/);
  const code = await readCode(page, page.getByRole('dialog').getByRole('img', { name: 'QR code' }));
  expect(code).toBe('LOT02:WPD2MYHNK0S010203040506');
  await tap(page, 'Close');
  await tap(page, 'Add to Digital Playslip');
  // The playslip was asked for before the sign-in, and has to be there afterwards without another
  // tap.
  await signIn(page);
  await says(page, 'My playslips Powerball Number of Plays: 1 play $6.00');
});

it('keeps wagers from the cart and a receipt together, and sells them again', async () => {
  const page = await openApp('#game/powerball/wizard/1', undefined, inject('sellingAppUrl'));
  await tap(page, 'Quick Pick');
  await says(page, /Numbers \d/);
  await tap(page, 'Continue');
  await tap(page, 'Save');
  await signIn(page);
  await says(page, 'Total $2.00');
  await tap(page, 'Add to favorites Powerball');
  await tap(page, 'Add New Group');
  await page.getByRole('textbox', { name: 'Enter the new group name' }).fill('Friday five');
  await page.getByRole('dialog').getByRole('button', { name: 'Add New Group' }).tap();
  await confirmAdded(page);
  // The total is checked again because saving a favourite must leave the wager in the cart.
  await says(page, 'Total $2.00');

  await go(page, '#game/pick3/wizard/1');
  await tap(page, 'Select My Numbers');
  await choose(page, 'Select Play Type', 'STRAIGHT (Exact Order)');
  await choose(page, 'Select Draw Time', 'BOTH');
  await tap(page, 'Continue');
  await pickDigits(page, '123');
  await tap(page, 'Continue');
  await tap(page, 'Buy Now');
  await confirmPurchase(page);
  await tap(page, 'Show Details');
  await tap(page, 'Add to favorites Pick 3');
  await tap(page, 'Friday five');
  await confirmAdded(page);
  await says(page, 'Pick 3 Number of Plays: 1 play $1.00');

  await go(page, '#myfavorites');
  await page.getByRole('link', { name: 'See details Friday five' }).tap();
  // Powerball for $2.00 and Pick 3 for $1.00, though one came from the cart and the other from a
  // receipt.
  await says(page, 'Games: 2 Amount: $3.00');
  await page.getByRole('listitem').filter({ hasText: 'Pick 3' }).getByRole('button', { name: 'Quick Buy' }).tap();
  await confirmPurchase(page);
  await page.getByRole('heading', { name: 'Thank You' }).waitFor();
  await go(page, '#player/mytransactions');
  // Two debits of $1.00 are the first Pick 3 purchase and the one from the favourites. The
  // Powerball wager was saved but not bought, so it adds no debit.
  await says(page, /(Debit \$1\.00 .*){2}/);
});
