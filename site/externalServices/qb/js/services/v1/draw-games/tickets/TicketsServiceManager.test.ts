/*
 * Covers both ways of looking up a draw ticket: the plain request, answered by the fake server,
 * and the signed one, answered by a stub of the native `secureHttp.post`. The flag `enableDBG`
 * decides between them inside `searchWagerTicket`, so the callers see the same kind of result
 * either way.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { native } from 'site/js/native/native';
import { fakeServer } from 'tests/fakeServer';
import { expect, it, vi } from 'vitest';
import { TicketsServiceManager } from './TicketsServiceManager';

const serial = '9697-017018881-118502';
const { searchWagerTicket } = TicketsServiceManager;
const address = 'POST /api/v2/draw-games/tickets/inquire';

it('asks plainly, and without keys', async () => {
  // The reply is a list, and its first entry becomes the model; the empty second one shows that
  // later entries do not overwrite it.
  const { requests } = fakeServer({ [address]: { body: [{ ticketStatus: 'WINNER' }, {}] } });
  expect((await searchWagerTicket(serial)).model.get('ticketStatus')).toBe('WINNER');
  expect(requests[0]?.body).toEqual({ ticketSerialNumber: serial });
  expect(requests[0]?.headers).toMatchObject({ 'X-Originator-Id': '7' });
  expect(Object.keys(requests[0]?.headers ?? {})).not.toContain('X-KTS-Api-key');
});

it.each([
  ['no result', { body: [] }, 'Unable to get results, please try again'],
  ['an open draw', { status: 400, body: { code: 'DRAW_NOT_CLOSED' } }, 'the draw is not closed'],
])('fails with %s', async (_name, reply, text) => {
  fakeServer({ [address]: reply });
  await expect(searchWagerTicket(serial)).rejects.toThrow(text);
});

it('has the phone sign exactly what it sends', async () => {
  mobileconfig.ticketSecurity = { enableDBG: true, enableInstantTickets: false };
  // The sixth argument is the success callback. It takes the reply as text, and calling it at once
  // settles the lookup.
  const post = vi.fn((...request: unknown[]) => (request[5] as (body: string) => void)('{"status":"ACCEPTED"}'));
  native.secureHttp = { post };
  expect((await searchWagerTicket(serial)).model.get('status')).toBe('ACCEPTED');

  const [url, data, , key, signed] = post.mock.calls[0] ?? [];
  expect(url).toBe('https://mock/api/v1/draw-games/tickets/inquire');
  expect(key).toHaveLength(32);
  // The signed path is the `path` constant (v2), not the path of the address called (v1). The last
  // line must equal the JSON of the data passed to `post`.
  expect(String(signed).split('\n')).toEqual([
    'POST',
    '/api/v2/draw-games/tickets/inquire',
    '',
    'content-type:application/json',
    'x-kts-api-key:offline-ticket',
    '',
    JSON.stringify(data),
  ]);
});
