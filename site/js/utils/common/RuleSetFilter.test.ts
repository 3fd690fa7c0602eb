import { native } from 'site/js/native/native';
import { expect, it } from 'vitest';
import { RuleSetFilter } from './RuleSetFilter';

const rules = [
  { name: 'other phone', platform: 'ios' },
  { name: 'unreadable', modelRegex: '(' },
  { name: 'swapped operator', version: '=>1.0' },
  { name: 'one model', modelRegex: '^pixel 9' },
  { name: 'new', platform: 'ANDROID', version: '>=7.0' },
  { name: 'old', platform: 'android', version: '<6.0' },
];

it.each([
  [{ platform: 'Android', version: '8.1', model: 'Tab' }, 'new'],
  [{ platform: 'Android', version: 'O', model: 'Tab' }, 'new'],
  [{ platform: 'Android', version: '10.0', model: 'Tab' }, 'new'],
  [{ platform: 'Android', version: '5.1', model: 'Tab' }, 'old'],
  [{ platform: 'Android', version: '6.0', model: 'Tab' }, undefined],
  [{ platform: 'Android', version: '6.0', model: 'Pixel 9a' }, 'one model'],
  [{ platform: 'iOS', version: '17.0', model: 'iPhone15,2' }, 'other phone'],
])('finds the first rule for %o', (device, expected) => {
  native.device = device;
  expect(new RuleSetFilter({ rules }).filter()?.name).toBe(expected);
});
