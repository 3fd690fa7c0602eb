import type { BetType, GameConfig } from 'site/game/common/GameConfig';

/** The play types that the app offers, in the game's own order; the platform may have others. */
export const getSortedBetTypes = ({ betTypes = [], customBetTypeOrder = [] }: GameConfig): BetType[] =>
  customBetTypeOrder.flatMap((name) => betTypes.find(({ id }) => id === name) ?? []);
