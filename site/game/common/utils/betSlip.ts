import type { NumberEntry, WagerModel, WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { rulesOf } from 'site/game/common/utils/rulesOf';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import type { NumberSet, PickedNumbers } from 'site/js/widgets/NumberPickerWidget';

/** What is to be picked for one opening of the bet slip. */
export interface BetSlip {
  game: GameConfig;
  /** The play being edited; none for a new one. */
  edited?: WagerRow;
  /** Two plays are picked at once, one after the other. */
  isPair: boolean;
  primary: NumberSet;
  secondary: NumberSet;
  /** The secondary numbers have a step of their own. */
  hasSecondStep: boolean;
}

const rowsOf = (wager: WagerModel) => wager.get('rows') ?? [];

export const betSlipFor = (game: GameConfig, wager: WagerModel, boardNumber?: number | null): BetSlip => {
  const edited = boardNumber == null ? undefined : rowsOf(wager)[boardNumber];
  const isPair = game.isLotto === true && !edited;
  const keepsCount = game.isKeno && edited;
  const rules = rulesOf(game, wager);
  const primary = {
    // Until the game's rules are loaded its counts may be texts.
    count: keepsCount ? edited.primary.length : Number(rules.minPrimarySelections),
    low: Number(game.primarySelectionsLowNumber),
    high: Number(game.primarySelectionsHighNumber),
  };
  const secondary = {
    count: keepsCount ? (edited.secondary?.length ?? 0) : Number(game.minSecondarySelections ?? 0),
    low: Number(game.secondarySelectionsLowNumber),
    high: Number(game.secondarySelectionsHighNumber),
    class: game.classname,
  };
  return {
    game,
    edited,
    isPair,
    primary,
    secondary: isPair ? primary : secondary,
    hasSecondStep: isPair || secondary.count > 0,
  };
};

/** How many rows the wager gets with the play; a keno wager has one. */
const rowsAdded = ({ game, edited, isPair }: BetSlip, wager: WagerModel) => {
  if (edited || (game.isKeno && rowsOf(wager).length)) return 0;
  return isPair ? 2 : 1;
};

/** Whether the wager can take so many new plays. */
export const canTakePlays = (plays: number, slip: BetSlip, wager: WagerModel) =>
  rowsOf(wager).length + plays * rowsAdded(slip, wager) <= (slip.game.maxBoards ?? Number.POSITIVE_INFINITY);

/** Puts the play, or the pair of them, into the wager. */
export const storePlay = (slip: BetSlip, wager: WagerModel, { primary, secondary }: PickedNumbers) => {
  const { game, edited, isPair } = slip;
  const row = (first: readonly NumberEntry[], second: readonly NumberEntry[] = []) => {
    const play: WagerRow = { primary: [...first], secondary: [...second] };
    if (!game.isPickGame) wagerutils.sortRow(play);
    return play;
  };
  const rows = rowsOf(wager);
  const replaced = edited ?? (game.isKeno ? rows[0] : undefined);
  if (replaced) {
    const play = row(primary, game.isLotto ? replaced.secondary : secondary);
    wager.set(
      'rows',
      rows.map((one) => (one === replaced ? play : one)),
    );
  } else {
    wager.set('rows', [...rows, ...(isPair ? [row(primary), row(secondary)] : [row(primary, secondary)])]);
  }
};
