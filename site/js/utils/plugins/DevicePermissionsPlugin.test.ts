/*
 * Checks which permissions each feature asks for on each version of Android, and what the player
 * is told after a refusal. `androidWith` replaces the device and the plugin on the shared `native`
 * object and records each request, while `answerTo` turns the outcome into a text to compare.
 */
import { native } from 'site/js/native/native';
import { common } from 'site/nls/i18n';
import { expect, it } from 'vitest';
import { DevicePermissionsPlugin } from './DevicePermissionsPlugin';

const { pleaseGrantPermissions, refusedPermissions } = common;
const coarse = 'ACCESS_COARSE_LOCATION';
const position = [coarse, 'ACCESS_FINE_LOCATION'];

/** An Android on which the player allows only some of what is asked for; gives the questions. */
const androidWith = (version: string, allowed: readonly string[]) => {
  const questions: string[][] = [];
  native.device = { platform: 'Android', version, model: '' };
  native.permissions = {
    requestPermissions(names, done) {
      const asked = names.map((name) => name.replace('android.permission.', ''));
      questions.push(asked);
      // One missing name refuses the whole request, so with only the approximate position allowed
      // the pair fails, but a request for that one alone succeeds.
      done({ hasPermission: asked.every((name) => allowed.includes(name)) });
    },
  };
  return questions;
};

const answerTo = (...request: Parameters<typeof DevicePermissionsPlugin.requestPermissions>) =>
  DevicePermissionsPlugin.requestPermissions(...request).then(
    () => 'allowed',
    (reason: Error) => reason.message,
  );

// `undefined` stands for a feature that needs no question on that version. '12.1' counts as 12,
// and the names must come in the plugin's order.
it.each([
  ['position', '9', position],
  ['positionInBackground', '9', undefined],
  ['positionInBackground', '10', ['ACCESS_BACKGROUND_LOCATION']],
  ['positionInBackground', '11', undefined],
  ['bluetooth', '11', position],
  ['bluetooth', '12.1', ['BLUETOOTH_SCAN', 'BLUETOOTH_CONNECT', 'BLUETOOTH_ADVERTISE']],
  ['push', '12', undefined],
  ['push', '13', ['POST_NOTIFICATIONS']],
  ['files', '12', ['WRITE_EXTERNAL_STORAGE']],
  ['files', '13', undefined],
  ['camera', '14', ['CAMERA']],
] as const)('for "%s" Android %s is asked for %j', async (feature, version, names) => {
  const questions = androidWith(version, names ?? []);
  expect(await answerTo(feature)).toBe('allowed');
  expect(questions).toEqual(names ? [names] : []);
});

// The approximate position is allowed here, yet 'position' on 11 still fails: the second look at
// it starts with version 12, and never happens for 'bluetooth'.
it.each([
  ['camera', '14', refusedPermissions.camera],
  ['push', '13', refusedPermissions.push],
  ['files', '12', pleaseGrantPermissions],
  ['position', '11', pleaseGrantPermissions],
  ['bluetooth', '11', pleaseGrantPermissions],
] as const)('a refusal of "%s" on Android %s is told, and not asked again', async (feature, version, text) => {
  const questions = androidWith(version, [coarse]);
  expect(await answerTo(feature)).toBe(text);
  expect(questions).toHaveLength(1);
});

it('takes the approximate position for the position, and asks nobody again who has refused both', async () => {
  androidWith('12', [coarse]);
  expect(await answerTo('position')).toBe('allowed');

  const questions = androidWith('12', []);
  const { permissions } = native;
  // With `checkPermission` present the plugin looks up the approximate position instead of
  // requesting it, so the pair stays the only question. The first half has no such method and goes
  // through a second request.
  if (permissions) permissions.checkPermission = (_name, done) => done({ hasPermission: false });
  expect(await answerTo('position')).toBe(pleaseGrantPermissions);
  expect(questions).toEqual([position]);
});
