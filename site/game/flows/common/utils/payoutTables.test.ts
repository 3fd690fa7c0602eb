/*
 * Checks the payout tables of several games, special prizes included. Each case names a game,
 * gives its prize tiers, and lists the expected tables in order, every table flattened to one line
 * of title and rows.
 */
import { DrawInfoModel } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { startGames } from 'tests/games';
import { expect, it } from 'vitest';
import { payoutTables } from './payoutTables';

/**
 * Amounts are in cents: 250 is expected as $2.50. The name is padded with spaces that must not
 * turn up in the result. An amount of 9 stands where a named prize has to replace it.
 */
const tier = (name: string, shareAmount: number, rest = {}) => ({
  name: `${name}  `,
  shareCount: 1200,
  shareAmount,
  ...rest,
});
const doublePlay = { drawType: 'Double Play' };

it.each([
  [
    'powerball',
    [
      tier('5/5+PB', 9),
      tier('5/5', 100_000_000),
      tier('5/5', 200_000_000, { multiplier: true }),
      tier('5/5+PB', 9, doublePlay),
      tier('5/5', 50_000_000, doublePlay),
    ],
    [
      'Powerball Prizes Paid: 5/5+PB 1,200 Jackpot, 5/5 1,200 $1,000,000',
      'Power Play Prizes Paid: 5/5+PB - -, 5/5 1,200 $2,000,000',
      'Double Play Prizes Paid: 5/5+PB 1,200 $10,000,000, 5/5 1,200 $500,000',
    ],
  ],
  [
    'megamillions',
    [tier('5/5+Mega', 9, { multiplierShareAmount: 9 }), tier('0/5+Mega', 100)],
    ['Prizes Paid: 5/5+Mega 1,200 Jackpot, 0/5+Mega 1,200 $1', 'Megaplier: 5/5+Mega - -, 0/5+Mega - -'],
  ],
  ['lotto', [tier('3/6 Free Tkt', 0)], ['Prizes Paid: 3/6 1,200 Free Tkt']],
  [
    'luckyforlife',
    [tier('5/5+LB', 9), tier('5/5', 9)],
    ['Prizes Paid: 5/5+LB 1,200 $1,000 A Day For Life, 5/5 1,200 $25,000 A Year For Life'],
  ],
  ['cashforlife', [tier('5/5', 9)], ['Prizes Paid: 5/5 1,200 $1,000 A Week For Life']],
  ['pick3', [tier('1-Off', 250)], ['Prizes Paid: 1-Off 1,200 $2.50']],
])('tells what a draw of %s paid', (classname, prizeTiers, tables) => {
  startGames();
  // Every case gets two results, yet only powerball expects a Double Play table.
  const results = [{ primary: ['1'] }, { primary: ['2'] }];
  const draw = new DrawInfoModel({ prizeTiers, results });
  // Cells are joined by spaces, so `- -` in an expected line is a dash for the winners and one for
  // the prize.
  const written = payoutTables(gameconfigmanager.gameNamed(classname), draw).map(
    ({ title, rows }) => `${title}: ${rows.map((row) => row.join(' ')).join(', ')}`,
  );
  expect(written).toEqual(tables);
});
