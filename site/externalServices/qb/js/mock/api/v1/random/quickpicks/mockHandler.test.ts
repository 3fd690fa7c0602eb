/*
 * Checks through the app's own collection that quick picks follow what is asked: the order, the
 * numbers left out and whether one may come again.
 */
import { QuickPickCollection } from 'site/externalServices/qb/js/models/QuickPickCollection';
import type { QuickPick } from 'site/externalServices/qb/js/models/QuickPickModel';
import { read } from 'site/externalServices/qb/js/utils/request';
import { startOffline } from 'tests/offline';
import { expect, it } from 'vitest';

it('draws as it is asked: in which order, and whether a number may come twice', async () => {
  startOffline();
  // Asks for 40 numbers out of 42 unless told otherwise, so that nearly the whole range is used
  // up.
  const draw = async (how: Partial<QuickPick>) => {
    const picks = new QuickPickCollection([{ numberOfSelections: 40, rangeMin: 1, rangeMax: 42, ...how }]);
    await read(picks, 'ERROR.KTS.Random.QuickPicks.getQuickPicks', { reset: true });
    return picks.at(0)?.get('boards')?.[0] ?? [];
  };
  const ascending = (numbers: number[]) => [...numbers].sort((one, other) => one - other);

  // Two exclusions leave exactly 40 numbers, so the sorted board is known in full although it is
  // drawn.
  const sorted = await draw({ sortOrder: 'ASCENDING', rangeExclusions: [7, 13] });
  expect(sorted).toEqual(Array.from({ length: 42 }, (_, index) => index + 1).filter((one) => one !== 7 && one !== 13));
  const unsorted = await draw({ sortOrder: 'UNSORTED' });
  expect([new Set(unsorted).size, unsorted.length]).toEqual([40, 40]);
  expect(unsorted).not.toEqual(ascending(unsorted));
  // Fewer than 40 different ones among 40 drawn numbers means that at least one came twice.
  expect(new Set(await draw({ withReplacement: true })).size).toBeLessThan(40);
});
