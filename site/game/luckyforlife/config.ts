/*
 * Describes the Lucky for Life game as plain data, from its names and the places that show it to
 * its prizes. A play takes five numbers and one Lucky Ball.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';

/**
 * The tiers go by numbers matched, not by amount: '3/5' at $20 stands before '2/5+LB' at $25.
 * Amounts are texts because the top two are paid by the day and by the year. One white ball
 * without the Lucky Ball has no tier.
 */
export const config: GamePackageConfig = {
  classname: 'luckyforlife',
  apiName: 'life',
  displayName: 'Lucky for Life',
  productId: '21',
  qrCode: 'F',
  wizardType: 'drawBasedGames',
  image: 'site/skin/images/game-images/luckyforlife@2x.png',
  howtoplay: 'L4L',

  isLuckyforlife: true,
  hasMultiplier: true,

  showInLandingPage: true,
  showInDrawHistory: true,
  showInCarouselWidget: true,
  showGameHomePage: true,
  showInWinningNumbersPage: true,
  allowJackpotPurchaseTrigger: true,
  allowWinAgainTrigger: true,

  minPrimarySelections: 5,
  minSecondarySelections: 1,
  drawsPerWeek: 2,
  maxPreviousResults: 180,
  prizeTiers: [
    { name: '5/5+LB', value: '5 White balls & Lucky Ball', dollarWon: '$1,000 A Day for Life' },
    { name: '5/5', value: '5 White balls', dollarWon: '$25,000 A Year for Life' },
    { name: '4/5+LB', value: '4 White balls & Lucky Ball', dollarWon: '$5,000' },
    { name: '4/5', value: '4 White balls', dollarWon: '$200' },
    { name: '3/5+LB', value: '3 White balls & Lucky Ball', dollarWon: '$150' },
    { name: '3/5', value: '3 White balls', dollarWon: '$20' },
    { name: '2/5+LB', value: '2 White balls & Lucky Ball', dollarWon: '$25' },
    { name: '2/5', value: '2 White balls', dollarWon: '$3' },
    { name: '1/5+LB', value: '1 White ball & Lucky Ball', dollarWon: '$6' },
    { name: '0/5+LB', value: 'Lucky Ball', dollarWon: '$4' },
  ],
};
