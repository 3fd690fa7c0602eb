/*
 * Serves the signed-in player's account and changes its type. FINANCIAL is the one type accepted;
 * both PUT paths share the same function, and a named failure is registered for the first of them.
 */
import { signedIn } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { type InterceptedRequest, Refusal } from 'site/js/mock/Interception';
import { answer, bodyOf, failure } from 'site/js/mock/MockHandler';

const path = '/players/self/account';

const changeType = (request: InterceptedRequest) => {
  const { type } = bodyOf<{ type?: string }>(request);
  if (type !== 'FINANCIAL') throw new Refusal('INCORRECT_ACCOUNT_TYPE');
  const { account } = signedIn();
  // A wrong type was refused above, so the account is still untouched then.
  account.type = type;
  return { body: account };
};

export const initialize = () => {
  answer({ verb: 'GET', path, reply: () => ({ body: signedIn().account }) });
  answer({ verb: 'PUT', path, reply: changeType });
  answer({ verb: 'PUT', path: '/getqvplayerdashboard.json', reply: changeType });
  failure('playerAccountUpdateFails', { verb: 'PUT', path });
};
