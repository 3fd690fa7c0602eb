/*
 * Describes the Mega Millions game as plain data: names, places where it is shown, the size of a
 * play and the prize table. A play takes five numbers and one Mega Ball, and the tiers give a
 * second amount for plays with the multiplier.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';

/**
 * Each powerPlayWon is five times the dollarWon beside it, as in $500 and $2,500, so the two must
 * be changed together. The jackpot has no such amount. Two white balls or one without the Mega
 * Ball have no tier.
 */
export const config: GamePackageConfig = {
  classname: 'megamillions',
  apiName: 'mega',
  displayName: 'Mega Millions',
  productId: '20',
  qrCode: 'M',
  wizardType: 'drawBasedGames',
  image: 'site/skin/images/game-images/mega@2x.png',
  portalImageName: 'megamillions',
  howtoplay: 'mega',

  isMega: true,
  hasMultiplier: true,

  showInLandingPage: true,
  showInDrawHistory: true,
  showInCarouselWidget: true,
  showGameHomePage: true,
  showInWinningNumbersPage: true,
  showInCreateVoucherPage: true,
  showInGroupPlay: true,
  showOrder: 2,
  allowJackpotPurchaseTrigger: true,
  allowWinAgainTrigger: true,
  loadAdditionalSubscriptionParameters: true,

  minPrimarySelections: 5,
  minSecondarySelections: 1,
  drawsPerWeek: 2,
  maxPreviousResults: 180,
  prizeTiers: [
    { name: '5/5+Mega', value: '5 White balls & Mega Ball', dollarWon: 'Jackpot' },
    { name: '5/5', value: '5 White balls', dollarWon: '$1,000,000', powerPlayWon: '$5,000,000' },
    { name: '4/5+Mega', value: '4 White balls & Mega Ball', dollarWon: '$5,000', powerPlayWon: '$25,000' },
    { name: '4/5', value: '4 White balls', dollarWon: '$500', powerPlayWon: '$2,500' },
    { name: '3/5+Mega', value: '3 White balls & Mega Ball', dollarWon: '$50', powerPlayWon: '$250' },
    { name: '3/5', value: '3 White balls', dollarWon: '$5', powerPlayWon: '$25' },
    { name: '2/5+Mega', value: '2 White balls & Mega Ball', dollarWon: '$5', powerPlayWon: '$25' },
    { name: '1/5+Mega', value: '1 White ball & Mega Ball', dollarWon: '$2', powerPlayWon: '$10' },
    { name: '0/5+Mega', value: 'Mega Ball', dollarWon: '$1', powerPlayWon: '$5' },
  ],
};
