import type { EinstantWager } from 'site/externalServices/qb/js/models/EinstantWagerModel';

/** What an instant game is bought with. Without a `playResult` it waits to be played; a `revealStatus` tells that it was begun. */
export type InstantGameWager = Partial<EinstantWager> & { amount: number; revealName: string };

/** The product number of all of them. */
export const instantProduct = 19;

const randomDigits = (count: number) => Array.from({ length: count }, () => Math.ceil(9 * Math.random())).join('');
const symbols = 'ABCDEFH';

/** Three winning numbers, and the fields under which the player looks for them. */
const scenarioOf = (wins: boolean) => {
  const fields = Array.from({ length: 16 }, (_, index) => `${((index * 7) % 40) + 1}:${symbols[index % 7]}1`);
  return `${wins ? 8 : 32},23,18|${fields}`;
};

/** A play as the platform keeps it. What it wins is settled before it begins: every third one twice its price. */
export const playOf = (wager: InstantGameWager, time: number) => {
  const wins = Math.random() < 1 / 3;
  return {
    playedDate: time,
    externalTransactionId: `I6-${wager.revealVersionId}-${randomDigits(19)}-4-${instantProduct}`,
    revealStatus: null,
    playResult: null,
    scenario: scenarioOf(wins),
    prizeValue: wins ? 2 * wager.amount : 0,
    prizeDivision: wins ? 6 : null,
    gameSystem: 'drn',
    status: 'ACCEPTED',
    ...wager,
  };
};
