import type { GameConfig } from 'site/game/common/GameConfig';
import { common } from 'site/nls/i18n';

/** For how many draws a wager may run, as the draws picker offers it. */
export interface DrawOption {
  duration: number;
  /** Marks the choice in the picker; of a subscription it is also the text shown. */
  value: number | string;
  type: 'wager' | 'subscription';
  /** How many weeks the draws of a subscription take. */
  subscriptionWeek?: string;
}

const counted = (count: number, one: string, more: string) => `${count} ${count === 1 ? one : more}`;

/** "1 Draw", "4 Draws". */
export const drawsText = (draws: number) =>
  counted(draws, common.defaultExtendedDrawSelectionSuffix, common.defaultSubscriptionDrawSelectionSuffix);

/** "1 Day", "4 Days". */
export const daysText = (days: number) =>
  counted(days, common.defaultAonExtendedDrawSelectionSuffix, common.defaultAonSubscriptionDrawSelectionSuffix);

/** "1 Week", "4 Weeks"; nothing where the draws don't make whole weeks. */
const weeksText = (draws: number, { drawsPerWeek }: Pick<GameConfig, 'drawsPerWeek'>) =>
  drawsPerWeek && draws % drawsPerWeek === 0 ? counted(draws / drawsPerWeek, 'Week', 'Weeks') : '';

export const wagerOptions = ({ durations = [] }: Pick<GameConfig, 'durations'>): DrawOption[] =>
  durations.map((duration) => ({ duration, value: duration, type: 'wager' }));

export const subscriptionOptions = (game: Pick<GameConfig, 'subscriptionRules' | 'drawsPerWeek'>): DrawOption[] =>
  (game.subscriptionRules.durations ?? []).map((duration) => ({
    duration,
    value: drawsText(duration),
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
