import { QuickPickCollection } from 'site/externalServices/qb/js/models/QuickPickCollection';
import { type QuickPick, QuickPickModel } from 'site/externalServices/qb/js/models/QuickPickModel';
import type { NumberEntry, WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import { read, serviceError } from 'site/externalServices/qb/js/utils/request';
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

const errorKey = 'ERROR.KTS.Random.QuickPicks.getQuickPicks';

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

/** Whether the numbers are those that were asked for; no play could be made of others. */
const isDrawn = (asked: QuickPick, [numbers = []]: number[][] = []) => {
  const { numberOfSelections, rangeMin, rangeMax, rangeExclusions = [], withReplacement } = asked;
  return (
    numbers.length === numberOfSelections &&
    numbers.every((number) => number >= rangeMin && number <= rangeMax) &&
    (withReplacement || new Set([...rangeExclusions, ...numbers]).size === rangeExclusions.length + numbers.length)
  );
};

export const QuickPickServiceManager = {
  /**
   * Has the platform draw numbers for as many plays as `boards` says, or for what the given rows still lack. For each
   * play the reply holds the primary numbers and then the secondary ones.
   */
  async getQuickPicks(
    game: Ranges,
    boards: number | readonly Partial<WagerRow>[] = 1,
    unsorted = false,
    withReplacement: unknown = false,
  ) {
    const rows = typeof boards === 'number' ? Array.from({ length: boards }, () => ({})) : boards;
    const sortOrder = unsorted || game.isPickGame ? 'UNSORTED' : 'ASCENDING';
    const how = { sortOrder, withReplacement: Boolean(withReplacement) } as const;
    const asked = rows.flatMap((row) => picksFor(game, row, how));
    const picks = new QuickPickCollection(asked);
    const reply = await read(picks, errorKey, { url: `${picks.url()}?_x=${Date.now()}`, reset: true });
    if (asked.every(({ attributes }, index) => isDrawn(attributes, picks.at(index)?.get('boards')))) return reply;
    throw serviceError(errorKey, reply);
  },
};
