import type { ServerResponse } from 'node:http';
import { text } from 'node:stream/consumers';
import type { Connect, Plugin } from 'vite';

/** What a route is asked. */
export interface Asked<Body = unknown> {
  body: Body;
  headers: Connect.IncomingMessage['headers'];
}

/**
 * By host, verb and path: `{ 'games GET /api/v2/draw-games/rules': () => ({ gameRuleSets: [] }) }`.
 * One that throws refuses, with its message as the code.
 */
export type Routes = Record<string, (request: Asked<never>) => unknown>;

/** A text is a picture, and nothing is an answer without a body. */
const send = (response: ServerResponse, reply: unknown) => {
  if (reply === undefined) return response.end();
  const isPicture = typeof reply === 'string';
  response.setHeader('Content-Type', isPicture ? 'image/svg+xml' : 'application/json');
  return response.end(isPicture ? reply : JSON.stringify(reply));
};

const answerWith =
  (routes: Routes) => async (message: Connect.IncomingMessage, response: ServerResponse, next: () => void) => {
    const { pathname, hostname } = new URL(message.url ?? '', `http://${message.headers.host}`);
    const host = hostname.replace(/\.?localhost$/, '');
    if (!host) return next();
    const route = routes[`${host} ${message.method} ${pathname}`];
    if (!route) return response.writeHead(404).end();
    try {
      const sent = await text(message);
      const body = (sent ? JSON.parse(sent) : undefined) as never;
      return send(response, route({ body, headers: message.headers }));
    } catch (error) {
      return response.writeHead(400).end(JSON.stringify({ code: (error as Error).message }));
    }
  };

/**
 * Has the server of the built app answer as a platform, too: at names of this machine such as "games.localhost", each an
 * origin of its own. The app's security policy knows https only; the pages of this build may ask these names without it.
 */
export const platformOverHttp = (routes: Routes): Plugin => ({
  name: 'platform-over-http',
  transformIndexHtml: {
    order: 'post',
    handler: (page) =>
      page.replace(/Security-Policy" content="[^"]+"/, (policy) =>
        policy.replaceAll(' https:', ' https: http://*.localhost:*'),
      ),
  },
  configurePreviewServer: ({ middlewares }) => void middlewares.use(answerWith(routes)),
});
