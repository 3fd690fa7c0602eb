/*
 * Checks which numbers are asked of the platform for full and partly filled plays, and that a
 * reply which does not fit the request is rejected. `game` gives the ranges, `chosen` builds
 * numbers already picked and `drawn` the reply for one play. Calls without rows ask for a single
 * empty play.
 */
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
/**
 * Takes strings too, since the exclusions must come out as numbers whichever way a choice was
 * stored.
 */
const chosen = (...numbers: (number | string)[]) => numbers.map((number) => ({ number, quickPick: false }));
const { getQuickPicks } = QuickPickServiceManager;

test('asks for what the plays still lack and gives the numbers in that order', async () => {
  const drawn = [{ boards: [[7, 8]] }, { boards: [[9]] }, { boards: [[1]] }];
  const { requests } = fakeServer({ 'POST /random/quickpicks': { body: { boardSpecs: drawn } } });
  const rows = [
    { primary: chosen(1, '2', 3), secondary: [] },
    { primary: chosen(1, 2, 3, 4, 5), secondary: [] },
  ];
  // The first row has 3 of 5 primary numbers, so 2 are asked for, plus 1 secondary. The second row
  // has all 5 and asks just for its secondary one, which makes three requests from two rows. Any
  // truthy value, such as 'yes', turns replacement on.
  const picks = await getQuickPicks(game, rows, false, 'yes');
  const how = { sortOrder: 'ASCENDING', withReplacement: true };
  expect(requests[0]?.body).toMatchObject({
    boardSpecs: [
      { numberOfSelections: 2, rangeMax: 69, rangeExclusions: [1, 2, 3], ...how },
      { numberOfSelections: 1, rangeMax: 26, rangeExclusions: [], ...how },
      { numberOfSelections: 1, rangeMax: 26, ...how },
    ],
  });
  expect(picks.model.models.map((pick) => pick.get('boards'))).toEqual([[[7, 8]], [[9]], [[1]]]);
});

/**
 * Primary numbers come before secondary ones, as replies are matched to requests by position.
 */
const drawn = (primary: number[], secondary = [9]) => [{ boards: [primary] }, { boards: [secondary] }];

test.each([
  ['no numbers', [{}]],
  ['none for the second set', drawn([1, 2, 3, 4, 5]).slice(0, 1)],
  ['too few', drawn([1, 2, 3, 4])],
  ['one out of range', drawn([1, 2, 3, 4, 70])],
  ['one twice', drawn([1, 2, 3, 4, 4])],
])('a reply with %s is a failure', async (_name, boardSpecs) => {
  fakeServer({ 'POST /random/quickpicks': { body: { boardSpecs } } });
  // Replacement is off by default, so 1, 2, 3, 4, 4 fails: five numbers but four different ones.
  await expect(getQuickPicks(game)).rejects.toThrow('Unable to get quick picks, please try again.');
});

test('a slow call does not hold up the next one', async () => {
  // This promise does not settle, so the second call can finish only if it does not wait for the
  // first.
  const server = fakeServer({ 'POST /random/quickpicks': () => new Promise(() => undefined) });
  void getQuickPicks(game);
  server.replies = { 'POST /random/quickpicks': { body: { boardSpecs: drawn([1, 2, 3, 4, 5]) } } };
  expect((await getQuickPicks(game)).model).toHaveLength(2);
});
