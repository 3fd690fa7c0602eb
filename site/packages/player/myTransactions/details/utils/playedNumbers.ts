import type { PlayerWagerModel } from 'site/externalServices/qb/js/models/PlayerWagerModel';
import type { GameConfig } from 'site/game/common/GameConfig';

interface Play {
  primary: readonly (number | string)[];
  secondary: readonly (number | string)[];
  /** How many of each the app has picked. */
  quickPicks: readonly [primary: number, secondary: number];
}

/** "07" is 7. */
const faceOf = (text: string) => (/^\d+$/.test(text) ? Number(text) : text);

/** Of pick games every digit is a number: "76X" is 7 and 6. */
const numbersIn = (board: string, isPickGame?: boolean): readonly string[] =>
  board.match(isPickGame ? /\d/g : /\S+/g) ?? [];

/** The plays in a transaction's document; a "-" stands before the secondary numbers. */
export const playedNumbers = (transaction: PlayerWagerModel, game?: Pick<GameConfig, 'isPickGame'>): Play[] => {
  const body = transaction.getComments();
  const primaryPicks = transaction.getPrimaryQPValues(body);
  const secondaryPicks = transaction.getPowerQPValues(body);
  return transaction.getBoards(body).map((board, index) => {
    const numbers = numbersIn(board, game?.isPickGame);
    const end = numbers.includes('-') ? numbers.indexOf('-') : numbers.length;
    return {
      primary: numbers.slice(0, end).map(faceOf),
      secondary: numbers.slice(end + 1).map(faceOf),
      quickPicks: [Number(primaryPicks[index]), Number(secondaryPicks[index])],
    };
  });
};
