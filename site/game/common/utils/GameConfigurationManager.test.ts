/*
 * Checks the registry of games: lookup by several names, and the fields derived when rules are
 * applied. Records are registered first and then completed in place by setGameParams, so the tests
 * keep the returned object and inspect it afterwards. Registered games stay for the following
 * tests, where registering "ruby" again replaces its record.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { expect, test } from 'vitest';
import { gameconfigmanager } from './GameConfigurationManager';

const register = (classname: string, apiName: string, config: Partial<GamePackageConfig> = {}, megaplier = 'Plus') =>
  gameconfigmanager.registerLocalGameConfig(
    { classname, apiName, displayName: classname.toUpperCase(), ...config } as GamePackageConfig,
    { title: classname, megaplier },
  );

test('a game is found by each of its names, first by its class name', () => {
  const heard: unknown[] = [];
  messagebus.subscribe(EVENTS.APP_CONFIG_OVERRIDE_GAME_CONFIG, null, (game) => heard.push(game));
  const first = register('ruby', 'jade', { productId: '12', otherApiName: 'red beryl' });
  const second = register('jade', 'opal', { productId: '13' });
  expect(heard).toEqual([first, second]);
  const names = ['ruby', 'jade', 'opal', 'RUBY', 'red beryl', 'toString'];
  // "jade" is the first game's API name but the second's class name, and the class name wins.
  // "toString" must find nothing, although plain objects inherit a member of that name.
  expect(names.map(gameconfigmanager.getGameConfiguration)).toEqual([first, second, second, first, first, undefined]);
  expect(gameconfigmanager.getGameConfigurationByProductId(13)).toBe(second);
  // Registering a known class name swaps the record but keeps its place, so "ruby" still comes
  // before "jade".
  const again = register('ruby', 'jade');
  expect(gameconfigmanager.getAllGames()).toEqual([again, second]);
});

const rules = { basePrice: 200, minPrimarySelections: 5, durations: [1, 2], subscriptionRules: { durations: [26] } };

// The price comes from the rules if they have one, else it is 100 for games with isReveRadaz and 0
// for the rest. A price alone does not give a multiplier; the game's texts need a label too.
test.each([
  ['its own price', false, { ...rules, multiplierPrice: 150 }, 'Plus', 150, true],
  ['the usual price', true, rules, 'Plus', 100, true],
  ['no price', false, rules, 'Plus', 0, false],
  ['no name', true, rules, '', 100, false],
])('an add-on with %s', (_name, isReveRadaz, gameRuleSet, megaplier, multiplierPrice, hasMultiplier) => {
  const game = register('ruby', 'jade', { isReveRadaz }, megaplier);
  gameconfigmanager.setGameParams({ gameName: 'RUBY', gameRuleSet });
  expect(game).toMatchObject({ multiplierPrice, hasMultiplier });
});

test('what is on sale follows from the rules and the open draw', () => {
  const game = register('ruby', 'pck3', { stakes: [1, 2], minPrimarySelections: 3 });
  // Empty rules end the call before anything is written, even with wagers available.
  gameconfigmanager.setGameParams({ gameName: 'pck3', gameRuleSet: {}, wagerAvailable: true });
  expect(game.isGameMatrixLoaded).toBeUndefined();

  // wagerAvailable is left out and counts as false, so two durations do not make the game buyable.
  // The registered stakes give way to an empty list because the rules name none.
  gameconfigmanager.setGameParams({ gameName: 'pck3', gameRuleSet: rules, subscriptionAvailable: true });
  expect(game).toMatchObject({
    minPrimarySelections: 5,
    stakes: [],
    hasStake: false,
    showSecondaryNumberPicker: false,
  });
  expect(game).toMatchObject({ canBuyNow: false, canSubscribe: true, subscriptionRules: { durations: [26] } });
  expect(gameconfigmanager.getSubscribableGames()).toEqual(['pck3']);
});
