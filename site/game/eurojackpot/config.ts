/*
 * Describes EuroJackpot to the shared game code: its names and ids, the pages that show it and the
 * numbers that a play needs.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';

/**
 * The 5 primary and 2 secondary selections make up the seven of `ballSubViewClass`.
 */
export const config: GamePackageConfig = {
  classname: 'eurojackpot',
  apiName: 'Euro Jackpot',
  displayName: 'EuroJackpot',
  productId: '31',
  qrCode: 'EJ',
  wizardType: 'drawBasedGames',
  image: 'site/game/eurojackpot/images/eurojackpot.png',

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
