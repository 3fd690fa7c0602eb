import { fakeServer } from 'tests/fakeServer';
import { expect, test } from 'vitest';
import { QuickPickServiceManager } from './QuickPickServiceManager';

const game = {
  minPrimarySelections: 5,
  primarySelectionsLowNumber: 1,
  primarySelectionsHighNumber: 69,
  minSecondarySelections: 1,
  secondarySelectionsLowNumber: 1,
  secondarySelectionsHighNumber: 26,
  isPickGame: false,
};
const chosen = (...numbers: (number | string)[]) => numbers.map((number) => ({ number, quickPick: false }));
const { getQuickPicks } = QuickPickServiceManager;

test('asks for what the plays still lack and gives the numbers in that order', async () => {
  const drawn = [{ boards: [[7, 8]] }, { boards: [[9]] }, { boards: [[1]] }];
  const { requests } = fakeServer({ 'POST /random/quickpicks': { body: { boardSpecs: drawn } } });
  const rows = [
    { primary: chosen(1, '2', 3), secondary: [] },
    { primary: chosen(1, 2, 3, 4, 5), secondary: [] },
  ];
  const picks = await getQuickPicks(game, rows, false, 'yes');
  const how = { sortOrder: 'ASCENDING', withReplacement: true };
  expect(requests[0]?.body).toMatchObject({
    boardSpecs: [
      { numberOfSelections: 2, rangeMax: 69, rangeExclusions: [1, 2, 3], ...how },
      { numberOfSelections: 1, rangeMax: 26, rangeExclusions: [], ...how },
      { numberOfSelections: 1, rangeMax: 26, ...how },
    ],
  });
  expect(picks?.model.models.map((pick) => pick.get('boards'))).toEqual([[[7, 8]], [[9]], [[1]]]);
});

test('a second tap is ignored until the first is answered, also with a failure', async () => {
  const server = fakeServer({ 'POST /random/quickpicks': { status: 500 } });
  const first = getQuickPicks(game, 2);
  expect(await getQuickPicks(game, 2)).toBeUndefined();
  await expect(first).rejects.toThrow();
  server.replies['POST /random/quickpicks'] = { body: { boardSpecs: [] } };
  expect(await getQuickPicks(game, 2)).toBeDefined();
  expect(server.requests).toHaveLength(2);
});
