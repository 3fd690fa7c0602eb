/*
 * Takes a new player through a day, from registration to a won Keno ticket, and checks that
 * balance, points and ticket agree with the account's history. The steps share one page and one
 * account, so their order counts: the player signs in and pays in before anything is bought or
 * sent. The mock's own schedule and results tell beforehand which numbers will be drawn, so the
 * ticket wins by design and not by luck.
 */
import type { Page } from 'playwright-core';
import { resultsOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/results';
import { nextDraw } from 'site/externalServices/qb/js/mock/api/v1/draw-games/draws/schedule';
import { rulesOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { expect, inject, it } from 'vitest';
import { buyKenoTicket, go, openApp, popup, tap, words } from './builtApp';
import { fillRegistration, signInAgain } from './newPlayer';

/** A draw has just been. */
const morning = Date.parse('2026-03-04T15:00:10Z');
/**
 * The first draw after `morning` and its numbers. The page's clock is set to the same moment, so
 * the ticket bought in the test is for this draw.
 */
const draw = nextDraw('keno', morning);
const [{ primary }] = resultsOf(rulesOf('keno'), draw.number);

const register = async (page: Page) => {
  await fillRegistration(page);
  await tap(page, 'Complete Registration');
  await page.getByRole('heading', { name: 'Welcome Ana' }).waitFor();
  await tap(page, 'OK');
  // Starts the app afresh, so that the player also has to get in by an ordinary login.
  await page.reload();
  await tap(page, 'Login');
  await signInAgain(page);
};

const payIn = async (page: Page) => {
  await go(page, '#prepaidCard');
  await page.getByLabel('Enter a card ID').fill('738264917305');
  await tap(page, 'Submit Card');
  await popup(page).getByText('has been submitted').waitFor();
  await tap(page, 'OK');
};

const sendGift = async (page: Page) => {
  await go(page, '#gavrels/send');
  await page.getByLabel("Enter receiver's name").fill('Bo');
  await page.getByLabel('Enter an email address').fill('bo@example.com');
  await tap(page, 'Next');
  await page.getByText('$10', { exact: true }).tap();
  await tap(page, 'Review and send');
  await tap(page, 'Send Gavrel now');
  await tap(page, 'Back to Gavrel page');
  await page.getByRole('list', { name: 'Sent Gavrels' }).getByText('$10.00').waitFor();
};

const playInstantGame = async (page: Page) => {
  await go(page, '#game/einstants/catalog');
  await tap(page, /Quartz Harbor/);
  await popup(page).getByRole('button', { name: 'Play' }).tap();
  const game = page.frameLocator('#gameIframe');
  await game.getByRole('button', { name: 'Confirm' }).tap();
  // Either ending will do, because the sums at the end are taken from the history, whatever the
  // game paid.
  await game.getByText(/Three of a kind|Not this time/).waitFor();
  await game.getByRole('button', { name: 'Close' }).tap();
  await page.locator('#gameIframe').waitFor({ state: 'detached' });
};

/** What the history of the account comes to, in dollars and in points. */
const sumsOf = (history: string) => {
  const sums = { money: 0, points: 0 };
  // "Credit $50.00 Debit $10.00 Credit 400 Points" comes to 40 in money and 400 in points. A debit
  // counts as negative, and the word after the amount decides which sum it goes to.
  for (const [, kind, amount, unit] of history.matchAll(/(Credit|Debit) (\$?[\d,.]+)( Points)?/g)) {
    const value = Number(amount?.replace(/[$,]/g, '')) * (kind === 'Debit' ? -1 : 1);
    sums[unit ? 'points' : 'money'] += value;
  }
  return sums;
};

it('leaves a new player after a day with what the history tells, on every page', async () => {
  const page = await openApp('', (fresh) => fresh.clock.install({ time: morning }), inject('sellingAppUrl'));
  await register(page);
  await payIn(page);
  await buyKenoTicket(page, primary.slice(0, 4));
  await sendGift(page);
  await playInstantGame(page);
  // Jumps by the time between `morning` and the draw. The page's clock has also run on during the
  // steps above, so it lands a little past the draw.
  await page.clock.fastForward(draw.time - morning);

  await go(page, '#player/balance');
  // While the words are not there yet this gives NaN, which fails the comparison below and lets
  // the poll go on.
  const balance = async () => Number(/Your Balance \$([\d.]+)/.exec(await words(page))?.[1]);
  // The prize is $72.00. Waiting for more than that keeps `money` from being read before the prize
  // is in the balance.
  await expect.poll(balance).toBeGreaterThan(72);
  const money = await balance();
  await go(page, '#player/rewards');
  await expect.poll(() => words(page)).toContain('My available points: 400');
  await go(page, '#player/mytransactions');
  await expect.poll(async () => sumsOf(await words(page))).toEqual({ money, points: 400 });
  await go(page, '#myTickets/tab/1');
  await expect.poll(() => words(page)).toMatch(/Today Keno .* Prize Amount: \$72\.00/);
});
