import { type BrowserContext, chromium, type Page } from 'playwright-core';
import { expect, inject, onTestFinished } from 'vitest';
import demo from '../site/externalServices/qb/js/mock/demo.json' with { type: 'json' };

declare module 'vitest' {
  interface ProvidedContext {
    appUrl: string;
    chromium: string | undefined;
    phone: { width: number; height: number };
  }
}

/** The app hushes the console; these tests hear what it would have said. */
const keepConsole = () => {
  const { error } = console;
  Object.defineProperty(console, 'error', { get: () => error, set: () => undefined });
};

/** A phone on which the built app has never run. A test during which it reported an error fails. */
export const openApp = async (route = ''): Promise<Page> => {
  const browser = await chromium.launch({ executablePath: inject('chromium') });
  const context: BrowserContext = await browser.newContext({ viewport: inject('phone'), hasTouch: true, isMobile: true });
  const errors: string[] = [];
  context.on('console', (message) => {
    if (message.type() === 'error') errors.push(`${message.text()} ${message.location().url}`);
  });
  context.on('weberror', (error) => errors.push(String(error.error())));
  onTestFinished(async () => {
    await browser.close();
    expect(errors).toEqual([]);
  });
  await context.addInitScript(keepConsole);
  const page = await context.newPage();
  page.setDefaultTimeout(10_000);
  await page.goto(inject('appUrl') + route);
  return page;
};

/** Fills the sign-in that is on screen. */
export const signIn = async (page: Page) => {
  const popup = page.getByRole('dialog');
  await popup.getByRole('textbox', { name: /user/i }).fill('Demo');
  await popup.getByLabel(/^password/i).fill(demo.password);
  await popup.getByRole('button', { name: /log ?in/i }).click();
};
