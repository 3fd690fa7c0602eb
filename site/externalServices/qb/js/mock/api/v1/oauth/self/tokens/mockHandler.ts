import { freshTokens } from 'site/externalServices/qb/js/mock/api/v1/oauth/mockHandler';
import { answer } from 'site/js/mock/MockHandler';
import tokens from './default.json';

const url = /\/api\/v1\/token\.do(\?_=\d+)?$/;

export const initialize = () => {
  answer({ verb: 'PUT', url, reply: () => ({ body: freshTokens(tokens) }) });
  answer({ verb: 'DELETE', url, status: 204 });
};
