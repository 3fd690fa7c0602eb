import { mobileconfig } from 'site/config/MobileConfig';
import { deviceplayers, sameName } from 'site/externalServices/qb/js/mock/DemoPlayers';
import type { InterceptedReply, InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf, failure } from 'site/js/mock/MockHandler';
import { mockpersistence } from 'site/js/mock/MockPersistence';
import defaultAccount from './default.json';

const key = `${mobileconfig.serviceHost}v2/players/self/account`;
const url = /\/api\/v2\/players\/self\/account(\?_=\d+)*$/;

const storedAccount = () => structuredClone(mockpersistence.get<typeof defaultAccount>(key, 'get') ?? defaultAccount);

/** The low-balance player is alone on the device after signing in; "Demo" brings both. */
const lowBalances = () => {
  const players = deviceplayers.all();
  if (players.some(({ profile }) => sameName(profile.userName, 'Demo'))) return undefined;
  return players.find(({ profile }) => sameName(profile.userName, 'LowBalanceUser'))?.balances1.balances;
};

export const currentAccount = () => {
  const account = storedAccount();
  return { ...account, balances: lowBalances() ?? account.balances };
};

const changeType = (request: InterceptedRequest): InterceptedReply => {
  const { type } = bodyOf<{ type?: string }>(request);
  if (type !== 'FINANCIAL') return { status: 400, body: { code: 'INCORRECT_ACCOUNT_TYPE' } };
  const account = { ...storedAccount(), type };
  mockpersistence.set(key, 'get', account);
  return { body: account };
};

export const initialize = () => {
  mockpersistence.set(key, 'get', defaultAccount);
  answer({ verb: 'GET', url, reply: () => ({ body: currentAccount() }) });
  answer({ verb: 'PUT', url, reply: changeType });
  failure('playerAccountUpdateFails', {
    verb: 'PUT',
    url,
    status: 500,
    reply: () => ({ body: { code: 'SYSTEM_UNAVAILABLE' } }),
  });
};
