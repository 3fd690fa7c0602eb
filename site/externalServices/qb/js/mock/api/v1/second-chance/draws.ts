/*
 * Turns a short table into the full records of second chance draws. A row tells in how many days
 * its winners are posted, and the opening, the deadline and the claim date all follow from that
 * day, so that the same rows stay past or open whenever they are read. Each call makes new
 * objects, which matters to callers that compare draws by identity.
 */
import type { SecondChanceDraw } from 'site/externalServices/qb/js/models/SecondChanceDrawModel';

const day = 86_400_000;
/**
 * In local time, since setHours works with the local clock.
 */
const hourOfDraws = 17;

/**
 * `posted`: in how many days the winners are known. Prizes in whole dollars, each with how many there are. `entries` are
 * those of all players.
 */
interface Draw {
  number: number;
  type: 'Pool' | 'Promotional';
  posted: number;
  /**
   * The first one listed is the one that receives all the winners.
   */
  prizes: readonly (readonly [count: number, value: number])[];
  /**
   * Powerball with the id 2 when absent.
   */
  game?: readonly [name: string, id: number];
  /**
   * Zero when absent.
   */
  entries?: number;
  /**
   * Names as they are shown, given just for draws whose posted day is past.
   */
  winners?: readonly string[];
}

const list: readonly Draw[] = [
  { number: 101, type: 'Pool', posted: -3, prizes: [[2, 1000]], entries: 2, winners: ['Demo P.', 'Robin F.'] },
  { number: 102, type: 'Promotional', posted: -20, prizes: [[2, 1111]], entries: 14, winners: ['Kim L.'] },
  {
    number: 103,
    type: 'Pool',
    posted: 12,
    prizes: [
      [1, 10_000],
      [2, 5000],
      [3, 1000],
    ],
    entries: 27,
  },
  {
    number: 105,
    type: 'Pool',
    posted: 20,
    prizes: [
      [1, 3000],
      [2, 2000],
      [3, 1000],
    ],
    entries: 7,
  },
  { number: 106, type: 'Pool', posted: -200, prizes: [[1, 100]], entries: 9, winners: ['Sam W.'] },
  { number: 107, type: 'Promotional', posted: 25, prizes: [[2, 100]] },
  {
    number: 108,
    type: 'Pool',
    posted: 30,
    prizes: [
      [2, 1000],
      [2, 500],
    ],
    entries: 8,
  },
  { number: 111, type: 'Promotional', posted: 32, prizes: [[1, 100]] },
  { number: 113, type: 'Promotional', posted: 40, prizes: [[4, 1000]], entries: 2 },
  { number: 114, type: 'Pool', posted: 45, prizes: [[3, 12_345]] },
  {
    number: 121,
    type: 'Pool',
    posted: 50,
    prizes: [
      [1, 10_000],
      [1, 500],
      [1, 200],
    ],
    game: ['Lotto', 1],
  },
];

/** The most that one entry can win in it. */
const highestWin = (prizes: Draw['prizes']) => prizes.reduce((sum, [, value]) => sum + value, 0);

/** Draws of second chance, as of today. */
export const secondChanceDraws = (): SecondChanceDraw[] => {
  // setHours returns milliseconds, so whole days can be added to it.
  const today = new Date().setHours(hourOfDraws, 0, 0, 0);
  // A prize's divisionNumber is the draw's number with the index as its last digit: the second
  // prize of draw 103 is 1031.
  return list.map(({ number, type, posted, prizes, game = ['Powerball', 2], entries = 0, winners = [] }) => {
    const winnersPostedBy = today + posted * day;
    // Draw 103 is posted in 12 days, so its deadline was 3 days ago: closed, but without known
    // winners. Draw 105 is posted in 20 days, stays open for 5 more and was opened 55 days ago.
    const entryDeadline = winnersPostedBy - 15 * day;
    return {
      locale: 'en',
      openDate: entryDeadline - 60 * day,
      drawType: type,
      claimByDate: winnersPostedBy + day,
      drawDescription: '',
      drawName: `${type === 'Pool' ? 'Monthly' : 'Special'} draw ${number}`,
      drawNumber: number,
      entryDeadline,
      winnersPostedBy,
      drawDate: null,
      numEntries: entries,
      totalPrizeValue: highestWin(prizes),
      totalWinners: winners.length,
      drawGames: [{ gameName: game[0], gameId: game[1] }],
      drawPrizes: prizes.map(([prizeCount, totalPrizeValue], index) => ({
        divisionNumber: number * 10 + index,
        prizeDescription: `$${totalPrizeValue.toLocaleString('en-US')}`,
        prizeCount,
        totalPrizeValue,
        prizeType: 0,
        drawPrizeWinners: index ? [] : winners.map((playerName) => ({ playerName, playerMunicipality: 'Fairview' })),
      })),
    };
  });
};
