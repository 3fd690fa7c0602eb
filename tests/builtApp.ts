import { chromium, type Locator, type Page } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';

declare module 'vitest' {
  interface ProvidedContext {
    appUrl: string;
    /** Of the app that sells wagers, in the place of making playslips. */
    sellingAppUrl: string;
    /** Of the app in a shop, where a terminal sells. */
    venueAppUrl: string;
    chromium: string | undefined;
    phone: { width: number; height: number };
  }
}

/**
 * The app hushes the console; the journeys hear what it would have said. Older browsers let a frame speak that is gone:
 * nobody misses its pictures.
 */
const keepErrors = () => {
  const { error } = console;
  const get = () => (window.closed ? () => undefined : error);
  Object.defineProperty(console, 'error', { get, set: () => undefined });
};

/** How older browsers say that a stranger's window was told nothing. */
const refusal = "does not match the recipient window's origin";

/** The built app on a phone that it has never run on. The test fails when the app reports an error. */
export const openApp = async (
  route = '',
  prepare?: (page: Page) => Promise<unknown>,
  appUrl = inject('appUrl'),
): Promise<Page> => {
  // A picture that is left before it has come into view would keep its page, in older browsers.
  const args = ['--blink-settings=lazyLoadEnabled=false'];
  const browser = await chromium.launch({ executablePath: inject('chromium'), args });
  const context = await browser.newContext({ viewport: inject('phone'), hasTouch: true, isMobile: true });
  const errors: string[] = [];
  context.on('console', (message) => {
    const text = message.text();
    if (message.type() === 'error' && !text.includes(refusal)) errors.push(`${text} ${message.location().url}`);
  });
  context.on('weberror', (error) => errors.push(String(error.error())));
  onTestFinished(async () => {
    await browser.close();
    expect(errors).toEqual([]);
  });
  await context.addInitScript(keepErrors);
  const page = await context.newPage();
  page.setDefaultTimeout(30_000);
  await prepare?.(page);
  await page.goto(appUrl + route);
  return page;
};

export const tap = (page: Page, name: string | RegExp) => page.getByRole('button', { name }).tap();

export const go = (page: Page, route: string) => page.evaluate((hash) => location.assign(hash), route);

export const popup = (page: Page) => page.getByRole('dialog');

/** What a player reads there. */
export const wordsIn = async (place: Locator) => (await place.innerText()).replace(/\s+/g, ' ').trim();
export const words = (page: Page) => wordsIn(page.getByRole('main'));

/** Answers one of the questions of a wizard's step. */
export const choose = (page: Page, question: string, answer: string) =>
  page.getByRole('group', { name: question }).getByText(answer, { exact: true }).tap();

export const pickDigits = async (page: Page, digits: string) => {
  for (const digit of digits) await popup(page).getByRole('button', { name: digit, exact: true }).tap();
  await popup(page).getByRole('button', { name: 'Continue' }).tap();
};

export const confirmPurchase = async (page: Page) => {
  await popup(page).getByText('I certify').tap();
  await popup(page).getByRole('button', { name: 'CONFIRM PURCHASE' }).tap();
};

/** A play for $2.00, from the wizard's first step. */
export const buildPickThree = async (page: Page) => {
  await tap(page, 'Select My Numbers');
  await tap(page, 'Continue');
  await pickDigits(page, '123');
  await tap(page, 'Continue');
  await choose(page, 'Amount per Play', '$1.00');
  await choose(page, 'Vexa Match?', 'YES');
};

/** Four numbers for the coming draw, for a dollar. */
export const buyKenoTicket = async (page: Page, numbers: readonly string[]) => {
  await go(page, '#game/keno/wizard/1');
  await choose(page, 'How many spots', '4');
  await tap(page, 'Select My Numbers');
  for (const number of numbers) await popup(page).getByRole('button', { name: number, exact: true }).tap();
  await popup(page).getByRole('button', { name: 'Continue' }).tap();
  await tap(page, 'BUY NOW');
  await popup(page).getByText('I certify').tap();
  await popup(page).getByRole('button', { name: 'BUY NOW' }).tap();
  await page.getByText(/Watch Draw/i).waitFor();
};
