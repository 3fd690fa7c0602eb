// Measures the built app beside a blank page, on a processor slowed four times. Fails when a figure is missed.
import { writeFile } from 'node:fs/promises';
import { installChromium, installPackages } from './setup.mjs';

installPackages();
const executablePath = installChromium();
const { chromium } = await import('playwright-core');
const { serveBuiltApp } = await import('./builtApp.mjs');
const { signIn } = await import('./signIn.mjs');
const { countHeld, countTimers, endWhatIsPutOff, visitAllPages } = await import('./rounds.mjs');

const runs = 9;
const median = (values) => [...values].sort((a, b) => a - b)[Math.floor(values.length / 2)];

const openPhone = async (options) => {
  const browser = await chromium.launch({ executablePath, ...options });
  const context = await browser.newContext({ viewport: { width: 390, height: 844 }, hasTouch: true, isMobile: true });
  return context.newPage();
};

/** Run in the page before anything else: `drawn` gives the time at which a frame that holds the text is on screen. */
const watch = () => {
  globalThis.isThere = (text) => document.getElementById('pageContent')?.textContent.includes(text);
  globalThis.drawn = (text) =>
    new Promise((resolve) => {
      const look = () => {
        if (!globalThis.isThere(text)) return requestAnimationFrame(look);
        const { port1, port2 } = new MessageChannel();
        port1.onmessage = () => resolve(performance.now());
        return port2.postMessage('');
      };
      requestAnimationFrame(look);
    });
  globalThis.firstPage = globalThis.drawn('Draw Games');
  globalThis.layoutShift = 0;
  new PerformanceObserver((list) => {
    for (const { value } of list.getEntries()) globalThis.layoutShift += value;
  }).observe({ type: 'layout-shift', buffered: true });
};

const timeToFirstPage = async (page, url) => {
  await page.goto(url);
  const time = await page.evaluate(() => globalThis.firstPage);
  // What the app fetches ahead must not slow the next page.
  await page.waitForTimeout(1500);
  return time;
};

/** From the tap to the next frame, as the browser reports it; longer when the page is not in that frame yet. */
const timeOfSwitch = async (page, control, text) => {
  const { x, y, width, height } = await control.boundingBox();
  await page.evaluate((awaited) => {
    globalThis.switched = new Promise((resolve) => {
      let inNextFrame = false;
      const onClick = () => {
        requestAnimationFrame(() => {
          inNextFrame = globalThis.isThere(awaited);
        });
      };
      addEventListener('click', onClick, { once: true, capture: true });
      const observer = new PerformanceObserver(async (list) => {
        const click = list.getEntries().find(({ name }) => name === 'click');
        if (!click) return;
        observer.disconnect();
        resolve(inNextFrame ? click.duration : (await globalThis.drawn(awaited)) - click.startTime);
      });
      observer.observe({ type: 'event', durationThreshold: 16 });
    });
  }, text);
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  const time = await page.evaluate(() => globalThis.switched);
  await page.waitForTimeout(700);
  return time;
};

/** Runs in the page: the copy of the scratchers that was kept there grows to as many as the platform may send. */
const fillCatalogue = () => {
  const key = 'instantTickets-catalog-items';
  const copy = JSON.parse(localStorage.getItem(key));
  const games = Array.from({ length: 1000 }, (_, index) => ({
    ...copy.games[index % copy.games.length],
    gameId: String(index),
  }));
  localStorage.setItem(key, JSON.stringify({ ...copy, games }));
};

/** From a tap on a price to the cards that are left. */
const timesOfFilter = async (page) => {
  const open = async (route, text) => {
    await page.evaluate((hash) => {
      location.hash = hash;
    }, route);
    await page.locator('#pageContent').getByText(text).first().waitFor();
  };
  const scratchers = 'game/instantTicket/home';
  await open(scratchers, 'New Games');
  await page.getByRole('status').getByText(/\d/).waitFor();
  await page.evaluate(fillCatalogue);
  await open('', 'Draw Games');
  await open(scratchers, '1000');
  await page.getByRole('button', { name: 'Filter' }).tap();
  const price = page.locator('#catalogFilters').getByText('$5', { exact: true });
  const times = [];
  for (let run = 0; run <= runs; run++) {
    times.push(await timeOfSwitch(page, price, ' of 1000'));
    await price.tap();
    await page.waitForTimeout(300);
  }
  return times;
};

const measureSpeed = async (url) => {
  const page = await openPhone();
  await page.addInitScript(watch);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: 4 });

  const times = { blank: [], home: [] };
  // The first start of all, for which the browser compiles the code, is not counted; nor is the first visit of a page.
  for (let run = 0; run <= runs; run++) {
    times.blank.push(await timeToFirstPage(page, `${url}blank.html`));
    times.home.push(await timeToFirstPage(page, url));
  }

  const button = (name) => page.getByRole('button', { name });
  const home = page.getByRole('link', { name: 'Home' }).first();
  const switches = { 'home to menu': [], 'menu to home': [], 'home to game': [], 'game to home': [] };
  for (let run = 0; run <= runs; run++) {
    switches['home to menu'].push(await timeOfSwitch(page, button('navigation menu'), 'Retailer Locator'));
    switches['menu to home'].push(await timeOfSwitch(page, home, 'Draw Games'));
    switches['home to game'].push(await timeOfSwitch(page, button('View Powerball'), 'Create a playslip'));
    switches['game to home'].push(await timeOfSwitch(page, home, 'Draw Games'));
  }
  switches['filter of 1,000 scratchers'] = await timesOfFilter(page);
  await page.context().browser().close();
  const typical = (values) => median(values.slice(1));
  return {
    blank: typical(times.blank),
    home: typical(times.home),
    switches: Object.entries(switches).map(([name, values]) => [name, typical(values)]),
  };
};

/** All that moves at the first start of all, until everything has arrived and the advertisement has slid in. */
const measureShift = async (url) => {
  const page = await openPhone();
  await page.addInitScript(watch);
  await page.goto(url);
  await page.evaluate(() => globalThis.firstPage);
  await page.waitForLoadState('networkidle');
  await page.waitForTimeout(2000);
  const shift = await page.evaluate(() => globalThis.layoutShift);
  await page.context().browser().close();
  return shift;
};

const measureGrowth = async (url) => {
  // The browser compiles code, learns how it is used and forgets both again, for as long as it runs. Where it does so at
  // the first call and for good, what grows later is the app's own.
  const page = await openPhone({
    args: ['--js-flags=--jitless --no-lazy-feedback-allocation --no-flush-bytecode'],
  });
  await page.addInitScript(countTimers);
  await page.goto(url);
  await page.getByRole('button', { name: 'Login' }).tap();
  await signIn(page);
  const settled = async () => {
    await endWhatIsPutOff(page);
    await page.waitForTimeout(2000);
    return countHeld(page);
  };
  await visitAllPages(page);
  await visitAllPages(page);
  const before = await settled();
  for (let round = 0; round < 10; round++) await visitAllPages(page);
  const after = await settled();
  await page.context().browser().close();
  return Object.fromEntries(Object.entries(after).map(([name, value]) => [name, value - before[name]]));
};

const figures = [];
const check = (name, value, limit, unit) => {
  const isMet = value <= limit;
  figures.push(isMet);
  console.log(
    `${isMet ? 'met   ' : 'MISSED'}  ${name}: ${+value.toFixed(unit ? 2 : 3)}${unit} (at most ${limit}${unit})`,
  );
};

const app = await serveBuiltApp(process.env.DEPLOYMENT);
try {
  await writeFile(
    `${app.folder}/blank.html`,
    '<!doctype html><title>Blank</title><main id="pageContent">Draw Games</main>',
  );
  const { blank, home, switches } = await measureSpeed(app.url);
  console.log(`Blank page drawn after ${Math.round(blank)} ms, home after ${Math.round(home)} ms`);
  check('Home drawn, in times of the blank page', home / blank, 4, '');
  check('Layout shift of home', await measureShift(app.url), 0.01, '');
  for (const [name, time] of switches) check(`${name}, from the tap`, time, 100, ' ms');

  const { timers, listeners, subscriptions, elements, megabytes } = await measureGrowth(app.url);
  console.log('After ten rounds of all pages there are more');
  check('timers', timers, 0, '');
  check('listeners', listeners, 0, '');
  check('subscriptions', subscriptions, 0, '');
  // Pages stay as they were left, with more or less of their replies.
  check('elements', elements, 500, '');
  check('memory', megabytes, 0.05, ' MB');
} finally {
  await app.close();
}
process.exit(figures.every(Boolean) ? 0 : 1);
