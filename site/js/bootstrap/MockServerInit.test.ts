/*
 * Plays a player's visits against the built-in platform: signing in and out, reloading, changing
 * personal data and meeting failures that were asked for. `startOffline` prepares each test, and
 * requests then go through `send`, so status and body are checked as a caller would get them. Who
 * is signed in is state shared between requests, which is why `firstName` serves as the probe for
 * it.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { players } from 'site/externalServices/qb/js/mock/demo.json';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { store } from 'site/js/utils/common/store';
import { send, signInAs, startOffline } from 'tests/offline';
import { beforeEach, expect, it } from 'vitest';
import { MockServerInit } from './MockServerInit';

const host = 'https://mock/api/v2';

const firstName = async () => (await send('GET', `${host}/api/v1/userinfo.do`)).body?.firstName;

beforeEach(startOffline);

it('signs every demo player in, and nobody with a wrong password', async () => {
  expect((await send('GET', `${host}/api/v1/userinfo.do`)).status).toBe(401);
  await expect(signInAs('Demo', 'wrong')).rejects.toThrow();
  expect(await firstName()).toBeUndefined();

  for (const name of players) {
    // The name is sent in capitals and must come back in its own spelling, so the case of the
    // letters does not count at sign-in.
    const { response: tokens } = await signInAs(name.toUpperCase());
    expect(tokens.map(({ tokenType }) => tokenType).sort()).toEqual(['OAuth', 'REFRESH']);
    expect(Number(tokens[0]?.tokenParams.issueTime)).toBeGreaterThan(Date.now() - 5000);
    expect(await firstName()).toBe(name);
  }

  await externalservicemanager.firstLogin();
  await externalservicemanager.logout('token');
  expect(await firstName()).toBeUndefined();
});

it('knows the player again after a reload', async () => {
  await signInAs('Demo');
  // Memory is emptied as by a reload; only the stored name is left to tell who was here.
  mobileapp.mock = undefined;
  store.set(`${mobileconfig.appName}-playerData`, { fullUserName: 'demo' });
  MockServerInit.initialize();
  expect(await firstName()).toBe('Demo');
});

it('keeps what a player changes, for that player alone', async () => {
  await signInAs('Demo');
  const url = `${host}/players/self/personal-info`;
  const before = (await send('GET', url)).body;
  // Only the city is sent. The rest of the mailing address and the other addresses have to
  // survive, so the change is merged at depth.
  const after = (await send('PUT', url, { addresses: { MAILING: { city: 'Riverton' } } })).body;
  expect(after).toEqual({
    ...before,
    addresses: { ...before.addresses, MAILING: { ...before.addresses.MAILING, city: 'Riverton' } },
  });
  expect((await send('GET', `${host}/api/v1/userinfo.do`)).body).toEqual(after);

  // Building the answers anew must not lose the change, nor may the next player see it.
  MockServerInit.initialize();
  await signInAs('LightUser');
  expect((await send('GET', url)).body.addresses.MAILING.city).toBe(before.addresses.MAILING.city);
  await signInAs('Demo');
  expect((await send('GET', url)).body).toEqual(after);
});

it('fails while a failure is asked for, also with the platform switched off', async () => {
  const change = () => send('PUT', `${host}/players/self/account`, { type: 'FINANCIAL' });
  await signInAs('Demo');
  mobileconfig.dynamicMockLoader = { playerAccountUpdateFails: true };
  expect((await change()).status).toBe(500);
  mobileconfig.dynamicMockLoader = {};
  expect((await change()).status).toBe(200);

  mobileconfig.externalServiceManagerMockEnabled = false;
  // The flag is read during `initialize`, so the change counts only after another call.
  MockServerInit.initialize();
  mobileconfig.dynamicMockLoader = { playerAccountUpdateFails: true };
  expect((await change()).status).toBe(500);
});
