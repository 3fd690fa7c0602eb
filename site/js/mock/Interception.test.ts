/*
 * Sends jQuery requests at the mock transport and checks which registration answers, what its
 * reply is given and how failures reach the caller. The tests fill the registration list that
 * `interception` keeps for the whole module, then call `ask`, which turns one request into a
 * promise. Importing `Interception` is also what installs the transport.
 */
import $ from 'jquery';
import { mobileconfig } from 'site/config/MobileConfig';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type InterceptedRequest, interception } from './Interception';

const ask = (settings: JQuery.AjaxSettings) =>
  new Promise<{ status: number; text: string; reason: string }>((resolve) => {
    // jQuery calls `complete` for failures too, so the promise resolves with a 500 just as with a
    // 200.
    const done = (request: JQuery.jqXHR, reason: string) =>
      resolve({ status: request.status, text: request.responseText, reason });
    $.ajax({ dataType: 'json', complete: done, ...settings });
  });

beforeEach(() => interception.removeAll());
afterEach(() => interception.removeAll());

/**
 * The inner `body` is the payload: `say('new')` is sent as `{"body":"new"}`.
 */
const say = (body: string) => () => ({ body: { body } });

it('lets the first registration answer whose verb and path both fit', async () => {
  const options = { latency: 0 };
  interception.register({ ...options, verb: 'POST', path: '/things', reply: say('posted') });
  // Has to stand before `/things/:id`, which fits `/things/new` as well.
  interception.register({ ...options, verb: 'GET', path: '/things/new', reply: say('new') });
  interception.register({ ...options, verb: 'GET', path: '/things/:id', reply: say('one') });
  interception.register({ ...options, verb: 'GET', path: '/v2/things', reply: say('all') });

  // The verb may be in lower case, and host, leading path and query play no part: `/v2/things`
  // fits the end of `/api/v2/things`.
  const cases: [type: string, url: string, answer: string][] = [
    ['get', 'https://mock/api/v2/things?_=12', 'all'],
    ['GET', 'https://elsewhere/things/new', 'new'],
    ['GET', 'https://mock/things/7', 'one'],
    ['post', 'https://mock/things', 'posted'],
  ];
  for (const [type, url, body] of cases) {
    expect(JSON.parse((await ask({ type, url })).text), `${type} ${url}`).toEqual({ body });
  }
});

it('reads what the path and the query of an address hold', async () => {
  interception.register({
    latency: 0,
    verb: 'GET',
    path: '/games/:game/:code',
    reply: ({ parameters, query }) => ({ body: { ...parameters, size: query.get('size') } }),
  });
  // The path is split before it is decoded, so `%2F` stays inside one part and `A%23B%2F1` becomes
  // `A#B/1`. jQuery moves the `data` of a GET into the query.
  const answer = await ask({ url: 'https://mock/games/keno/A%23B%2F1', data: { size: 5 }, cache: false });
  expect(JSON.parse(answer.text)).toEqual({ game: 'keno', code: 'A#B/1', size: '5' });
});

it('fails while a switch says so, by its own name or by the address', async () => {
  const switches: Record<string, boolean | string | undefined> = {};
  mobileconfig.dynamicMockLoader = switches;
  interception.register({ latency: 0, verb: 'POST', path: '/orders', reply: say('bought') });
  interception.register({
    latency: 0,
    verb: 'POST',
    path: '/orders',
    // Asked anew at each request; while it holds, this entry goes before the earlier one that
    // always answers.
    isOn: () => switches.noOrders === true,
    status: 503,
  });
  const status = async () => (await ask({ type: 'POST', url: 'https://mock/api/v1/orders' })).status;

  expect(await status()).toBe(200);
  switches.noOrders = true;
  expect(await status()).toBe(503);
  // The piece after the verb need only occur in the address. This switch beats the 503 entry,
  // which is still on, and its text becomes the code of a 400; `true` gives a 500.
  switches['POST /v1/orders'] = 'CART_EMPTY';
  const refused = await ask({ type: 'POST', url: 'https://mock/api/v1/orders' });
  expect([refused.status, JSON.parse(refused.text).code]).toEqual([400, 'CART_EMPTY']);
  switches['POST /v1/orders'] = true;
  expect(await status()).toBe(500);
  Object.assign(switches, { noOrders: false, 'POST /v1/orders': false });
  expect(await status()).toBe(200);
});

it('stands below the hooks of the request library', async () => {
  interception.register({
    latency: 0,
    verb: 'GET',
    path: '/secret',
    status: 401,
    reply: () => ({ body: { code: 'TOKEN_NOT_VALID' } }),
  });
  const seen: string[] = [];
  $(document).on('ajaxSend.test', () => seen.push('sent'));
  $(document).on('ajaxError.test', (_event, request) => seen.push(request.responseJSON.code));
  await ask({ url: 'https://mock/secret' });
  $(document).off('.test');
  expect(seen).toEqual(['sent', 'TOKEN_NOT_VALID']);
});

it('answers from what is known when the latency has passed', async () => {
  vi.useFakeTimers();
  let balance = 100;
  interception.register({ latency: 250, verb: 'GET', path: '/balance', reply: () => ({ body: { balance } }) });
  const answer = ask({ url: 'https://mock/balance' });
  // Changed while the request waits: the reply is made only after the 250 ms, and so reads 80
  // instead of 100.
  balance = 80;
  await vi.advanceTimersByTimeAsync(250);
  expect((await answer).text).toBe('{"balance":80}');
});

it('settles a request whose answer fails, times out or is empty', async () => {
  // `JSON.parse('no json')` throws something other than a `Refusal`, which is logged and answered
  // with a 500; hence the silenced console.
  const broken = ({ body }: InterceptedRequest) => ({ body: JSON.parse(body ?? '') });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  interception.register({ latency: 0, verb: 'PUT', path: '/broken', reply: broken });
  interception.register({ latency: 0, verb: 'GET', path: '/slow', timesOut: true });
  interception.register({ latency: 0, verb: 'DELETE', path: '/gone', status: 204 });

  expect(await ask({ type: 'PUT', url: 'https://mock/broken', data: 'no json' })).toMatchObject({ status: 500 });
  expect(await ask({ url: 'https://mock/slow' })).toMatchObject({ status: 0, reason: 'timeout' });
  // For jQuery a 204 is a success, although its empty text is no JSON.
  expect(await ask({ type: 'DELETE', url: 'https://mock/gone' })).toMatchObject({ status: 204, reason: 'nocontent' });
});
