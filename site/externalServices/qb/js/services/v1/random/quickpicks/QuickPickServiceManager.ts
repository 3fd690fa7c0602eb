import { QuickPickCollection } from 'site/externalServices/qb/js/models/QuickPickCollection';
import { type QuickPick, QuickPickModel } from 'site/externalServices/qb/js/models/QuickPickModel';
import type { NumberEntry, WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import { read } from 'site/externalServices/qb/js/utils/request';
import type { GameConfig } from 'site/game/common/GameConfig';

type Ranges = Pick<
  GameConfig,
  | 'minPrimarySelections'
  | 'primarySelectionsLowNumber'
  | 'primarySelectionsHighNumber'
  | 'minSecondarySelections'
  | 'secondarySelectionsLowNumber'
  | 'secondarySelectionsHighNumber'
  | 'isPickGame'
>;

let isPending = false;

/** What is missing of one set of numbers; nothing when the player has chosen them all. */
const missing = (
  chosen: readonly NumberEntry[] = [],
  [count, low, high]: readonly unknown[],
  how: Pick<QuickPick, 'sortOrder' | 'withReplacement'>,
) => {
  const numberOfSelections = Number(count ?? 0) - chosen.length;
  if (!(numberOfSelections > 0)) return [];
  const rangeExclusions = chosen.map(({ number }) => Number(number));
  return [
    new QuickPickModel({ numberOfSelections, rangeMin: Number(low), rangeMax: Number(high), ...how, rangeExclusions }),
  ];
};

const picksFor = (game: Ranges, row: Partial<WagerRow>, how: Pick<QuickPick, 'sortOrder' | 'withReplacement'>) => [
  ...missing(
    row.primary,
    [game.minPrimarySelections, game.primarySelectionsLowNumber, game.primarySelectionsHighNumber],
    how,
  ),
  ...missing(
    row.secondary,
    [game.minSecondarySelections, game.secondarySelectionsLowNumber, game.secondarySelectionsHighNumber],
    how,
  ),
];

export const QuickPickServiceManager = {
  /**
   * Has the platform draw numbers for as many plays as `boards` says, or for what the given rows still lack. For each
   * play the reply holds the primary numbers and then the secondary ones. Gives nothing while another call is pending.
   */
  async getQuickPicks(
    game: Ranges,
    boards: number | readonly Partial<WagerRow>[] = 1,
    unsorted = false,
    withReplacement: unknown = false,
  ) {
    if (isPending) return undefined;
    isPending = true;
    try {
      const rows = typeof boards === 'number' ? Array.from({ length: boards }, () => ({})) : boards;
      const sortOrder = unsorted || game.isPickGame ? 'UNSORTED' : 'ASCENDING';
      const how = { sortOrder, withReplacement: Boolean(withReplacement) } as const;
      const picks = new QuickPickCollection(rows.flatMap((row) => picksFor(game, row, how)));
      return await read(picks, 'ERROR.KTS.Random.QuickPicks.getQuickPicks', {
        url: `${picks.url()}?_x=${Date.now()}`,
        reset: true,
      });
    } finally {
      isPending = false;
    }
  },
};
