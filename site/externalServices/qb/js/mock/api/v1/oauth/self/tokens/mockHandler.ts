/*
 * Renews the tokens on PUT, stamped with the present time, and signs the player out on DELETE by
 * clearing regUser in the shared state.
 */
import { freshTokens } from 'site/externalServices/qb/js/mock/api/v1/oauth/mockHandler';
import { mockstate } from 'site/externalServices/qb/js/mock/DemoPlayers';
import { answer } from 'site/js/mock/MockHandler';
import tokens from './default.json';

const path = '/token.do';

export const initialize = () => {
  answer({ verb: 'PUT', path, reply: () => ({ body: freshTokens(tokens) }) });
  answer({
    verb: 'DELETE',
    path,
    status: 204,
    reply: () => {
      mockstate().regUser = null;
      return {};
    },
  });
};
