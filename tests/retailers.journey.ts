/*
 * Follows a player through the retailer locator: a refused search, a good one, the pins and cards
 * on the map, directions, filters and a search without results. The steps build on one page, so
 * each starts from the list and selection that the one before left.
 */
import type { Page } from 'playwright-core';
import { expect, it } from 'vitest';
import { openApp, tap } from './builtApp';

/**
 * Opens the options itself, so a dialog left open by an earlier search has to be closed first.
 */
const search = async (page: Page, place: string) => {
  await tap(page, 'Open Search Options');
  await page.getByRole('textbox', { name: 'Enter a ZIP code or a City name' }).fill(place);
  await page.getByRole('dialog').getByRole('button', { name: 'Find', exact: true }).tap();
};

it('leads from the menu to the shops around a place, their cards and the way to one', async () => {
  const page = await openApp();
  const main = page.getByRole('main');
  const pins = main.locator('.map-pin');
  // Locators are looked up anew at each use, so this is whichever card is active at that moment.
  const card = main.locator('.swiper-slide-active');
  const status = main.getByRole('status');

  await tap(page, 'navigation menu');
  await page.getByRole('link', { name: 'Retailer Locator' }).tap();
  await main.getByText('There are no retailers near your Current Location').first().waitFor();
  // Four digits are refused and the dialog stays open with the message, which is why it is closed
  // by hand.
  await search(page, '1234');
  await page.getByText('Please enter valid ZIP code or City name').waitFor();
  await page.getByRole('dialog').getByRole('button', { name: 'Close' }).tap();

  await search(page, '66425');
  await expect.poll(() => status.innerText()).toBe('10 Retailers');
  expect(await pins.count()).toBe(9);
  for (const pin of await pins.all()) {
    await pin.tap();
    // A pin may carry several names joined by a comma, which lets 9 pins stand for 10 retailers;
    // its first name is the card expected.
    const [name = ''] = (await pin.innerText()).split(', ');
    await card.getByRole('heading', { name }).waitFor();
  }
  await pins.first().tap();
  await card.getByRole('link', { name: '1.00 mi. away' }).waitFor();

  const box = await card.boundingBox();
  if (!box) throw new Error('There is no card.');
  // Start and end lie 20 pixels inside the card: with x 10 and width 300 the swipe goes from 290
  // to 30.
  const [left, right, middle] = [box.x + 20, box.x + box.width - 20, box.y + 20];
  await page.mouse.move(right, middle);
  await page.mouse.down();
  // The steps send moves in between, so the page sees a drag and not a single jump.
  await page.mouse.move(left, middle, { steps: 5 });
  await page.mouse.up();
  await expect.poll(() => main.locator('.map-pin[aria-pressed="true"]').innerText()).toBe('FAIRVIEW MARKET');

  await main.getByRole('button', { name: 'STATION KIOSK' }).tap();
  // The wait begins before the tap, as a window that opens sooner would be missed.
  const opened = page.waitForEvent('popup');
  await card.getByRole('link', { name: 'Get Directions' }).tap();
  // The address holds # and &, which would cut the parameter short if the link did not encode
  // them.
  expect(new URL((await opened).url()).searchParams.get('daddr')).toBe('5TH & MAIN ST #4 FAIRVIEW  66425');

  await tap(page, 'Filter');
  await tap(page, 'Tormak Keno');
  await expect.poll(() => status.innerText()).toBe('6 Retailers');
  await tap(page, 'All Games');
  await expect.poll(() => status.innerText()).toBe('3 Retailers');
  expect(await pins.count()).toBe(3);

  await tap(page, 'navigation menu');
  await page.getByRole('link', { name: 'Retailer Locator' }).tap();
  // Coming back through the menu shows all 9 pins again, so the filters are not kept.
  await expect.poll(() => pins.count()).toBe(9);
  await search(page, '00000');
  await main.getByText('There are no retailers near 00000').first().waitFor();
  await tap(page, 'Use current location');
  await expect.poll(() => status.innerText()).toBe('10 Retailers');
});
