/*
 * Describes one draw game as plain data: the names and codes it goes by, the places that list it,
 * and its prizes.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';

/**
 * `apiName` is what a wager carries as `gameName`. The prize tiers run from five matches, the
 * number picked, down to two; the top one shows a dash instead of an amount.
 */
export const config: GamePackageConfig = {
  classname: 'corvixcash',
  apiName: 'csh5',
  displayName: 'Corvix Cash',
  productId: '23',
  qrCode: 'S',
  wizardType: 'drawBasedGames',
  image: 'site/skin/images/game-images/corvixcash@2x.png',
  howtoplay: 'corvixcash',

  isReveRadaz: true,

  showInLandingPage: true,
  showInDrawHistory: true,
  showInCarouselWidget: true,
  showGameHomePage: true,
  showInWinningNumbersPage: true,
  allowJackpotPurchaseTrigger: true,
  allowWinAgainTrigger: true,

  minPrimarySelections: 5,
  drawsPerWeek: 2,
  maxPreviousResults: 180,
  prizeTiers: [
    { name: '5 OF 5', value: 'Match 5 of 5', dollarWon: '-' },
    { name: '4 OF 5', value: 'Match 4 of 5', dollarWon: '$250.00' },
    { name: '3 OF 5', value: 'Match 3 of 5', dollarWon: '$10.00' },
    { name: '2 OF 5', value: 'Match 2 of 5', dollarWon: '$1.00' },
  ],
};
