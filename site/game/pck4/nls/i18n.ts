/*
 * Holds the texts of Pick 4; its bet types add a middle pair and threes, and box codes end in 24
 * where Pick 3 has 6, so the tables are not interchangeable.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: '<i class="game-image pck4">Edit Numbers</i>',
  subHeaderTitle: 'Pick 4',
  megaplier: 'Vexa Match',
  multiplierText: 'Vexa Match',
  gameFrequency: 'twice daily',
  maxPayout: '$6,000',
  winningPrizeText: 'Prize',
  dollarWon: 'Amount won',
  betTypeLabels: {
    Frn2: 'Front Pair',
    Bck2: 'Back Pair',
    Mid2: 'Middle Pair',
    Frn3: 'Front Three',
    Bck3: 'Back Three',
    Str: 'Straight',
    'S/B24': 'Straight/Box',
    Box24: 'Box',
    Cb24: 'Combo',
    '1-off': '1-Off',
  },
};
