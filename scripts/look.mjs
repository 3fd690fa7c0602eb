// Pictures of pages as a signed-in player sees them, at a phone's size, from the sources.
import { mkdirSync } from 'node:fs';
import { join } from 'node:path';
import { parseArgs } from 'node:util';
import { comeToRest } from './rounds.mjs';
import { installChromium, installPackages, root } from './setup.mjs';
import { demo, signIn } from './signIn.mjs';

const { positionals: routes, values: options } = parseArgs({
  allowPositionals: true,
  options: {
    player: { type: 'string', default: demo.players[0] },
    visitor: { type: 'boolean' },
    whole: { type: 'boolean' },
    size: { type: 'string', default: '390x844' },
  },
});
if (!routes.length) {
  console.log(`npm run look -- [--player ${demo.players[0]} | --visitor] [--whole] [--size 390x844] ROUTE…

Puts a picture of each route into the folder "pictures": npm run look -- home playslipHolder styleguide
--visitor leaves the player signed out; --whole shows all of a long page.`);
  process.exit(1);
}

installPackages();
const executablePath = installChromium();
const { createServer } = await import('vite');
const { chromium } = await import('playwright-core');

const folder = join(root, 'pictures');
mkdirSync(folder, { recursive: true });
const server = await createServer({ root, logLevel: 'error', server: { port: 0, open: false, hmr: false } });
await server.listen();
const browser = await chromium.launch({ executablePath });
const [width, height] = options.size.split('x').map(Number);
const page = await browser.newPage({ viewport: { width, height }, hasTouch: true, isMobile: true });

let lastRequest = 0;
let waiting = 0;
page.on('request', () => {
  waiting += 1;
});
for (const end of ['requestfinished', 'requestfailed']) {
  page.on(end, () => {
    waiting -= 1;
    lastRequest = Date.now();
  });
}

/** Drawn anew, with all that was asked for, and at rest. */
const settle = async () => {
  await page.waitForFunction(() => !document.querySelector('#pageContent .is-left'));
  while (waiting || Date.now() - lastRequest < 300) await page.waitForTimeout(50);
  for (const busy of ['[data-qb-selector="loader"]', '.skeleton:not(.styleguide__sample *)']) {
    await page.waitForFunction((selector) => !document.querySelector(selector), busy);
  }
  await page.evaluate(comeToRest);
};

/** Each visit draws its page anew: what is marked now belongs to the page that is left. */
const open = (hash) =>
  page.evaluate((wanted) => {
    if (location.hash.slice(1) === wanted) return;
    document.querySelector('#pageContent > * > *')?.classList.add('is-left');
    location.hash = wanted;
  }, hash);

try {
  await page.goto(server.resolvedUrls.local[0]);
  if (!options.visitor) {
    await page.getByRole('button', { name: 'Login' }).tap();
    await signIn(page, { player: options.player });
  }
  for (const route of routes) {
    const hash = route.replace(/^#/, '').replace(/^home$/, '');
    await open(hash);
    await settle();
    const path = join(folder, `${hash.replace(/\W+/g, '-') || 'home'}.png`);
    await page.screenshot({ path, fullPage: options.whole });
    console.log(path);
  }
} finally {
  await browser.close();
  await server.close();
}
