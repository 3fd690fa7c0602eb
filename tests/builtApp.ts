import { chromium, type Page } from 'playwright-core';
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

/** The app hushes the console; the journeys hear what it would have said. */
const keepErrors = () => {
  const { error } = console;
  Object.defineProperty(console, 'error', { get: () => error, set: () => undefined });
};

/** The built app on a phone that it has never run on. The test fails when the app reports an error. */
export const openApp = async (
  route = '',
  prepare?: (page: Page) => Promise<unknown>,
  appUrl = inject('appUrl'),
): Promise<Page> => {
  const browser = await chromium.launch({ executablePath: inject('chromium') });
  const context = await browser.newContext({ viewport: inject('phone'), hasTouch: true, isMobile: true });
  const errors: string[] = [];
  context.on('console', (message) => {
    if (message.type() === 'error') errors.push(`${message.text()} ${message.location().url}`);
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
