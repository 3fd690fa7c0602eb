/*
 * Runs the draw handlers through the service client that the app uses, so query names, paging and
 * the parsing into models are checked together. Expected values are mostly taken from an earlier
 * answer, because ids and numbers depend on the current time. Tests that need a certain moment
 * fake the date.
 */
import { externalservicemanager as services } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { startOffline } from 'tests/offline';
import { beforeEach, expect, it, vi } from 'vitest';

beforeEach(startOffline);

const powerball = { apiName: 'pwrb', maxPreviousResults: 180 };

/** All pages of a game's past draws. */
const history = async (game: typeof powerball, search = '') => {
  const pages = [(await services.getDrawHistory(game, null, search)).model];
  // Follows each page's own link to the next until a page has none.
  for (let url = pages[0]?.nextPageUrl; url; url = pages.at(-1)?.nextPageUrl) {
    pages.push((await services.getDrawHistory(game, url)).model);
  }
  const draws = pages.flatMap(({ draws = [] }) => draws);
  return { pages, draws, ids: draws.map((draw) => Number(draw.get('id'))) };
};

it('knows the past draws of a game, page by page, newest first', async () => {
  const { pages, ids } = await history(powerball);
  expect([pages.length, ids.length]).toEqual([12, 180]);
  // Draws are numbered without gaps, so each id is one less than the one before; a draw repeated
  // or lost between pages would break the row.
  expect(ids).toEqual(Array.from({ length: 180 }, (_, index) => Number(ids[0]) - index));
});

it('finds past draws by any of their numbers, and by date', async () => {
  const { draws } = await history(powerball);
  const [red] = draws[0]?.getSecondaryNumbers() ?? [];
  // The leading zero checks that selections are compared as numbers: "07" has to find "7".
  const found = await history(powerball, `&selections=0${red}`);
  expect(found.ids[0]).toBe(Number(draws[0]?.get('id')));
  expect(found.ids.length).toBeLessThan(180);
  // The number may have come up as a main ball or in Double Play, so both kinds of number are
  // gathered from every result.
  for (const draw of found.draws) {
    const numbers = (draw.get('results') ?? []).flatMap(({ primary = [], secondary = [] }) => [
      ...primary,
      ...secondary,
    ]);
    expect(numbers).toContain(red);
  }
  // Newest first, so index 3 is the later end. Both ends count, which makes three draws: 3, 4 and
  // 5.
  const [to, from] = [draws[3]?.getDrawTime(), draws[5]?.getDrawTime()];
  const { ids } = await history(powerball, `&date-to=${to}&date-from=${from}`);
  expect(ids).toEqual(draws.slice(3, 6).map((draw) => Number(draw.get('id'))));
});

it('tells the draws that follow a date, past and to come', async () => {
  const { draws } = await history(powerball);
  // Counting starts strictly after the given time, so `draws[1]` itself is left out: the first of
  // the three is `draws[0]`, already past, and the other two are open.
  const query = { startDate: Number(draws[1]?.getDrawTime()), nextDraws: 3, gameNames: 'pwrb', skipCache: true };
  const { model } = await services.getDrawInfo(query);
  expect(model.models.map((draw) => draw.get('status'))).toEqual(['PAYABLE', 'OPEN', 'OPEN']);
});

it('draws keno’s open draw within four minutes, with the same numbers wherever it is told', async () => {
  // Only the date is faked; timers keep running, so the requests can still finish.
  vi.useFakeTimers({ toFake: ['Date'] });
  const current = async () => (await services.getKenoCurrentDrawResult()).response;
  const open = (await current()).find(({ status }) => status === 'OPEN');
  // One full keno interval later the draw that was open is past, wherever in the interval the test
  // began.
  vi.setSystemTime(Date.now() + 240_000);
  const drawn = (await current()).find(({ id }) => id === open?.id);
  expect([drawn?.status, drawn?.results[0]?.primary?.length]).toEqual(['PAYABLE', 20]);

  const id = String(open?.id);
  // The open draw comes last here, so the one just drawn is second to last; in the history, which
  // has past draws only, it is first.
  const everywhere = [
    (await services.getDrawInfo({ previousDraws: 2, skipCache: true })).model.findByGameName('keno').at(-2),
    (await history({ apiName: 'keno', maxPreviousResults: 9 })).draws[0],
    (await services.getDrawByGameNameAndId('keno', id)).model,
    (await services.getKenoWinningNumbersByDrawId(id)).model.draws[0],
  ];
  for (const draw of everywhere) {
    expect([draw?.get('id'), draw?.get('results')[0]?.primary]).toEqual([id, drawn?.results[0]?.primary]);
  }
});

// In July the lottery is five hours behind UTC: 07:30 there is 02:30, within the pause, and is
// shown as 12:30. In January it is six, and 12:00 gives 06:00, when the pause is just over.
it.each([
  ['at noon', '2026-07-01T17:30:00Z', '12:30'],
  ['in keno’s pause', '2026-07-01T07:30:00Z', '12:30'],
  ['at its end', '2026-01-01T12:00:00Z', '06:00'],
])('tells the time of the lottery %s', async (_when, time, clock) => {
  vi.useFakeTimers({ toFake: ['Date'], now: Date.parse(time) });
  const { model } = await services.getDrawByGameNameAndId('keno', 350_000);
  // With the offset added, the UTC fields of the date read as the lottery's local clock.
  const local = Date.parse(String(model.get('ktsSystemDate'))) + Number(model.get('ktsGmtOffset'));
  expect(new Date(local).toISOString().slice(11, 16)).toBe(clock);
});
