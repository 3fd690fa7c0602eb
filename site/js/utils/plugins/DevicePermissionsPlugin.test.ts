import { native } from 'site/js/native/native';
import { common } from 'site/nls/i18n';
import { expect, it } from 'vitest';
import { DevicePermissionsPlugin } from './DevicePermissionsPlugin';

const camera = 'android.permission.CAMERA';
const both = `${camera},android.permission.INTERNET`;

it.each([
  [camera, true, undefined],
  ['', false, undefined],
  [camera, false, common[camera]],
  [both, false, common.pleaseGrantPermissions],
  [both, undefined, common.pleaseGrantPermissions],
])('asking for "%s" and hearing %s tells the player: %s', async (list, hasPermission, text) => {
  native.permissions = {
    requestPermissions(names, done, failed) {
      expect(names).toEqual(list.split(','));
      if (hasPermission === undefined) failed();
      else done({ hasPermission });
    },
  };
  const answer = await DevicePermissionsPlugin.requestPermissions(list).catch((reason: Error) => reason.message);
  expect(answer).toBe(text);
});
