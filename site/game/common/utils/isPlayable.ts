import type { NumberEntry, WagerModel, WagerRow } from 'site/externalServices/qb/js/models/WagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';
import { rulesOf } from './rulesOf';

const betTypesOfDifferentDigits = ['Combo', 'Box', 'Straight/Box'];

/** These bet types pay for the digits in another order. */
export const needsOtherDigits = (game: GameConfig, wager: WagerModel, digits: readonly NumberEntry[]) =>
  game.isPickGame === true &&
  betTypesOfDifferentDigits.includes(wager.get('betType') ?? '') &&
  new Set(digits.map(({ number }) => Number(number))).size === 1;

/** Whether a play could stand on a playslip of the game, with what else the wager says. */
export const isPlayableRow = (game: GameConfig, wager: WagerModel, { primary, secondary }: WagerRow) => {
  const rules = rulesOf(game, wager);
  // How many digits a bet type has is not known before the game's rules are loaded.
  const leastPrimary = game.isPickGame && !game.isGameMatrixLoaded ? 1 : rules.minPrimarySelections;

  const fits = (entries: readonly NumberEntry[], least = 0, most = Number.POSITIVE_INFINITY, low = 0, high = 99) =>
    entries.length >= least &&
    entries.length <= most &&
    (game.isPickGame || new Set(entries.map(({ number }) => Number(number))).size === entries.length) &&
    entries.every(({ number }) => /^\d+$/.test(String(number)) && Number(number) >= low && Number(number) <= high);

  return (
    primary.length > 0 &&
    fits(
      primary,
      leastPrimary,
      rules.maxPrimarySelections,
      rules.primarySelectionsLowNumber,
      rules.primarySelectionsHighNumber,
    ) &&
    fits(
      secondary,
      rules.minSecondarySelections,
      rules.maxSecondarySelections,
      rules.secondarySelectionsLowNumber,
      rules.secondarySelectionsHighNumber,
    ) &&
    !needsOtherDigits(game, wager, primary)
  );
};

/** Whether the wager has plays, and all of them are playable. */
export const isPlayable = (game: GameConfig, wager: WagerModel) => {
  const rows = wager.get('rows') ?? [];
  return rows.length > 0 && rows.every((row) => isPlayableRow(game, wager, row));
};
