/*
 * Follows gifts between two accounts of the built app, from sending to redeeming. Demo sends $15,
 * the receiver redeems a code and sees the money, and Demo then redeems another code, which is
 * refused the second time. One page serves the whole journey, so each player has to sign out
 * before the next signs in, and each balance builds on the steps before it.
 */
import type { Page } from 'playwright-core';
import { it } from 'vitest';
import { signIn } from '../scripts/signIn.mjs';
import { go, openApp, tap } from './builtApp';

const hasMoney = async (page: Page, amount: string) => {
  await go(page, '#player/balance');
  await page.getByRole('main').getByText(amount).waitFor();
};

const enterCode = async (page: Page, code: string) => {
  await go(page, '#gavrels');
  await page.getByRole('link', { name: "Enter an Gavrel's code" }).tap();
  await page.getByLabel('Enter your code').fill(code);
  await tap(page, 'Redeem now');
};

/**
 * Waiting for the heading keeps a caller from reading the balance before the gift has been taken.
 */
const acceptGift = async (page: Page) => {
  await tap(page, 'Accept');
  await tap(page, 'Skip');
  await page.getByRole('heading', { name: 'Received Gavrels' }).waitFor();
};

/**
 * The first OK confirms the question, the second closes the message that the logout worked; left
 * open, that message would lie over the next sign-in.
 */
const signOut = async (page: Page) => {
  await tap(page, 'navigation menu');
  await tap(page, 'Log Out');
  await tap(page, 'OK');
  await page.getByText('Logout Successful.').waitFor();
  await tap(page, 'OK');
};

const signInAs = async (page: Page, player: string) => {
  await tap(page, 'Login');
  await signIn(page, { player });
};

it('takes a gift from one player to another, once', async () => {
  const page = await openApp();
  const popup = page.getByRole('dialog');
  await signInAs(page, 'Demo');
  await go(page, '#gavrels');
  await page.getByRole('link', { name: 'Send a gift' }).tap();
  // The ampersand here and the percent sign in the message have a meaning in HTML and in
  // addresses; the review further down must show both unchanged.
  await page.getByLabel("Enter receiver's name").fill('Ann & Bo');
  await page.getByLabel('Enter an email address').fill('low.balance@example.com');
  await tap(page, 'Next');
  // Without exact, the text would also match longer amounts that contain it, such as $150.
  await page.getByText('$15', { exact: true }).tap();
  await page.getByLabel('Enter your personal message').fill('100% yours');
  await tap(page, 'Review and send');
  await popup.getByText('Ann & Bo').waitFor();
  await popup.getByText('100% yours').waitFor();
  await tap(page, 'Send Gavrel now');
  await tap(page, 'Back to Gavrel page');
  await page.getByRole('list', { name: 'Sent Gavrels' }).getByText('$15.00').waitFor();
  await hasMoney(page, '$193.32');
  await signOut(page);

  await signInAs(page, 'LowBalanceUser');
  await enterCode(page, 'GIFT0001');
  await popup.getByText('100% yours').waitFor();
  await acceptGift(page);
  await hasMoney(page, '$15.00');
  await signOut(page);

  await signInAs(page, 'Demo');
  await enterCode(page, 'A6CD92NE');
  await acceptGift(page);
  // This code is worth $5: $193.32 + $5.00 = $198.32.
  await hasMoney(page, '$198.32');
  await enterCode(page, 'A6CD92NE');
  await popup.getByText('The provided voucher has been already used or rejected.').waitFor();
});
