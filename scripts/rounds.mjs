// Going round all pages, and counting what they leave behind.

const games = ['powerball', 'megamillions', 'cashforlife', 'lotto', 'corvixcash', 'luckyforlife'];

const home = ['', 'Draw Games'];

/** The pages that a signed-in player can open, each with a text that shows that it is there. */
const pages = [
  home,
  ['menu', 'Log Out'],
  ['menu/submenu/GamesPanelTmpl', 'Powerball'],
  ['menu/submenu/PlayerClubTmpl', 'Digital Store'],
  ['menu/submenu/PlayerZoneTmpl', 'Winners Gallery'],
  ...games.flatMap((game) => [
    [`game/${game}/wizard/0`, 'Winning Numbers:'],
    [`game/${game}/wizard/1`, 'How would you like to play?'],
    [`game/${game}/wizard/2/quickpick`, `Number of Plays: ${game === 'lotto' ? 2 : 1}`],
    [`game/${game}/wizard/3`, 'Number of Draws'],
  ]),
  ['playslipHolder', 'My playslips'],
  ['player/tandc', 'Terms and Conditions'],
  ['player/faq', 'FAQ'],
  ['player/rules', 'Official Rules'],
  ['ticketHistoryView', 'Ticket History'],
  ['pointsDrawingView', 'Urudidiv'],
  ['pointsHistoryView', 'Points History'],
  ['winnersMapView', 'Winners Maps'],
  ['player/couponsPrizesView', 'Coupons / Prizes'],
  ['player/digitalStoreView', 'Digital Store'],
];

/** Runs in the page: asking from outside at each step would leave more behind than the app does. */
const visit = async (pages) => {
  const isShown = (route, text) =>
    location.hash.slice(1) === route &&
    document.getElementById('container').textContent.toLowerCase().includes(text.toLowerCase());

  for (const [route, text] of pages) {
    const latest = performance.now() + 10_000;
    location.hash = route;
    while (!isShown(route, text)) {
      if (performance.now() > latest) throw new Error(`"${text}" does not appear on #${route}, but #${location.hash}`);
      await new Promise(requestAnimationFrame);
    }
  }
};

/** Ends at home. */
export const visitAllPages = (page) => page.evaluate(visit, [...pages, home]);

/** Runs in the page before the app: counts the timers that are still to come. */
export const countTimers = () => {
  const waiting = new Set();
  globalThis.waitingTimers = waiting;
  const { setTimeout, setInterval, clearTimeout, clearInterval } = globalThis;
  globalThis.setTimeout = (handler, ...rest) => {
    const id = setTimeout(
      (...values) => {
        waiting.delete(id);
        handler(...values);
      },
      ...rest,
    );
    waiting.add(id);
    return id;
  };
  globalThis.setInterval = (...values) => {
    const id = setInterval(...values);
    waiting.add(id);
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
