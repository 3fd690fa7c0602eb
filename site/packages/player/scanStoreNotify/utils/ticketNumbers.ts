import type { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';

export type Numbers = readonly (number | string)[];

/** A number of a ticket, and whether it was drawn. */
export interface PlayedNumber {
  value: number | string;
  isWinNumber: boolean;
}

/** The digits of a pick game may come as one text: "1234". */
export const numbersIn = (gameName: string | null, numbers?: Numbers | null): Numbers => {
  const played = numbers ?? [];
  const isPickGame = gameconfigmanager.getGameConfiguration(gameName)?.isPickGame;
  return isPickGame ? played.flatMap((number) => [...String(number)]) : played;
};

export const getWinningNumbers = (draw: DrawInfoModel) => ({
  primary: numbersIn(draw.get('gameName') ?? null, draw.getPrimaryNumbers()),
  secondary: draw.getSecondaryNumbers() ?? [],
});

/** The numbers of each play. */
export const getBoardsNumbers = ({ gameName, boards }: Pick<StoredWager, 'gameName' | 'boards'>) =>
  boards.map(({ primarySelections, secondarySelections }) => ({
    primary: numbersIn(gameName, primarySelections),
    secondary: (secondarySelections ?? []) as Numbers,
  }));

/** A ticket writes "08" where the draw has "8". */
const comparedWith =
  (drawn: Numbers) =>
  (value: number | string): PlayedNumber => ({
    value,
    isWinNumber: drawn.some((number) => Number(number) === Number(value)),
  });

/** The numbers of each play against those of the draw. */
export const getPlayerNumbers = (draw: DrawInfoModel, wager: StoredWager) => {
  const drawn = getWinningNumbers(draw);
  return getBoardsNumbers(wager).map(({ primary, secondary }, index) => ({
    primarySelections: primary.map(comparedWith(drawn.primary)),
    secondarySelections: secondary.map(comparedWith(drawn.secondary)),
    quickPick: wager.boards[index]?.primarySelectionsQuickpicked ?? false,
  }));
};
