/*
 * Describes Cash4Life to the shared game code as plain data: its names, where it is shown, what a
 * play needs and what it can win.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';

/**
 * A play needs 5 + 1 = 6 numbers. The `prizeTiers` run from the highest prize to the lowest, with
 * "+CB" where the Cash Ball is matched too. One white ball wins with the Cash Ball alone, so there
 * is "1/5+CB" but no "1/5".
 */
export const config: GamePackageConfig = {
  classname: 'cashforlife',
  apiName: 'c4l',
  displayName: 'Cash4Life',
  productId: '18',
  qrCode: 'C',
  wizardType: 'drawBasedGames',
  image: 'site/skin/images/game-images/cashforlife@2x.png',
  howtoplay: 'C4L',

  isCashforlife: true,
  isReveRadaz: true,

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
    { name: '5/5+CB', value: '5 White balls & Cash Ball', dollarWon: '$1,000 A Day for Life' },
    { name: '5/5', value: '5 White balls', dollarWon: '$1,000 A Week for Life' },
    { name: '4/5+CB', value: '4 White balls & Cash Ball', dollarWon: '$2,500' },
    { name: '4/5', value: '4 White balls', dollarWon: '$500' },
    { name: '3/5+CB', value: '3 White balls & Cash Ball', dollarWon: '$100' },
    { name: '3/5', value: '3 White balls', dollarWon: '$25' },
    { name: '2/5+CB', value: '2 White balls & Cash Ball', dollarWon: '$10' },
    { name: '2/5', value: '2 White balls', dollarWon: '$4' },
    { name: '1/5+CB', value: '1 White ball & Cash Ball', dollarWon: '$2' },
  ],
};
