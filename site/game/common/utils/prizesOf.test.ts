/*
 * Gives the same payments to prizesOf in two forms, and expects equal results.
 */
import { DrawInfoModel, type PrizeTier } from 'site/externalServices/qb/js/models/DrawInfoModel';
import { expect, it } from 'vitest';
import { prizesOf } from './prizesOf';

/**
 * The blanks after the name are there to be trimmed: the expected match is "5/5+PB".
 */
const top = { name: '5/5+PB    ', shareCount: 1, shareAmount: 500 };

it.each<[string, PrizeTier[]]>([
  [
    'in fields of the tier, and in its name',
    [
      { ...top, multiplierShareCount: 2, multiplierShareAmount: 900 },
      { ...top, name: '5/5+PB DP ', shareAmount: 700 },
    ],
  ],
  [
    'in tiers of their own, and by the kind of draw',
    [
      { ...top, multiplier: false, drawType: 'Regular' },
      { ...top, multiplier: true, drawType: 'Regular', shareCount: 2, shareAmount: 900 },
      { ...top, multiplier: false, drawType: 'Double Play', shareAmount: 700 },
    ],
  ],
])('knows what was paid with the multiplier and in Double Play %s', (_form, prizeTiers) => {
  // In the first form one tier yields two prizes, 1 winner of 500 and 2 of 900; in the second they
  // are separate tiers.
  expect(prizesOf(new DrawInfoModel({ prizeTiers }))).toEqual({
    regular: [{ match: '5/5+PB', winners: 1, amount: 500 }],
    multiplied: [{ match: '5/5+PB', winners: 2, amount: 900 }],
    doublePlay: [{ match: '5/5+PB', winners: 1, amount: 700 }],
  });
});
