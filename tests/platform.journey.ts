/*
 * Drives the built app in a browser against an in-memory platform that is answered for by the
 * app's own server. One player signs in, buys a ticket directly and another through the cart, then
 * looks at the tickets, sets a limit and opens an instant game. The page is checked at each stage,
 * and the sales and the limit are also read from the platform object itself. The stages build on
 * each other: the ticket list and the last expectation need both purchases, in that order.
 */
import { join } from 'node:path';
import type { Page } from 'playwright-core';
import { expect, it, onTestFinished } from 'vitest';
import { serveBuiltApp } from '../scripts/builtApp.mjs';
import { root } from '../scripts/setup.mjs';
import { signIn } from '../scripts/signIn.mjs';
import { buildPickThree, confirmPurchase, go, openApp, popup, tap, words, wordsIn } from './builtApp';
import { platformOverHttp } from './platform/overHttp';
import { createPlatform } from './platform/platform';

/**
 * The platform refuses a wager that comes without an `x-reported-location` header, so the browser
 * context gets a position as well as the permission to read it.
 */
const standInKansas = async (page: Page) => {
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation({ latitude: 39.05, longitude: -95.68 });
};

const openOverHttp = async () => {
  const platform = createPlatform();
  const app = await serveBuiltApp(join(root, 'tests/platform/deployment'), [platformOverHttp(platform.routes)]);
  onTestFinished(app.close);
  return { platform, page: await openApp('', standInKansas, app.url) };
};

const confirm = async (page: Page, price: string) => {
  await expect.poll(() => wordsIn(popup(page))).toContain(`Total ${price}`);
  await confirmPurchase(page);
  await page.getByRole('heading', { name: 'Thank You' }).waitFor();
  expect(await words(page)).toContain(`1 play ${price}`);
};

it('sells, shows tickets, keeps a limit and lists instant games with a platform that is not built into it', async () => {
  const { platform, page } = await openOverHttp();
  await page.getByText('$350 Million').first().waitFor();
  await tap(page, 'Login');
  await signIn(page);
  await page.getByRole('button', { name: 'Dana' }).waitFor();

  await go(page, '#game/pick3/wizard/1');
  await buildPickThree(page);
  await tap(page, 'Buy Now');
  await confirm(page, '$2.00');
  expect(platform.sold).toMatchObject([{ price: 200 }]);

  await go(page, '#game/pick3/wizard/1');
  await buildPickThree(page);
  await tap(page, 'Number of Draws');
  await tap(page, /^2 DRAWS/);
  await tap(page, 'Add to Cart');
  await tap(page, 'Checkout');
  await confirm(page, '$3.00');

  await go(page, '#myTickets');
  for (const price of ['$2.00', '$3.00']) await page.getByText(`Ticket Price: ${price}`).waitFor();

  await go(page, '#player/managelimits/1');
  await page.getByLabel('Daily purchase limit').fill('20');
  await tap(page, 'Save Changes');
  await tap(page, 'Confirm');
  await popup(page).getByText('updated').waitFor();
  // The field takes dollars and the platform keeps cents, so 20 becomes 2000.
  expect(platform.limitOf('Reserve Daily Game')).toBe(2000);
  await tap(page, 'OK');

  await go(page, '#game/einstants/catalog');
  await tap(page, /Gold Rush/);
  await popup(page).getByText('Three nuggets win.').waitFor();

  expect(platform.sold).toMatchObject([{ price: 200 }, { price: 300 }]);
});
