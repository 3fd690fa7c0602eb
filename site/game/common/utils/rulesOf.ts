import type { GameConfig } from 'site/game/common/GameConfig';
import type { Wager } from 'site/game/common/utils/WagerUtils';

/** How many numbers the player has chosen to play; nothing in games where that is fixed. */
const numbersChosen = ({ isKeno, isPickGame, betTypes = [] }: GameConfig, { betType, spot }: Wager['attributes']) => {
  if (isKeno) return spot;
  if (!isPickGame || !betType) return undefined;
  const { primarySelectionsRules } = betTypes.find(({ id, groupId }) => id === betType || groupId === betType) ?? {};
  return primarySelectionsRules?.numberOfSelections;
};

/**
 * The game's record with as many numbers to a play as the wager asks for, in pick games by its bet type, in keno by its
 * spots. A copy for use at once: the record itself is completed in the background and serves other pages.
 */
export const rulesOf = (game: GameConfig, { attributes }: Wager): GameConfig => {
  const count = numbersChosen(game, attributes);
  return { ...game, ...(count && { minPrimarySelections: count, maxPrimarySelections: count }) };
};
