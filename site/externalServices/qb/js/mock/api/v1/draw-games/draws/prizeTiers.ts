import type { RuleSet } from 'site/externalServices/qb/js/mock/api/v1/draw-games/rules/ruleSets';
import type { PrizeTier } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { diceOf } from './results';

/** Dollars by match, the best first. */
type Prizes = Readonly<Record<string, number | 'jackpot'>>;

/** In keno the play decides what a match is worth: its draws have no list. */
const prizesOf: Record<string, Prizes | undefined> = {
  pwrb: {
    '5/5+PB': 'jackpot',
    '5/5': 1_000_000,
    '4/5+PB': 50_000,
    '4/5': 100,
    '3/5+PB': 100,
    '3/5': 7,
    '2/5+PB': 7,
    '1/5+PB': 4,
    '0/5+PB': 4,
  },
  mega: {
    '5/5+Mega': 'jackpot',
    '5/5': 1_000_000,
    '4/5+Mega': 5000,
    '4/5': 500,
    '3/5+Mega': 50,
    '3/5': 5,
    '2/5+Mega': 5,
    '1/5+Mega': 2,
    '0/5+Mega': 1,
  },
  loto: { '6/6': 'jackpot', '5/6': 1500, '4/6': 75, '3/6 Free Tkt': 0 },
  c4l: {
    '5/5+CB': 7_000_000,
    '5/5': 1_000_000,
    '4/5+CB': 2500,
    '4/5': 500,
    '3/5+CB': 100,
    '3/5': 25,
    '2/5+CB': 10,
    '2/5': 4,
    '1/5+CB': 2,
  },
  life: {
    '5/5+LB': 5_750_000,
    '5/5': 390_000,
    '4/5+LB': 5000,
    '4/5': 200,
    '3/5+LB': 150,
    '3/5': 20,
    '2/5+LB': 25,
    '2/5': 3,
    '1/5+LB': 6,
    '0/5+LB': 4,
  },
  csh5: { '5/5': 'jackpot', '4/5': 250, '3/5': 10, '2/5': 1 },
  // Of a play for half a dollar.
  pck3: {
    Straight: 300,
    'Box 3-Way': 100,
    'Box 6-Way': 50,
    'Front Pair': 30,
    'Back Pair': 30,
    '1-Off 1 Digit': 29,
    '1-Off 2 Digits': 2.5,
    '1-Off 3 Digits': 9,
  },
  pck4: {
    Straight: 3000,
    'Box 4-Way': 750,
    'Box 6-Way': 500,
    'Box 12-Way': 250,
    'Box 24-Way': 125,
    'Front Three': 300,
    'Back Three': 300,
    'Front Pair': 30,
    'Middle Pair': 30,
    'Back Pair': 30,
    '1-Off 1 Digit': 152,
    '1-Off 2 Digits': 27,
    '1-Off 3 Digits': 17,
    '1-Off 4 Digits': 37,
  },
};

const doublePlay: Prizes = {
  '5/5+PB': 10_000_000,
  '5/5': 500_000,
  '4/5+PB': 50_000,
  '4/5': 500,
  '3/5+PB': 500,
  '3/5': 20,
  '2/5+PB': 20,
  '1/5+PB': 10,
  '0/5+PB': 7,
};

/** With the add-on. A jackpot is not multiplied, and Powerball's second prize is always doubled. */
const multiplied = (gameId: string, prizes: Prizes, multiplier: number): Prizes => ({
  ...Object.fromEntries(
    Object.entries(prizes).map(([name, prize]) => [name, prize === 'jackpot' ? 0 : prize * multiplier]),
  ),
  ...(gameId === 'pwrb' && { '5/5': 2_000_000 }),
});

/** What a draw paid, and to how many. Every other jackpot is won. */
export const prizeTiersOf = (rules: RuleSet, number: number, multiplier?: number, collected = 0): PrizeTier[] => {
  const { gameId } = rules;
  const dice = diceOf(`${gameId} ${number} winners`);
  const tiersOf = (prizes: Prizes, kind: Partial<PrizeTier> = {}) =>
    Object.entries(prizes).map(([name, prize], rank): PrizeTier => {
      const isJackpot = prize === 'jackpot';
      // Pick games have a tier for each kind of play: the smaller the prize, the more win it.
      const mostWinners = rules.drawNames && !isJackpot ? 6000 / prize : 4 ** rank;
      return {
        name: name.padEnd(10),
        prizeType: isJackpot ? 'PARAMUTUEL' : 'FIXED',
        multiplier: false,
        drawType: 'Regular',
        shareCount: isJackpot ? (number + 1) % 2 : dice(mostWinners),
        shareAmount: 100 * (isJackpot ? collected : prize),
        ...kind,
      };
    });
  const prizes = prizesOf[gameId] ?? {};
  const tiers = [
    ...tiersOf(prizes),
    ...(multiplier ? tiersOf(multiplied(gameId, prizes, multiplier), { multiplier: true }) : []),
    ...(gameId === 'pwrb' ? tiersOf(doublePlay, { drawType: 'Double Play' }) : []),
  ];
  return tiers.map((tier, index) => ({ id: String(index + 1), ...tier }));
};
