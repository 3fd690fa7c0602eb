/*
 * Checks how the loader joins open draws and rule sets into the registered game records. Each test
 * registers its games, fakes the two platform replies, runs a load and then looks at the records
 * themselves, which are completed in place. The registry outlives a single test, so games are
 * registered again where a fresh record is needed.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { gameconfigloader } from './GameConfigurationLoader';

/**
 * The object literal is new on each call, so registering "pck3" again replaces the earlier record
 * and its loaded flag. The price of 50 shows later whether rules were applied, and "Wheel" is left
 * without a label on purpose.
 */
const register = (apiName: string, game: Partial<GamePackageConfig> = {}) =>
  gameconfigmanager.registerLocalGameConfig(
    { classname: apiName, apiName, displayName: apiName, basePrice: 50, ...game } as GamePackageConfig,
    { title: apiName, betTypeLabels: { Str: 'Straight', Box6: 'Box' } },
  );

it('completes the games that have an open draw, each time to the same records', async () => {
  register('pck3', { isPickGame: true });
  register('loto');
  const keno = register('keno', { productId: '22' });
  const open = (gameName: string, status = 'OPEN') => ({ gameName, status, closeTime: Date.now() + 60_000 });
  const betTypes = [{ id: 'Str' }, { id: 'Box6' }, { id: 'Wheel' }];
  // "plinzo" matches no registered game and is skipped, "loto" has only a closed draw and keeps
  // its 50, and "22" finds keno through its product id, since no game has that name.
  fakeServer({
    'GET /draw-games/draws': { body: { draws: [open('pck3'), open('loto', 'CLOSED'), open('keno')] } },
    'GET /draw-games/rules': {
      body: {
        gameRuleSets: ['plinzo', 'pck3', 'loto', '22'].map((gameId) => ({
          gameId,
          basePrice: 100,
          primarySelectionsHighNumber: 9,
          betTypes,
        })),
      },
    },
  });

  // Bet types are replaced rather than appended, so a second load gives the same three: Str and
  // Box6 take their labels, Wheel keeps its id.
  for (const _load of ['from the platform', 'from the cache']) {
    await gameconfigloader.loadGameRuleSets();
    const pick3 = gameconfigmanager.getGameConfiguration('pck3');
    expect(pick3?.basePrice).toBe(100);
    expect(pick3?.betTypes?.map(({ id }) => id)).toEqual(['Straight', 'Box', 'Wheel']);
    expect(gameconfigmanager.getGameConfiguration('loto')?.basePrice).toBe(50);
    expect(keno.basePrice).toBe(100);
  }
});

it('asks only where a game has no rules yet, and tells the player of one that has none at all', async () => {
  const [known, closed] = [register('pck4', { isGameMatrixLoaded: true }), register('csh5')];
  const server = fakeServer({
    'GET /draw-games/draws': { body: { draws: [] } },
    'GET /draw-games/rules': { body: { gameRuleSets: [] } },
  });
  await gameconfigloader.requireRulesOf(known);
  expect(server.sent).toEqual([]);
  // One game without the loaded flag is enough to fetch draws and rules, hence two requests. No
  // draw is open, so the flag stays unset and requireRulesOf rejects even after loading once more.
  await gameconfigloader.loadRulesOf([known, closed]);
  expect(server.sent).toHaveLength(2);
  await expect(gameconfigloader.requireRulesOf(closed)).rejects.toThrow(UserError);
});

it('takes what the rules of a game lack or have odd from nobody else', async () => {
  const [odd, priceless, lotto] = [register('pck3'), register('pck4', { basePrice: 50 }), register('loto')];
  const open = (gameName: string) => ({ gameName, status: 'OPEN', wagerAvailable: true });
  const rules = { basePrice: 200, primarySelectionsHighNumber: 44, durations: [1, 2], maxBoards: 5 };
  fakeServer({
    'GET /draw-games/draws': { body: { draws: [open('pck3'), open('pck4'), open('loto')] } },
    'GET /draw-games/rules': {
      body: {
        gameRuleSets: [
          { ...rules, gameId: 'pck3', stakes: null, durations: 'x', betTypes: null, maxBoards: null },
          { ...rules, gameId: 'pck4', basePrice: null },
          { ...rules, gameId: 'loto' },
        ],
      },
    },
  });
  await gameconfigloader.loadGameRuleSets();
  // The draw can be wagered on, but durations of "x" count as no durations, so buying is off.
  // Taken as it stands, the text's length of 1 would have switched it on.
  expect(odd).toMatchObject({ basePrice: 200, stakes: [], betTypes: [], maxBoards: undefined, canBuyNow: false });
  // A rule set without a price is not applied at all: the flag stays unset and the registered 50
  // remains. Its neighbours in the same reply are still completed.
  expect([priceless.isGameMatrixLoaded, priceless.basePrice]).toEqual([undefined, 50]);
  expect(lotto).toMatchObject({ maxBoards: 5, canBuyNow: true });
});
