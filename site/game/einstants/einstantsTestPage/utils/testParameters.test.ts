/*
 * Checks how typed text becomes launch parameters and how the list of recent games is kept. The
 * cases run from single texts, through a whole form that ends in a launch object, to a list that
 * has outgrown its limit.
 */
import { expect, it } from 'vitest';
import { launchWith, parametersOf, remembered, smartParse } from './testParameters';

// '1.9' is valid JSON but no record, so it falls through to `parseInt` and loses its fraction.
// '[1]' is no record either and gives NaN there, so the text itself stays.
it.each([
  ['TRUE', true],
  ['007', 7],
  ['1.9', 1],
  ['{"a":1}', { a: 1 }],
  ['[1]', '[1]'],
  ['', ''],
  ['-x', '-x'],
])('reads "%s" as %j', (text, value) => {
  expect(smartParse(text)).toEqual(value);
});

it('starts a game from its folders with what was entered, and changes nothing beside it', () => {
  const entered = parametersOf([
    { name: 'urlGameFolder', value: '124-142/' },
    { name: 'urlPindleFolder', value: 'c/' },
    { name: 'configUrl', value: 'x.json' },
    { name: '__proto__', value: '{"polluted":true}' },
    { name: 'ktsRequestHeaders', value: '{"x-site-id":5}' },
  ]);
  const { assetsToEmbed, configObject } = launchWith(entered);
  expect(assetsToEmbed).toEqual(['c/Pindle.js', '124-142/game.js']);
  expect(configObject.ktsRequestHeaders).toMatchObject({ 'x-site-id': 5, 'x-game-system': 'drn' });
  expect(configObject).not.toHaveProperty('configUrl');
  // Looks at a fresh object as well, since a polluted prototype would show up there.
  expect('polluted' in {} || 'polluted' in configObject).toBe(false);
});

it('remembers the latest fifteen games, each once', () => {
  const folders = Array.from({ length: 16 }, (_, index) => ({ urlGameFolder: `game-${index}` }));
  const list = folders.reduce<object[]>((kept, entered) => remembered(kept, entered), []);
  expect(list).toHaveLength(15);
  // Sixteen games leave 15 down to 1 in the list. Entering game 5 again moves it to the front, so
  // the length stays 15.
  expect(remembered(list, { urlGameFolder: 'game-5' })).toHaveLength(15);
  expect(remembered(list, { urlGameFolder: 'game-5' })[0]).toEqual({ urlGameFolder: 'game-5' });
});
