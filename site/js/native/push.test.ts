/*
 * Feeds the Android adapter each form of answer a plugin may give; a missing one has to become an
 * empty token, not undefined.
 */
import { expect, it } from 'vitest';
import { native } from './native';
import { pushService } from './push';

it.each([
  ['a record', { registrationId: 'token' }, 'token'],
  ['the token itself', 'token', 'token'],
  ['nothing', undefined, ''],
])('takes %s from an Android phone', async (_, answer, token) => {
  native.androidPush = { getToken: (done) => done(answer), onNotification: () => undefined };
  expect(await pushService({})?.getToken()).toBe(token);
});
