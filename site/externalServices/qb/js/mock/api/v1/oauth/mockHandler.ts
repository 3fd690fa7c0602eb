import { mockstate, players } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { isPasswordOf } from 'site/externalServices/qb/js/mock/passwords';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf } from 'site/js/mock/MockHandler';
import oneTimeTokens from './einstants.json';
import loginTokens from './login.json';

interface SignIn {
  clientId?: string;
  resourceOwnerCredentials?: { USERNAME?: string; PASSWORD?: string };
}

const logIn = async (request: InterceptedRequest) => {
  const { clientId, resourceOwnerCredentials: { USERNAME, PASSWORD } = {} } = bodyOf<SignIn>(request);
  // A device signs in by its push id, which a browser doesn't have; that makes nobody a player.
  if (clientId !== 'Einstants' && USERNAME) {
    const player = players.enter(USERNAME);
    if (!player || !(await isPasswordOf(player, PASSWORD))) throw new Refusal('NOT_AUTHORIZED', 401);
    player.signedInAt = Date.now();
    mockstate().regUser = player;
  }
  return { body: loginTokens };
};

/** The same tokens each time, issued now. */
export const freshTokens = <T extends { tokenParams?: object }>(tokens: readonly T[]) => {
  const issueTime = String(Date.now());
  return tokens.map((token) =>
    token.tokenParams ? { ...token, tokenParams: { ...token.tokenParams, issueTime } } : token,
  );
};

const giveTokens = () => ({ body: freshTokens(oneTimeTokens) });

/** Tokens of the instant-game kit, new each time. They say whose they are, which a refresh keeps. */
const kitTokens = (owner = '') => ({
  body: freshTokens(
    ['OAuth', 'REFRESH'].map((tokenType) => ({
      tokenType,
      token: `${owner}-${crypto.randomUUID()}`,
      tokenParams: { expiresIn: '900' },
    })),
  ),
});

/** A visitor, or the player whom a one-time token names. */
const signKitIn = (request: InterceptedRequest) => {
  const { resourceOwnerCredentials } = bodyOf<{ resourceOwnerCredentials: { token: string } }>(request);
  return kitTokens(resourceOwnerCredentials.token === 'anonymous' ? 'visitor' : 'player');
};

export const initialize = () => {
  answer({ verb: 'POST', path: '/oauth/login', reply: signKitIn });
  answer({
    verb: 'PUT',
    path: '/oauth/self/tokens',
    reply: (request) => kitTokens(bodyOf<{ token: string }>(request).token.split('-')[0]),
  });
  answer({ verb: 'POST', path: '/playerlogin.do', reply: logIn });
  answer({ verb: 'POST', path: '/oauth/loginOneTime', reply: giveTokens });
  answer({ verb: 'POST', path: '/token.do', reply: giveTokens });
  answer({
    verb: 'POST',
    path: '/oauth/reauthorize',
    reply: () => ({ body: [{ authCode: 'Zk3vR8qTn1LwYb6HsD0cXe9M' }] }),
  });
};
