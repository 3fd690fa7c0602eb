import type { GameConfig } from 'site/game/common/GameConfig';

/** For how many draws a wager may run, as the draws picker offers it. */
export interface DrawOption {
  duration: number;
  /** Marks the choice in the picker; of a subscription it is also the text shown. */
  value: number | string;
  type: 'wager' | 'subscription' | 'continous';
  /** How many weeks the draws of a subscription take. */
  subscriptionWeek?: string;
}

/** "1 Week", "4 Weeks"; nothing where the draws don't make whole weeks. */
export const weeksText = (draws: number, { drawsPerWeek }: Pick<GameConfig, 'drawsPerWeek'>) => {
  if (!draws || !drawsPerWeek || draws % drawsPerWeek) return '';
  const weeks = draws / drawsPerWeek;
  return `${weeks} ${weeks === 1 ? 'Week' : 'Weeks'}`;
};

export const wagerOptions = ({ durations = [] }: Pick<GameConfig, 'durations'>): DrawOption[] =>
  durations.map((duration) => ({ duration, value: duration, type: 'wager' }));

/** `suffix` follows the number of draws where there is more than one. */
export const subscriptionOptions = (
  game: Pick<GameConfig, 'subscriptionRules' | 'drawsPerWeek'>,
  suffix: string,
): DrawOption[] =>
  (game.subscriptionRules.durations ?? []).map((duration) => ({
    duration,
    value: `${duration} ${duration === 1 ? 'Draw' : suffix}`,
    type: 'subscription',
    subscriptionWeek: weeksText(duration, game),
  }));

type DrawsOfDay = Pick<GameConfig, 'isAON' | 'drawNames'>;

/** Where a game has several draws a day and the player takes "ALL" of them, each day counts that many draws. */
const drawsPerDay = (chosenNames: readonly string[] = [], { isAON, drawNames = [] }: DrawsOfDay) =>
  isAON && chosenNames[0]?.toUpperCase() === 'ALL' ? drawNames.length - 1 : 1;

export const durationOf = (days: number | undefined, chosenNames: readonly string[] | undefined, game: DrawsOfDay) =>
  (days || 1) * drawsPerDay(chosenNames, game);

export const daysOf = (duration: number, chosenNames: readonly string[] | undefined, game: DrawsOfDay) =>
  duration / drawsPerDay(chosenNames, game);
