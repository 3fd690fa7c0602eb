import $ from 'jquery';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { type InterceptedRequest, interception } from './Interception';

const ask = (settings: JQuery.AjaxSettings) =>
  new Promise<{ status: number; text: string; reason: string }>((resolve) => {
    const done = (request: JQuery.jqXHR, reason: string) =>
      resolve({ status: request.status, text: request.responseText, reason });
    $.ajax({ dataType: 'json', complete: done, ...settings });
  });

beforeEach(() => interception.removeAll());
afterEach(() => interception.removeAll());

it('lets the first registration answer whose verb and address both fit', async () => {
  const reply = (body: string) => () => ({ body: { body } });
  const options = { latency: 0 };
  interception.register({ ...options, verb: 'POST', url: /\/things/, reply: reply('posted') });
  interception.register({ ...options, verb: 'GET', url: 'https://mock/things', reply: reply('exact') });
  interception.register({ ...options, verb: 'GET', url: /\/things/, reply: reply('pattern') });

  const cases: [type: string, url: string, answer: string][] = [
    ['get', 'https://mock/things', 'exact'],
    ['GET', 'https://mock/things?_=12', 'pattern'],
    ['post', 'https://mock/things', 'posted'],
  ];
  for (const [type, url, body] of cases) {
    expect(JSON.parse((await ask({ type, url })).text), `${type} ${url}`).toEqual({ body });
  }
});

it('compares the address as the caller wrote it, before data and cache-buster', async () => {
  interception.register({
    latency: 0,
    verb: 'GET',
    url: /\/games\/(\w+)$/,
    parameters: ['game'],
    reply: (request) => ({ body: request.parameters }),
  });
  const answer = await ask({ url: 'https://mock/games/keno', data: { size: 5 }, cache: false });
  expect(JSON.parse(answer.text)).toEqual({ game: 'keno' });
});

it('stands below the hooks of the request library', async () => {
  interception.register({
    latency: 0,
    verb: 'GET',
    url: /secret/,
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
  interception.register({ latency: 250, verb: 'GET', url: /balance/, reply: () => ({ body: { balance } }) });
  const answer = ask({ url: 'https://mock/balance' });
  balance = 80;
  await vi.advanceTimersByTimeAsync(250);
  expect((await answer).text).toBe('{"balance":80}');
});

it('settles a request whose answer fails, times out or is empty', async () => {
  const broken = ({ body }: InterceptedRequest) => ({ body: JSON.parse(body ?? '') });
  vi.spyOn(console, 'error').mockImplementation(() => undefined);
  interception.register({ latency: 0, verb: 'PUT', url: /broken/, reply: broken });
  interception.register({ latency: 0, verb: 'GET', url: /slow/, timesOut: true });
  interception.register({ latency: 0, verb: 'DELETE', url: /gone/, status: 204 });

  expect(await ask({ type: 'PUT', url: 'https://mock/broken', data: 'no json' })).toMatchObject({ status: 500 });
  expect(await ask({ url: 'https://mock/slow' })).toMatchObject({ status: 0, reason: 'timeout' });
  expect(await ask({ type: 'DELETE', url: 'https://mock/gone' })).toMatchObject({ status: 204, reason: 'nocontent' });
});
