/*
 * Runs the draw service against a fake server and checks four things: which requests go out, when
 * a kept or shared reply is used instead, how the platform's clock is followed, and how draws are
 * found among the records. The recorded requests are the proof of caching, so their number matters
 * as much as the results. Clock and copies live in state that outlasts a single call, which is why
 * the order of the calls within a test counts.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { store } from 'site/js/utils/common/store';
import { fakeServer } from 'tests/fakeServer';
import { startGames } from 'tests/games';
import { expect, test, vi } from 'vitest';
import { DrawGamesServiceManager } from './DrawGamesServiceManager';

const { getDrawInfo, getDrawGameTimeDifferenceBetweenHost } = DrawGamesServiceManager;
const system = Date.parse('2024-05-01T12:00:30Z');

test('countdowns follow the clock of the last reply, and of its copy after that', async () => {
  // The phone runs 5 seconds ahead of the platform, so the expected difference is phone time less
  // platform time, 5000. The header carries whole seconds, and the chosen moment has no fraction
  // to lose.
  vi.spyOn(Date, 'now').mockReturnValue(system + 5000);
  const headers = { 'X-System-Date': new Date(system).toUTCString(), 'X-System-GMT-Offset': '-5' };
  const server = fakeServer({ 'GET /draw-games/draws': { body: { draws: [] }, headers } });
  await getDrawInfo();
  expect(getDrawGameTimeDifferenceBetweenHost()).toBe(5000);
  expect(store.get('ktsSystemDate')).toBe(system);

  // A fresh reply without a date header sets the difference back to 0, but leaves the last known
  // system date in the store.
  server.replies['GET /draw-games/draws'] = { body: { draws: [] } };
  await getDrawInfo({ nextDraws: 1, skipCache: true });
  expect(getDrawGameTimeDifferenceBetweenHost()).toBe(0);
  expect(store.get('ktsSystemDate')).toBe(system);

  // This question was answered before, so it is served from the copy and no third request goes
  // out. The stored 7000 therefore stands.
  store.set('drawGameTimeDifferenceBetweenHost', 7000);
  await getDrawInfo();
  expect(getDrawGameTimeDifferenceBetweenHost()).toBe(7000);
  expect(server.requests).toHaveLength(2);
});

test('each question has its own copy', async () => {
  const { requests } = fakeServer({ 'GET /draw-games/draws': { body: { draws: [] } } });
  await getDrawInfo();
  // Three calls make two requests: the third repeats the second exactly. Once options are given,
  // the default of four previous draws is no longer asked for.
  await getDrawInfo({ nextDraws: 2, startDate: 5, gameNames: ['pwrb', 'mega'] });
  await getDrawInfo({ nextDraws: 2, startDate: 5, gameNames: ['pwrb', 'mega'] });
  expect(requests.map(({ url }) => url.split('?')[1])).toEqual([
    'next-draws=1&previous-draws=4',
    'next-draws=2&date-from=5&game-names=pwrb,mega',
  ]);
});

test('finds a game’s open and last draw, and names pick draws by their hour', async () => {
  startGames();
  // The offset is written out, so these moments do not depend on the time zone of the machine.
  const at = (time: string) => Date.parse(`2024-05-01T${time}:00-05:00`);
  const draws = [
    { gameName: 'pwrb', id: '1', status: 'OPEN', closeTime: at('20:00') },
    { gameName: 'pwrb', id: '2', status: 'OPEN', closeTime: at('10:00') },
    { gameName: 'pwrb', id: '3', status: 'OPEN', closeTime: at('10:00') },
    { gameName: 'c4l', id: '1', status: 'PAYABLE', drawTime: 10 },
    { gameName: 'c4l', id: '2', status: 'PAYABLE', drawTime: 11 },
    { gameName: 'c4l', id: '4', status: 'OPEN', drawTime: Date.now() + 9e9 },
    // Closed for sales, and to come by the platform's clock.
    { gameName: 'c4l', id: '3', status: 'CLOSED', drawTime: Date.now() - 9e5 },
    { gameName: 'pck3', id: '1', status: 'PAYABLE', closeTime: at('14:59'), name: 'X' },
    { gameName: 'pck4', id: '1', status: 'CLOSED', closeTime: at('15:00'), name: 'X' },
  ];
  // The platform's clock is set 1,000 seconds behind the phone's. Draw 3 of c4l lies 900 seconds
  // back by the phone, and so still 100 seconds ahead by the platform.
  const headers = { 'X-System-Date': new Date(Date.now() - 1e6).toISOString() };
  fakeServer({ 'GET /draw-games/draws': { body: { draws, nextPageUrl: '/api/next', nextItems: 3 }, headers } });
  const { model } = await getDrawInfo({ skipCache: true });
  // Draws 2 and 3 both close at 10:00, before draw 1; of equals the first is taken.
  expect(model.getOpenDrawByGameName('pwrb')?.get('id')).toBe('2');
  expect(model.getOpenDrawByGameName('pck3')).toBeUndefined();
  expect(model.getLatestClosedDraw()?.get('gameName')).toBe('pck4');
  // The given name 'X' is replaced by the closing hour's: 14:59 is still MIDDAY, 15:00 is already
  // EVENING.
  expect(['pck3', 'pck4'].map((game) => model.findByGameName(game)[0]?.get('name'))).toEqual(['MIDDAY', 'EVENING']);
  const group = { getGameName: () => 'c4l', getDuration: () => 5, get: () => 10 };
  // Draw 3 comes before draw 4 and is chosen although it is closed for sales. Of a duration of 5,
  // 4 draws remain.
  expect([model.getNextDrawForGroup(group)?.get('id'), model.getRemainingDrawsForGroup(group)]).toEqual(['3', 4]);
  const shortGroup = { ...group, getDuration: () => 0 };
  // A duration of 0 gives 0 and not a negative count.
  expect(model.getRemainingDrawsForGroup(shortGroup)).toBe(0);
  // The next page's address loses its leading slash; a missing previous page reads as empty text
  // and 0 items.
  expect(model).toMatchObject({ nextPageUrl: 'api/next', nextItems: 3, previousPageUrl: '', previousItems: 0 });
});

test('a game’s draws are found by each of its names', async () => {
  // The first two draws belong to one game, once under its `apiName` and once under its display
  // name, so either name finds both. 'Other' has no configuration and is found by its own name.
  gameconfigmanager.configs = { keno: { apiName: 'keno', displayName: 'Tormak Keno' } as GameConfig };
  const draws = [{ gameName: 'keno', id: '1' }, { gameName: 'Tormak Keno', id: '2' }, { gameName: 'Other' }];
  fakeServer({ 'GET /draw-games/draws': { body: { draws } } });
  const { model } = await getDrawInfo();
  const found = ['keno', 'Tormak Keno', 'Other'].map((name) => model.findByGameName(name).length);
  expect(found).toEqual([2, 2, 1]);
});

test('past draws come page by page', async () => {
  const next = '/v1/draw-games/draws/page?page=2';
  const draws = [{ gameName: 'pck3', id: '1' }, { gameName: 'mega' }];
  const { requests } = fakeServer({ 'GET ': { body: { draws, nextPageUrl: next, nextItems: 15 } } });
  const { getDrawHistory } = DrawGamesServiceManager;
  const game = { apiName: 'pck3', maxPreviousResults: 360 };
  // A null page address asks for the first page, built from the game's settings. The draw of
  // 'mega' in the reply is dropped, as it is not of the game asked for.
  const { model: page } = await getDrawHistory(game, null, '&date-from=5');
  expect(page.draws?.map((draw) => draw.get('id'))).toEqual(['1']);
  // The address from the reply already holds its query, so the bet type is appended with "&" and
  // the first page's parameters are not repeated.
  await getDrawHistory(game, page.nextPageUrl, '', 'Straight');
  expect(requests.map(({ url }) => url.replace('https://mock', ''))).toEqual([
    '/api/v1/draw-games/draws?order=desc&next-draws=1&previous-draws=360&game-names=pck3&size=15&status=PAYABLE&date-from=5',
    `/api${next}&betType=Straight`,
  ]);
});

test('keno shows its balls in the order drawn, and says when a draw has none yet', async () => {
  // `primary` is sorted while the reveal order is not, so the test can tell them apart. '07' loses
  // its zero but stays text.
  const drawn = { id: '11', results: [{ primary: ['07', '15'], primaryRevealOrder: ['15', '07'] }] };
  fakeServer({ 'GET /draws.json': { body: { draws: [drawn] } }, 'GET /draws/keno/12': { body: { id: '12' } } });
  const { response } = await DrawGamesServiceManager.getKenoCurrentDrawResult();
  expect(response[0]?.results[0]?.primaryRevealOrder).toEqual(['15', '7']);
  await expect(DrawGamesServiceManager.getKenoWinningNumbersByDrawId(12)).rejects.toThrow(
    'Not Winning numbers found for Ticket 12',
  );
});

test('who asks for all draws in the same moment shares the reply, not its records', async () => {
  const reply = { body: { draws: [{ gameName: 'pwrb', id: '1', drawTime: 5 }] } };
  const { requests } = fakeServer({ 'GET /draw-games/draws': reply });
  // Both calls start before the reply arrives, so one request serves them. Changing a draw in one
  // result must leave the other at 5.
  const [{ model: one }, { model: other }] = await Promise.all([getDrawInfo(), getDrawInfo()]);
  one.models[0]?.set('drawTime', 9);
  expect([requests.length, other.models[0]?.get('drawTime')]).toEqual([1, 5]);
  // Skipping the cache forces a second request although a copy exists.
  await getDrawInfo({ skipCache: true });
  expect(requests).toHaveLength(2);
});

test('a read that failed is not shared with those who ask later', async () => {
  const server = fakeServer({ 'GET /draw-games/draws': { status: 500 } });
  // Both callers share the one failing request and both are rejected.
  const failed = await Promise.allSettled([getDrawInfo(), getDrawInfo()]);
  expect([failed.map(({ status }) => status), server.requests.length]).toEqual([['rejected', 'rejected'], 1]);
  server.replies = { 'GET /draw-games/draws': { body: { draws: [] } } };
  // Had the failed read been kept, this call would be rejected too and the count would stay at 1.
  await getDrawInfo();
  expect(server.requests).toHaveLength(2);
});
