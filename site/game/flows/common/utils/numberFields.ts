import type { GameConfig } from 'site/game/common/GameConfig';
import { common } from 'site/nls/i18n';

/** A field of the search, for one number. */
export interface NumberField {
  name: string;
  label: string;
  kind: 'primary' | 'secondary';
  /** How many digits it takes. */
  length: number;
  /** What it may hold, both bounds included. */
  range: [low: number, high: number];
}

const kenoFields = 10;
const betType = 'Straight';

/** How many numbers a play has; of a pick game with that bet type. */
const getMinNumbersForBetType = ({ betTypes = [], minPrimarySelections }: GameConfig, type: string) =>
  betTypes.find(({ id, groupId }) => id === type || groupId === type)?.primarySelectionsRules?.numberOfSelections ??
  minPrimarySelections;

/** Without the game's rules, as after a reload, any two digits will do. */
const rangesOf = (game: GameConfig) => ({
  primary: [game.primarySelectionsLowNumber ?? 0, game.primarySelectionsHighNumber ?? 99] as [number, number],
  secondary: [game.secondarySelectionsLowNumber ?? 0, game.secondarySelectionsHighNumber ?? 99] as [number, number],
});

export const numberFields = (game: GameConfig): NumberField[] => {
  const { isKeno, isCashforlife, minSecondarySelections = 0, classname } = game;
  const ranges = rangesOf(game);
  const names: Record<string, string | undefined> = common.ariaLabel.secondaryNumber;
  const fields = (kind: NumberField['kind'], count: number, name: string) =>
    Array.from({ length: count }, (_, index) => ({
      name: `${kind}${index}`,
      label: `${name} ${index + 1}`,
      kind,
      length: ranges[kind][1] > 9 ? 2 : 1,
      range: ranges[kind === 'secondary' && isCashforlife ? 'primary' : kind],
    }));
  return [
    ...fields('primary', isKeno ? kenoFields : getMinNumbersForBetType(game, betType), 'Number'),
    ...fields('secondary', minSecondarySelections, names[classname] ?? 'Bonus number'),
  ];
};
