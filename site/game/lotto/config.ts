/*
 * Describes the Lotto game as plain data: its names, where it is shown, how many numbers a play
 * needs and what each match wins. The import is of a type alone, so loading it runs no other code.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';

/**
 * The classname 'lotto' and the apiName 'loto' differ, so one cannot stand in for the other. No
 * minimum is given for secondary numbers.
 */
export const config: GamePackageConfig = {
  classname: 'lotto',
  apiName: 'loto',
  displayName: 'Lotto',
  productId: '8',
  qrCode: 'L',
  wizardType: 'drawBasedGames',
  image: 'site/skin/images/game-images/gm-lotto@2x.png',
  portalImageName: 'lotto',
  howtoplay: 'lotto',

  isLotto: true,
  isReveRadaz: true,
  hasMultiplier: true,

  showInLandingPage: true,
  showInDrawHistory: true,
  showInCarouselWidget: true,
  showGameHomePage: true,
  showInWinningNumbersPage: true,
  showInCreateVoucherPage: true,
  showInGroupPlay: true,
  showOrder: 3,
  allowJackpotPurchaseTrigger: true,
  allowWinAgainTrigger: true,
  loadAdditionalSubscriptionParameters: true,

  minPrimarySelections: 6,
  drawsPerWeek: 2,
  maxPreviousResults: 180,
  prizeTiers: [
    { name: '6/6', value: 'Match 6 of 6', dollarWon: '-' },
    { name: '5/6', value: 'Match 5 of 6', dollarWon: '-' },
    { name: '4/6', value: 'Match 4 of 6', dollarWon: '-' },
    { name: '3/6 Free Tkt', value: 'Match 3 of 6', dollarWon: 'Free Ticket (QP)' },
  ],
};
