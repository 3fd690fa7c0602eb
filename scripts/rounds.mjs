// Going round all pages, and counting what they leave behind.
import { readdirSync, readFileSync } from 'node:fs';
import { basename } from 'node:path';
import axe from 'axe-core';
import { root } from './setup.mjs';

/**
 * The pages that a signed-in player can open, each with a text that shows that it is there. Every feature names its own
 * in a `rounds.json`. A page that only the one before it leads to also names what is tapped there: [text, …selectors].
 * A list of [page, text] may name a page again, for what a tap brings there.
 */
const pagesIn = (name) =>
  readdirSync(`${root}/site`, { recursive: true })
    .filter((file) => basename(file) === name)
    .sort()
    .map((file) => JSON.parse(readFileSync(`${root}/site/${file}`, 'utf8')))
    .flatMap((pages) => (Array.isArray(pages) ? pages : Object.entries(pages)));

export const pages = pagesIn('rounds.json');
/** Those that only the app of a shop has. */
export const venuePages = pagesIn('venueRounds.json');

const home = pages.find(([route]) => route === '');

/** Runs in the page: asking from outside at each step would leave more behind than the app does. */
const visit = async (pages) => {
  const isShown = (route, text) =>
    location.hash.slice(1) === route &&
    document.getElementById('container').textContent.toLowerCase().includes(text.toLowerCase());

  for (const [route, sign] of pages) {
    const [text, ...taps] = [sign].flat();
    const latest = performance.now() + 30_000;
    for (const selector of taps) document.querySelector(selector).click();
    if (!taps.length) location.hash = route;
    while (!isShown(route, text)) {
      if (performance.now() > latest) throw new Error(`"${text}" does not appear on #${route}, but #${location.hash}`);
      await new Promise(requestAnimationFrame);
    }
  }
};

/** Ends at home. */
export const visitAllPages = (page, all = pages) => page.evaluate(visit, [...all, home]);

/** For two browsers side by side. What is tapped on a page stays with it. */
export const halvesOf = (all) => {
  const isOpened = ([, sign]) => !Array.isArray(sign) || sign.length === 1;
  const middle = all.findIndex((entry, index) => index >= all.length / 2 && isOpened(entry));
  return [all.slice(0, middle), all.slice(middle)];
};

/** Runs in the page: all that moves has come to its end, but for what never ends. The guard against a double tap moves nothing. */
export const comeToRest = () => {
  const isEndless = ({ effect }) => effect?.getComputedTiming().endTime === Number.POSITIVE_INFINITY;
  const isGuard = ({ effect }) => effect?.getKeyframes().some((frame) => 'pointerEvents' in frame);
  const moving = document.getAnimations().filter((animation) => !isEndless(animation) && !isGuard(animation));
  return Promise.allSettled(moving.map(({ finished }) => finished));
};

/** Runs in the page. Zooming is up to the phone's settings. */
const examine = async () => {
  const { violations } = await globalThis.axe.run({ rules: { 'meta-viewport': { enabled: false } } });
  return violations.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${location.hash} ${help}: ${html}`));
};

/** What keeps out people who cannot see the page, or not well, or who use it by keys. */
export const findBarriersHere = async (page) => {
  if (!(await page.evaluate(() => 'axe' in globalThis))) await page.evaluate(axe.source);
  await page.evaluate(comeToRest);
  return page.evaluate(examine);
};

/** Runs in the page: what stands below its end cannot be scrolled to. */
const findCutOff = () => {
  const { scrollHeight, clientHeight } = document.getElementById('pageContent');
  return scrollHeight > clientHeight + 1 ? [`${location.hash} is cut off at its lower end`] : [];
};

/** Runs in the page. */
const links = () => [...document.querySelectorAll('a[href^="#"]')].map((link) => link.getAttribute('href'));

/** Runs in the page: home is shown where no route takes an address. */
const followToNowhere = async (addresses) => {
  const nowhere = [];
  for (const address of addresses) {
    // From home, a page whose code is still on its way would look like one that leads there.
    location.hash = 'player/responsibleGaming';
    while (document.getElementById('widgetContainer')) await new Promise(requestAnimationFrame);
    location.hash = address;
    for (let frame = 0; frame < 6; frame++) await new Promise(requestAnimationFrame);
    if (document.getElementById('widgetContainer')) nowhere.push(`${address} leads home`);
  }
  return nowhere;
};

/** The same on a round of these pages, and the links that stand on them, one of each kind. */
export const examinePages = async (page, some) => {
  const faults = [];
  const addresses = {};
  for (const entry of some) {
    await page.evaluate(visit, [entry]);
    faults.push(...(await findBarriersHere(page)));
    faults.push(...(await page.evaluate(findCutOff)));
    for (const address of await page.evaluate(links)) addresses[address.replaceAll(/\d+/g, '0')] = address;
  }
  return { faults, addresses };
};

/** The addresses that no page answers. */
export const findDeadLinks = (page, { '#': _none, ...addresses }) =>
  page.evaluate(followToNowhere, Object.values(addresses));

/** Runs in the page before the app: notes the timers that are still to come, and when. Those that repeat never end. */
export const countTimers = () => {
  const waiting = new Map();
  globalThis.waitingTimers = waiting;
  const { setTimeout, setInterval, clearTimeout, clearInterval } = globalThis;
  globalThis.setTimeout = (handler, wait = 0, ...values) => {
    const run = () => {
      waiting.delete(id);
      handler(...values);
    };
    const id = setTimeout(run, wait);
    waiting.set(id, performance.now() + wait);
    return id;
  };
  globalThis.setInterval = (...values) => {
    const id = setInterval(...values);
    waiting.set(id, Number.POSITIVE_INFINITY);
    return id;
  };
  globalThis.clearTimeout = (id) => {
    waiting.delete(id);
    clearTimeout(id);
  };
  globalThis.clearInterval = (id) => {
    waiting.delete(id);
    clearInterval(id);
  };
};

/** Runs in the page. What is set for later than in a minute belongs to the app, and not to what it has begun last. */
const letTimersRun = async () => {
  const waiting = globalThis.waitingTimers;
  const latest = performance.now() + 60_000;
  const begun = [...waiting.keys()].filter((id) => waiting.get(id) < latest);
  while (begun.some((id) => waiting.has(id))) await new Promise(requestAnimationFrame);
};

/** All that the page has put off has had its turn: a sign-in goes on for seconds after it, however quick the machine is. */
export const endWhatIsPutOff = (page) => page.evaluate(letTimersRun);

/** What the page holds on to, after everything unused has been given back. */
export const countHeld = async (page) => {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('HeapProfiler.collectGarbage');
  await devtools.send('Performance.enable');
  const { metrics } = await devtools.send('Performance.getMetrics');
  await devtools.detach();
  const metric = (name) => metrics.find((entry) => entry.name === name).value;
  return {
    timers: await page.evaluate(() => globalThis.waitingTimers.size),
    subscriptions: await page.evaluate(() => JSON.parse(sessionStorage.getItem('subscribedEvents')).length),
    listeners: metric('JSEventListeners'),
    elements: metric('Nodes'),
    megabytes: metric('JSHeapUsedSize') / 2 ** 20,
  };
};
