/*
 * Tests entering codes and following the accepted ones until second chance has them. `accepted`
 * builds an entry of the first reply, `read` the answer to a later look at one code, and `check`
 * returns the resulting collection. The first reply is tried both as an object keyed by code and
 * as an array.
 */
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { SubmissionsServiceManager } from './SubmissionsServiceManager';

const accepted = (submissionId: number) => ({
  dto: { submissionId, code: String(submissionId), valid: true, duplicate: false, forwardingResults: {} },
  accountDisabled: false,
});

/**
 * The code comes back as the bare number, so finding 'AB-1' at the end shows that the entered code
 * was put back.
 */
const read = (submissionId: number, forwardingResults: object) => ({
  body: { submissionDtos: { [submissionId]: { submissionId, code: submissionId, forwardingResults } } },
});

const check = async (...codes: string[]) =>
  (await SubmissionsServiceManager.checkSecondChanceSubmissions(codes.map((code) => ({ code })))).model;

it('asks what became of accepted codes until second chance has them, a few times at most', async () => {
  let reads = 0;
  const server = fakeServer({
    'POST /players/self/submissions': {
      body: {
        // Keys like numbers come first.
        12345: { dto: { valid: false, duplicate: false } },
        'AB-1': accepted(1),
        'AB-2': accepted(2),
        'AB-3': accepted(3),
        'AB-4': { dto: { valid: true, duplicate: true } },
      },
    },
    'GET /submissions/1': () => read(1, ++reads < 2 ? {} : { SecondChance: { state: 'Succeeded' } }),
    'GET /submissions/2': () => read(2, {}),
    'GET /submissions/3': { status: 500 },
  });
  // '12345' is asked for second although it leads in the reply, which shows that the given order
  // is restored.
  const submissions = await check('AB-1', '12345', 'AB-2', 'AB-3', 'AB-4');
  expect(submissions.models.map((one) => [one.get('code'), one.isValid(), one.getStatus()])).toEqual([
    ['AB-1', true, 1],
    ['12345', false, 2],
    ['AB-2', true, 2],
    ['AB-3', true, 2],
    ['AB-4', false, 2],
  ]);
  // Code 1 is forwarded at its second read, code 2 uses up all three, and the failure of code 3
  // ends its reads at one. The refused and the duplicate code are not read. Sorted, because the
  // codes are followed side by side.
  expect(server.sent.sort()).toEqual(['GET 1', 'GET 1', 'GET 2', 'GET 2', 'GET 2', 'GET 3', 'POST submissions']);
});

it('knows from one of the codes that the account is locked', async () => {
  const server = fakeServer({
    'POST /players/self/submissions': {
      body: [
        { code: 'AB-1', accountDisabled: true, dto: accepted(1).dto },
        { code: 'AB-2', dto: { valid: false } },
      ],
    },
  });
  expect((await check('AB-1', 'AB-2')).isAccountLocked()).toBe(true);
  // AB-1 has a valid entry, yet the disabled account keeps it from being followed.
  expect(server.sent).toEqual(['POST submissions']);
});
