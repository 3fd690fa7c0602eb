import type { DrawInfoModel, PrizeTier } from 'site/externalServices/qb/js/models/DrawInfoModel';

/** What one match paid; the amount in cents, for each winner. */
export interface Prize {
  match: string;
  winners: number;
  amount: number;
}

export interface DrawPrizes {
  regular: readonly Prize[];
  /** With the game's multiplier. */
  multiplied: readonly Prize[];
  doublePlay: readonly Prize[];
}

const doublePlayMark = 'DP';

const isDoublePlay = ({ name = '', drawType }: PrizeTier) =>
  drawType === 'Double Play' || name.includes(doublePlayMark);

const prizeOf = ({ name = '', shareCount = 0, shareAmount = 0 }: PrizeTier): Prize => ({
  match: name.replace(doublePlayMark, '').trim(),
  winners: shareCount,
  amount: shareAmount,
});

/** Names come padded with blanks. */
export const matchKey = (match: string) => match.replace(/\s/g, '');

/** The match that is paid with a ticket in the place of money. */
export const freeTicket = { key: '3/6FreeTkt', match: '3/6' };

/** What a draw paid, in the platform's order, in whichever form its tiers come. */
export const prizesOf = (draw: DrawInfoModel): DrawPrizes => {
  const tiers = draw.get('prizeTiers') ?? [];
  const single = tiers.filter((tier) => !isDoublePlay(tier));
  const regular = single.filter(({ multiplier }) => !multiplier);
  const multiplied = [
    ...single.filter(({ multiplier }) => multiplier),
    ...regular
      .filter(({ multiplierShareAmount }) => multiplierShareAmount !== undefined)
      .map(({ name, multiplierShareCount, multiplierShareAmount }) => ({
        name,
        shareCount: multiplierShareCount,
        shareAmount: multiplierShareAmount,
      })),
  ];
  return {
    regular: regular.map(prizeOf),
    multiplied: multiplied.map(prizeOf),
    doublePlay: tiers.filter(isDoublePlay).map(prizeOf),
  };
};
