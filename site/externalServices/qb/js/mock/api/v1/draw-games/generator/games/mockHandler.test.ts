/*
 * Checks that generated wagers add up to the asked price exactly, or that none are returned.
 * Prices are worked out from the same rule sets that the generator uses.
 */
import { rulesOf } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import { send, startOffline } from 'tests/offline';
import { expect, it } from 'vitest';

interface Template {
  gameName: string;
  numberOfBoards: number;
}

// For 1550 in 4 places, 7 plays at 200 make 1400 and 3 of pck3 at 50 make the other 150. 4200 is
// 21 plays, too many for 2 wagers of 10 boards. 25 and 115 are no multiples of 50.
it.each([
  { price: 1000, places: 50, worth: 1000 },
  { price: 1550, places: 4, worth: 1550 },
  { price: 99_800, places: 50, worth: 99_800 },
  { price: 600, places: 1, worth: 600 },
  { price: 4200, places: 2, worth: 0 },
  { price: 25, places: 50, worth: 0 },
  { price: 115, places: 50, worth: 0 },
])('spends $price cents on wagers for $places places as a whole or not at all', async ({ price, places, worth }) => {
  startOffline();
  const { body } = await send('POST', 'https://mock/api/v1/draw-games/generator/games', {
    price,
    maxNumberOfWagers: places,
  });
  const templates: Template[] = body.wagerTemplates;
  const prices = templates.map(({ gameName, numberOfBoards }) => rulesOf(gameName).basePrice * numberOfBoards);
  expect(prices.reduce((sum, one) => sum + one, 0)).toBe(worth);
  expect(templates.length).toBeLessThanOrEqual(places);
  for (const { gameName, numberOfBoards } of templates) {
    expect(numberOfBoards).toBeLessThanOrEqual(rulesOf(gameName).maxBoards);
    expect(numberOfBoards).toBeGreaterThan(0);
  }
});
