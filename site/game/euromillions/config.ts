/*
 * Describes EuroMillions to the shared game code: its names and ids, where it is shown and how
 * many numbers a play needs.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';

/**
 * At least 5 primary and 2 secondary selections are needed, together the seven of
 * `ballSubViewClass`.
 */
export const config: GamePackageConfig = {
  classname: 'euromillions',
  apiName: 'Euro Millions',
  displayName: 'EuroMillions',
  productId: '29',
  qrCode: 'EM',
  wizardType: 'drawBasedGames',
  image: 'site/game/euromillions/images/euromillions.png',

  showInLandingPage: true,
  showInDrawHistory: true,
  showInCarouselWidget: true,
  showGameHomePage: true,
  showInWinningNumbersPage: true,
  loadAdditionalSubscriptionParameters: true,

  minPrimarySelections: 5,
  minSecondarySelections: 2,
  maxPreviousResults: 180,
  ballSubViewClass: 'seven-balls',
};
