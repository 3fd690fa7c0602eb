import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openApp, tap } from './builtApp';

const showsHome = (page: Page) => page.getByText('Draw Games').first().waitFor();

it('leads home from an address that makes no sense', async () => {
  const page = await openApp('#promo/50%');
  await showsHome(page);
  await page.evaluate(() => history.replaceState(null, '', '#game/powerball/wizard/undefined'));
  await page.reload();
  await showsHome(page);
  expect(new URL(page.url()).hash).toBe('');
});

it('names to testers all who hear the bus', async () => {
  const page = await openApp('#subscribedEvents');
  const topics = page.getByRole('main').getByRole('paragraph');
  await topics.first().waitFor();
  const names = (await topics.allInnerTexts()).flatMap((line) => line.replace(/.* - /, '').split(', '));
  // A name that the build does not keep becomes a letter or two.
  expect(names.filter((name) => name.length < 4 || name === 'Anonymous')).toEqual([]);
});

it('works on a phone that keeps nothing', async () => {
  const page = await openApp('', (opened) =>
    opened.addInitScript(() => {
      for (const name of ['localStorage', 'sessionStorage']) {
        const refuse = () => {
          throw new DOMException('switched off', 'SecurityError');
        };
        Object.defineProperty(window, name, { get: refuse });
      }
    }),
  );
  await showsHome(page);
});

it.each([
  ['the start', 'matchMedia'],
  ['code that loads', 'queueMicrotask'],
])('when %s fails tries again, without the kept player but with the playslips, and then says so', async (_, lacks) => {
  const page = await openApp();
  await showsHome(page);
  // The start lacks what it needs for as long as the phone has either of two things.
  await page.addInitScript((name) => {
    if (localStorage.getItem('QvappToken') || localStorage.getItem('isBroken')) {
      Object.assign(window, { [name]: undefined });
    }
  }, lacks);
  const startWith = async (kept: Record<string, string>) => {
    await page.evaluate((entries) => Object.assign(localStorage, entries), kept);
    await page.reload();
  };
  await startWith({ QvappToken: '{}', playslipHolder: '[]' });
  await showsHome(page);
  expect(await page.evaluate(() => localStorage.getItem('playslipHolder'))).toBe('[]');

  await startWith({ isBroken: 'yes' });
  await page.getByRole('alert').getByText('An error occurred').waitFor();
  await page.evaluate(() => localStorage.removeItem('isBroken'));
  await tap(page, 'Try again');
  await showsHome(page);
});

it.each([
  ['code', /index-.*\.js/],
  ['style', /index-.*\.css/],
])('offers another try of a start whose %s does not arrive', async (_, file) => {
  const page = await openApp();
  await showsHome(page);
  let isLost = true;
  await page.route(file, (route) => (isLost ? undefined : route.continue()));
  await page.reload({ waitUntil: 'commit' });
  const again = page.getByRole('link', { name: 'Try again' });
  await again.waitFor();
  isLost = false;
  await again.tap();
  await showsHome(page);
  expect(await again.count()).toBe(0);
});
