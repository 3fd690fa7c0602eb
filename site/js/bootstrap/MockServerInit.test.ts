import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { password } from 'site/externalServices/qb/js/mock/demo.json';
import { externalservicemanager, layOverServices } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { interception } from 'site/js/mock/Interception';
import { BaseModel } from 'site/js/models/BaseModel';
import { store } from 'site/js/utils/common/store';
import { afterEach, beforeEach, expect, it } from 'vitest';
import { MockServerInit } from './MockServerInit';

const host = 'https://mock/api/v2';

/** The status and the body of a reply, whether it succeeds or not. */
const send = async (type: string, url: string, body?: object) => {
  const request = $.ajax({
    type,
    url,
    data: body && JSON.stringify(body),
    contentType: 'application/json',
    dataType: 'json',
  });
  await request.then(null, () => $.Deferred().resolve());
  return { status: request.status, body: request.responseJSON };
};

const signIn = (userName: string, secret = password) => externalservicemanager.login(userName, secret);
const firstName = async () => (await send('GET', `${host}/api/v1/userinfo.do`)).body?.firstName;

beforeEach(() => {
  mobileconfig.mockResponseTime = 0;
  MockServerInit.initialize();
});
afterEach(() => {
  interception.removeAll();
  const takeOff = layOverServices(() => ({}));
  takeOff();
});

it('signs every demo player in, and nobody with a wrong password', async () => {
  expect((await send('GET', `${host}/api/v1/userinfo.do`)).status).toBe(401);
  await expect(signIn('Demo', 'wrong')).rejects.toThrow();
  expect(await firstName()).toBeUndefined();

  for (const [userName, name] of [
    ['demo', 'Demo'],
    ['LOWBALANCEUSER', 'LowBalanceUser'],
    ['LightUser', 'LightUser'],
  ] as const) {
    const { response: tokens } = await signIn(userName);
    expect(tokens.map(({ tokenType }) => tokenType).sort()).toEqual(['OAuth', 'REFRESH']);
    expect(Number(tokens[0]?.tokenParams.issueTime)).toBeGreaterThan(Date.now() - 5000);
    expect(await firstName()).toBe(name);
  }

  await externalservicemanager.firstLogin();
  await externalservicemanager.logout('token');
  expect(await firstName()).toBeUndefined();
});

it('knows the player again after a reload', async () => {
  store.set(`${mobileconfig.appName}-playerData`, { userName: 'demo' });
  MockServerInit.initialize();
  expect(await firstName()).toBe('Demo');
});

it('keeps what a player changes until it starts afresh', async () => {
  await signIn('Demo');
  const url = `${host}/players/self/personal-info`;
  const before = (await send('GET', url)).body;
  const after = (await send('PUT', url, { addresses: { MAILING: { city: 'Riverton' } } })).body;
  expect(after).toEqual({
    ...before,
    addresses: { ...before.addresses, MAILING: { ...before.addresses.MAILING, city: 'Riverton' } },
  });
  expect((await send('GET', `${host}/api/v1/userinfo.do`)).body).toEqual(after);

  MockServerInit.initialize();
  expect((await send('GET', url)).body).toEqual(before);
});

it('gives each player the right balance', async () => {
  const wallet = async () =>
    (await send('GET', 'https://mock/api/player/1/getqvplayerdashboard.json')).body.balances.default.balance;
  await signIn('Demo');
  expect(await wallet()).toBe(20_832);
  await signIn('LowBalanceUser');
  expect(await wallet()).toBe(0);
  await signIn('Demo');
  expect(await wallet()).toBe(20_832);
});

it('registers a player, who then signs in with the demo password', async () => {
  const form = {
    username: 'river.foxington',
    email: 'fox@example.com',
    password: 'my own secret',
    registrationLevel: 2,
    firstName: 'River',
    securityPrompt1: 'securityQuestion.car',
    securityWord1: 'Blue',
  };
  const services = externalservicemanager as unknown as Record<string, (model: BaseModel) => Promise<unknown>>;
  const register = (changes = {}) => services.registerPlayer?.(new BaseModel({ ...form, ...changes }));
  await register();
  expect(JSON.stringify(localStorage)).not.toContain('my own secret');
  await expect(register({ email: 'other@example.com' })).rejects.toThrow('registered already');
  await expect(register({ username: 'other.fox' })).rejects.toThrow('Email already exists');

  MockServerInit.initialize();
  await signIn('river.foxington');
  expect(await firstName()).toBe('River');
});

it('answers with a failure that is asked for, when nothing else answers', async () => {
  const change = () => send('PUT', `${host}/players/self/account`, { type: 'FINANCIAL' });
  mobileconfig.dynamicMockLoader = { playerAccountUpdateFails: true };
  MockServerInit.initialize();
  expect((await change()).status).toBe(200);

  mobileconfig.externalServiceManagerMockEnabled = false;
  MockServerInit.initialize();
  expect(await change()).toEqual({ status: 500, body: { code: 'SYSTEM_UNAVAILABLE' } });
});
