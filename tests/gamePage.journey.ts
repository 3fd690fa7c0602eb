import type { Page } from 'playwright-core';
import { expect, inject, it } from 'vitest';
import { openApp } from './builtApp';

const gamePage = 'eInstanceWraper.html';
const reveals = 'site/packages/cms/mock/en/1.0.0/content/dam/einstants/reveals';

/** The scripts of games that were fetched from now on. */
const fetchedScripts = (page: Page) => {
  const scripts: string[] = [];
  page.context().on('requestfinished', (request) => {
    if (/(Pindle|game)\.js/.test(request.url())) scripts.push(request.url());
  });
  return scripts;
};

/** Runs in a page: has the game page in a frame, tells it what to load, and gives what it says then. */
const playIn = ({ files: [url = '', ...assetsToEmbed], patience = 30_000 }: { files: string[]; patience?: number }) =>
  new Promise<unknown>((resolve) => {
    const frame = document.createElement('iframe');
    const launch = { assetsToEmbed, configObject: { targetDivId: 'game_div_id', urlGameFolder: '' } };
    const tell = () => frame.contentWindow?.postMessage(launch, '*');
    addEventListener('message', ({ data }) => (data.pindle2Init ? tell() : resolve(data)));
    frame.addEventListener('load', () => {
      tell();
      setTimeout(resolve, patience, 'nothing');
    });
    frame.src = url;
    document.body.append(frame);
  });

it('loads what the app says, but no script from a host that is not the deployment’s', async () => {
  // The browser reports every script that it refuses.
  const hushed = async (opened: Page) => opened.context().removeAllListeners('console');
  const page = await openApp('', hushed);
  const scripts = fetchedScripts(page);
  const play = (host: string) =>
    page.evaluate(playIn, {
      files: [gamePage, `${host}${reveals}/pindle/Pindle.js`, `${host}${reveals}/480-498/game.js`],
    });
  // The kit runs, and refuses to go on without a sign-in.
  expect(await play('')).toMatchObject({ data: { errorCode: '20782' } });
  expect(scripts).toHaveLength(2);
  expect(await play('http://elsewhere.test/')).toMatchObject({ data: { errorCode: 'GENERIC' } });
  expect(scripts).toHaveLength(2);
});

it('is told nothing by a site that shows it in a frame, or opens it', async () => {
  // The browser lets no site on the net show one on this machine: here both are on the net.
  const [app, foreign] = ['http://app.test/', 'http://foreign.test/'];
  const page = await openApp('', async (opened) => {
    const context = opened.context();
    await context.route(`${foreign}**`, (route) => route.fulfill({ contentType: 'text/html', body: '<body></body>' }));
    await context.route(`${app}**`, async (route) => {
      const response = await route.fetch({ url: route.request().url().replace(app, inject('appUrl')) });
      await route.fulfill({ response });
    });
  });
  const scripts = fetchedScripts(page);
  const files = [`${app}${reveals}/pindle/Pindle.js`, `${app}${reveals}/480-498/game.js`];
  await page.goto(app);
  expect(await page.evaluate(playIn, { files: [gamePage, ...files] })).not.toBe('nothing');
  expect(scripts.splice(0)).toHaveLength(2);

  await page.goto(foreign);
  expect(await page.evaluate(playIn, { files: [app + gamePage, ...files], patience: 3000 })).toBe('nothing');
  const opening = page.waitForEvent('popup');
  await page.evaluate((url) => Object.assign(globalThis, { opened: window.open(url) }), app + gamePage);
  const popup = await opening;
  await popup.waitForLoadState();
  await page.evaluate((assetsToEmbed) => {
    const { opened } = globalThis as unknown as { opened: Window };
    opened.postMessage({ assetsToEmbed, configObject: {} }, '*');
  }, files);
  await popup.evaluate(() => new Promise((resolve) => setTimeout(resolve, 500)));
  expect(scripts).toEqual([]);
  // The app in it may still be loading.
  await page.context().unrouteAll({ behavior: 'ignoreErrors' });
});
