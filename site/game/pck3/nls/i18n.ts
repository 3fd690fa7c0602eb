/*
 * Holds the texts of Pick 3; betTypeLabels turns bet type codes into names, and its keys must
 * match those codes exactly, case included.
 */
import type { GameTexts } from 'site/game/common/GameTexts';

export const i18n: GameTexts = {
  title: '<i class="game-image pck3">Edit Numbers</i>',
  subHeaderTitle: 'Pick 3',
  megaplier: 'Vexa Match',
  multiplierText: 'Vexa Match',
  gameFrequency: 'twice daily',
  maxPayout: '$600',
  winningPrizeText: 'Prize',
  dollarWon: 'Amount won',
  betTypeLabels: {
    Frn2: 'Front Pair',
    Bck2: 'Back Pair',
    Str: 'Straight',
    'S/B6': 'Straight/Box',
    Box6: 'Box',
    Cmb6: 'Combo',
    '1-OFF': '1-Off',
  },
};
