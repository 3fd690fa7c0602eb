import { execFileSync } from 'node:child_process';
import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { go, openApp, popup, tap } from './builtApp';
import { startShell } from './shell';

const showsHome = (page: Page) => page.getByText('Draw Games').first().waitFor();

/** The settings are there for a moment before the app reads them: those of a deployment that sends push messages. */
const switchPushesOn = () =>
  Object.defineProperty(globalThis, 'mobileapp', {
    // Runs when the page assigns its global mobileapp, and changes the assigned object itself.
    // Nothing is stored here, so reading the global back gives undefined.
    set: (app: { mobileConfig: { allowPushNotifications: boolean } }) => {
      app.mobileConfig.allowPushNotifications = true;
    },
  });

/** The app as it is built for a phone, in a shell that brings its plugins when the test says so. */
const openOnPhone = (platform: 'Android' | 'iOS', prepare?: (page: Page) => Promise<unknown>) =>
  openApp('', async (page) => {
    await page.context().grantPermissions(['geolocation']);
    await page.context().setGeolocation({ latitude: 41.5, longitude: -93.25 });
    // Matches the address of the first page alone; scripts and other files are fetched as usual.
    await page.route(inject('appUrl'), async (route) => {
      const response = await route.fetch();
      const body = (await response.text()).replace('data-platform=""', `data-platform="${platform}"`);
      await route.fulfill({ response, body });
    });
    // The function is sent to the browser as source text, so it cannot use anything its module
    // imports or declares outside it.
    await page.addInitScript(startShell, platform);
    await prepare?.(page);
  });

const log = (page: Page) => page.evaluate(() => phone.log);

it.each([
  { platform: 'Android', asks: ['asks for ACCESS_COARSE_LOCATION,ACCESS_FINE_LOCATION'] },
  { platform: 'iOS', asks: [] },
] as const)('uses the plugins of $platform, which come after its first page', async ({ platform, asks }) => {
  const page = await openOnPhone(platform, (opened) => opened.addInitScript(switchPushesOn));
  await showsHome(page);
  // The app has to show its home without any plugin, and ask nothing of the shell until they are
  // there.
  expect(await log(page)).toEqual([]);
  await page.evaluate(() => phone.plugIn());
  await expect.poll(() => log(page)).toEqual([...asks, 'uncovers']);

  await tap(page, 'Subscribe');
  await popup(page).getByText('Subscription has been enabled').waitFor();
  await tap(page, 'OK');
  await page.evaluate(() => phone.sendPush({ title: 'Jackpot', message: 'It has grown.' }));
  await page.getByText('It has grown.').waitFor();
  await tap(page, 'Close');

  await go(page, '#game/powerball/wizard/1');
  await page.getByText('How would you like to play?').waitFor();
  await page.evaluate(() => phone.followLink('https://lottery.example/powerball.html'));
  await page.getByText('Create a playslip').waitFor();
  // The link names the same game, so the change from wizard/1 to wizard/0 is what shows that it
  // was followed.
  expect(page.url()).toContain('#game/powerball/wizard/0');
  // The first press leads back to the home page, whose hash is empty; the second, at home, ends
  // the app.
  if (platform === 'Android') {
    await page.evaluate(() => phone.pressBack());
    await expect.poll(() => new URL(page.url()).hash).toBe('');
    await page.evaluate(() => phone.pressBack());
    // The permission was asked for at Subscribe, so finding it right before the end shows that the
    // shell logged nothing in between.
    expect((await log(page)).slice(-2)).toEqual(['asks for POST_NOTIFICATIONS', 'ends']);
  }

  await go(page, '#retailLocator/home');
  await tap(page, 'Use current location');
  await page.locator('.map-pin').first().tap();
  await page.getByRole('link', { name: 'Get Directions' }).first().tap();
  // The directions start at the position set for the browser, latitude first.
  expect((await log(page)).at(-1)).toMatch(/^opens .*\?saddr=41.5,-93.25&daddr=/);
});

it('follows the link that has opened the app, and the one that brings it back', async () => {
  const page = await openOnPhone('iOS', (opened) =>
    opened.addInitScript(() => {
      // Set before the app's scripts run, as the app reads it while it starts.
      globalThis.coldStartUrl = 'https://lottery.example/pick3.html';
    }),
  );
  await expect.poll(() => page.url()).toContain('#game/pick3/');
  await page.evaluate(() => {
    document.dispatchEvent(new Event('pause'));
    // The link is stored between the two events, so the app finds it on resuming.
    sessionStorage.externalUrl = 'https://lottery.example/powerball.html';
    document.dispatchEvent(new Event('resume'));
  });
  await expect.poll(() => page.url()).toContain('#game/powerball/');
});

it('signs in with a face also where the sign-in comes before the plugins', async () => {
  const page = await openOnPhone('iOS', (opened) =>
    opened.addInitScript(() => localStorage.setItem('FingerprintScanner-Enabled', 'true')),
  );
  await showsHome(page);
  await go(page, '#myAccount');
  // The sign-in must be open before the plugins arrive; the other order would not test the late
  // start of the scan.
  await popup(page).getByLabel('Email Address').waitFor();
  await page.evaluate(() => phone.plugIn());
  await expect.poll(() => log(page)).toContain('looks for a face');
});

it('lets a shell in TypeScript be compiled with no other file of the app', () => {
  const settings = '--ignoreConfig --noEmit --strict --target es2022 --module esnext --moduleResolution bundler';
  // The empty list of types keeps ambient declarations out, and is passed apart because splitting
  // the settings at spaces would not yield it. A compile error ends tsc with a failure code, on
  // which execFileSync throws and the test fails.
  execFileSync('npx', ['tsc', ...settings.split(' '), '--types', '', 'tests/shell.ts'], { stdio: 'pipe' });
});
