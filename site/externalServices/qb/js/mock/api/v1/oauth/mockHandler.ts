import {
  defaultPlayer,
  findPlayer,
  isDemoPassword,
  lightPlayer,
  lowBalancePlayer,
  mockstate,
} from 'site/externalServices/qb/js/mock/DemoPlayers';
import type { InterceptedReply, InterceptedRequest } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';
import { mockpersistence } from 'site/js/mock/MockPersistence';
import oneTimeTokens from './einstants.json';
import loginTokens from './login.json';

interface SignIn {
  clientId?: string;
  resourceOwnerCredentials?: { USERNAME?: string; PASSWORD?: string };
}

const notAuthorized = { code: 'NOT_AUTHORIZED', fieldErrors: null, uid: '1d2cca7e-d1e0-4803-a58a-1cce70b76a45' };

const logIn = (request: InterceptedRequest): InterceptedReply => {
  const { clientId, resourceOwnerCredentials: credentials } = bodyOf<SignIn>(request);
  if (clientId !== 'Einstants') {
    const player = credentials?.USERNAME && findPlayer(credentials.USERNAME);
    if (!player || !isDemoPassword(credentials.PASSWORD)) return { status: 401, body: notAuthorized };
    mockstate().regUser = player;
  }
  return { body: mockpersistence.get('LOGIN', 'get') };
};

/** The same tokens each time, issued now. */
export const freshTokens = <T extends { tokenParams?: object }>(tokens: readonly T[]) => {
  const issueTime = String(Date.now());
  return tokens.map((token) =>
    token.tokenParams ? { ...token, tokenParams: { ...token.tokenParams, issueTime } } : token,
  );
};

const giveTokens = () => ({ body: freshTokens(oneTimeTokens) });

const post = (url: RegExp, reply: (request: InterceptedRequest) => InterceptedReply) =>
  answer({ verb: 'POST', url, reply });

export const initialize = () => {
  mockpersistence.set('USERS', 'get', [lowBalancePlayer(), defaultPlayer(), lightPlayer()]);
  if (!mockpersistence.has('LOGIN', 'get')) mockpersistence.set('LOGIN', 'get', loginTokens);
  post(/\/\/mock\/api\/v1\/playerlogin\.do(\?_=\d+)?$/, logIn);
  post(/\/\/mock\/api\/v1\/oauth\/loginOneTime(\?_=\d+)?$/, giveTokens);
  post(/\/\/mock\/api\/v1\/token\.do(\?_=\d+)?$/, giveTokens);
  post(/\/\/mock\/api\/v1\/oauth\/reauthorize(\?_=\d+)?$/, () => ({
    body: [{ authCode: 'Zk3vR8qTn1LwYb6HsD0cXe9M' }],
  }));
};
