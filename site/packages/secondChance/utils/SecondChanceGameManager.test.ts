/*
 * Checks against a fake server that a list is read page by page, joined and sorted, and that one
 * failed page fails the whole reading.
 */
import { fakeServer } from 'tests/fakeServer';
import { expect, it } from 'vitest';
import { SecondChanceGameManager } from './SecondChanceGameManager';

const draw = (drawNumber: number, winnersPostedBy: number, drawType = 'Pool') => ({
  drawNumber,
  winnersPostedBy,
  drawType,
});

// The dates are 50, 30 and 40, so the latest first gives draws 1, 3, 2, with the one from the
// second page in the middle. That page still names a next address but has no next items, and the
// two requests show that reading ends there.
it('reads a list to its end, and puts its pages into one order', async () => {
  const server = fakeServer({
    'GET /self/draws': { body: { draws: [draw(1, 50), draw(2, 30)], nextItems: 1, nextPageUrl: '/v1/draws?page=2' } },
    'GET /draws?page=2': { body: { draws: [draw(3, 40)], nextItems: 0, nextPageUrl: '/v1/draws?page=3' } },
  });
  const draws = await SecondChanceGameManager.getDraws('slp', 'open');
  expect(draws.map(({ drawNumber }) => drawNumber)).toEqual([1, 3, 2]);
  expect(server.requests).toHaveLength(2);
  expect(server.requests[0]?.url).toMatch(/type=slp&state=open$/);
});

it('fails as a whole when one of the pages cannot be read', async () => {
  fakeServer({
    'GET /self/submissions': { body: { submissions: [{ submissionId: 1 }], nextItems: 1, nextPageUrl: '/v1/next' } },
    'GET /next': { status: 500 },
  });
  await expect(SecondChanceGameManager.getEntries('all', 'lastyear')).rejects.toThrow('Error occurred');
});
