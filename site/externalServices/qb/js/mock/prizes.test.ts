/*
 * Checks which divisions prizesFor finds for plays in fixed draws, and how much they pay. Each row
 * gives a game, plays written as text, the choices of the wager and the prizes expected; the body
 * turns the plays into boards and has the tiers built from the game's own rules. The comparison is
 * exact and in the order of the boards, so a losing play that won something would fail the row.
 */
import type { StoredWager } from 'site/externalServices/qb/js/models/PlayerTicketModel';
import { expect, it } from 'vitest';
import { prizeTiersOf } from './api/v1/draw-games/draws/prizeTiers';
import type { Result } from './api/v1/draw-games/draws/results';
import { rulesOf } from './api/v1/draw-games/rules/ruleSets';
import { prizesFor } from './prizes';

/**
 * Splits at spaces only, so "903" stays a single entry; for pick games prizesFor reads the drawn
 * digits from that first entry.
 */
const drawn = (primary: string, secondary?: string, multiplier?: string): Result => ({
  primary: primary.split(' '),
  secondary: secondary?.split(' '),
  multiplier,
  prizeTierId: 'Regular',
});

/**
 * The second result of "pwrb" counts only for wagers with doubleplay: 11 12 13 wins nothing
 * without it.
 */
const results: Record<string, Result[]> = {
  pwrb: [drawn('1 2 3 4 5', '6', '3'), { ...drawn('11 12 13 14 15', '16'), prizeTierId: 'Double Play' }],
  mega: [drawn('1 2 3 4 5', '6', '5')],
  loto: [drawn('1 2 3 4 5 6')],
  c4l: [drawn('1 2 3 4 5', '4')],
  csh5: [drawn('1 2 3 4 5')],
  keno: [drawn(Array.from({ length: 20 }, (_, index) => index + 1).join(' '), '19 20', '5')],
  pck3: [drawn('903')],
  pck4: [drawn('1122')],
};

type Choices = Partial<StoredWager> & { betType?: string; multiplier?: boolean };

/** Plays are written "1 2 3 4 5 + 6"; prizes are whole dollars. */
it.each<[game: string, plays: string[], choices: Choices, prizes: [division: string, dollars: number][]]>([
  ['pwrb', ['1 2 3 40 41 + 7', '1 2 40 41 42 + 7'], {}, [['3/5', 7]]],
  [
    'pwrb',
    ['1 2 3 40 41 + 7', '40 41 42 43 44 + 6'],
    { multiplier: true },
    [
      ['3/5', 21],
      ['0/5+PB', 12],
    ],
  ],
  [
    'pwrb',
    ['1 2 3 4 5 + 7', '1 2 3 4 5 + 6'],
    { multiplier: true },
    [
      ['5/5', 2_000_000],
      ['5/5+PB', 284_000_000],
    ],
  ],
  ['pwrb', ['11 12 13 40 41 + 7'], {}, []],
  ['pwrb', ['11 12 13 40 41 + 7'], { multiplier: true, doubleplay: true }, [['3/5 Double Play', 20]]],
  ['mega', ['1 40 41 42 43 + 6'], { multiplier: true }, [['1/5+Mega', 10]]],
  [
    'loto',
    ['01 02 03 04 40 41', '1 2 3 40 41 42'],
    { multiplier: true },
    [
      ['4/6', 75],
      ['3/6 Free Tkt', 0],
    ],
  ],
  ['c4l', ['40 41 42 43 44 + 4', '1 40 41 42 43 + 4'], {}, [['1/5+CB', 2]]],
  ['csh5', ['1 2 40 41 42'], {}, [['2/5', 1]]],
  ['keno', ['1 2 3 4'], { stake: 100 }, [['4/4', 72]]],
  ['keno', ['1 2 40 41'], { stake: 500, multiplier: true }, [['2/4', 25]]],
  ['keno', ['40 41 42 43 44 45 46 47 48 49'], { stake: 100, trevix: true }, [['0/10', 4]]],
  ['keno', ['40 41 42 43 44 45 46 47 48'], { stake: 100 }, []],
  ['pck3', ['9 0 3', '3 0 9'], { betType: 'Straight', stake: 100, multiplier: true }, [['Straight', 600]]],
  ['pck3', ['3 0 9', '3 0 8'], { betType: 'Box', stake: 50 }, [['Box 6-Way', 50]]],
  [
    'pck3',
    ['9 0 3', '3 0 9'],
    { betType: 'Straight/Box', stake: 100 },
    [
      ['Straight', 300],
      ['Box 6-Way', 50],
      ['Box 6-Way', 50],
    ],
  ],
  ['pck3', ['3 0 9'], { betType: 'Combo', stake: 50 }, [['Straight', 300]]],
  ['pck3', ['9 0', '0 3'], { betType: 'Front Pair', stake: 50 }, [['Front Pair', 30]]],
  ['pck3', ['9 0', '0 3'], { betType: 'Bck2', stake: 50 }, [['Back Pair', 30]]],
  [
    'pck3',
    ['0 0 3', '0 9 2', '9 0 3', '7 0 3'],
    { betType: '1-Off', stake: 100 },
    [
      ['1-Off 1 Digit', 58],
      ['1-Off 3 Digits', 18],
    ],
  ],
  ['pck4', ['1 2', '1 1'], { betType: 'Middle Pair', stake: 50 }, [['Middle Pair', 30]]],
  ['pck4', ['2 1 2 1'], { betType: 'Box24', stake: 50 }, [['Box 6-Way', 500]]],
  ['pck4', ['1 1 2', '1 2 2'], { betType: 'Back Three', stake: 50 }, [['Back Three', 300]]],
])('%s pays %j with %j %j', (gameName, plays, { betType, multiplier = false, ...choices }, prizes) => {
  const boards = plays.map((play) => {
    // Without " + " there is no second part, so the secondary selections stay undefined and count
    // as no hits.
    const [primary, secondary] = play.split(' + ').map((numbers) => numbers.split(' '));
    return { betType, multiplier, primarySelections: primary, secondarySelections: secondary };
  });
  const draw = results[gameName] ?? [];
  // The last argument comes back as the "5/5+PB" prize of 284,000,000 dollars, untouched by the
  // multiplier. Draws without a multiplier pass NaN here.
  const prizeTiers = prizeTiersOf(rulesOf(gameName), 1, Number(draw[0]?.multiplier), 284_000_000);
  const won = prizesFor({ boards, ...choices }, { gameName, results: draw, prizeTiers });
  // Amounts are cents until here. In keno, 2 of 4 spots pay 1 dollar per dollar: 1 * 500 cents * 5
  // = 2500, hence 25. For "Straight/Box" half the stake goes to each part, so a dollar wins the
  // 300 that 50 cents win on a straight alone.
  expect(won.map(({ division, amount }) => [division, amount / 100])).toEqual(prizes);
});
