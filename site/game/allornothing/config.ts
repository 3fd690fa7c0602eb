/*
 * Describes the game All or Nothing to the shared game code as plain data, without logic of its
 * own. The type `GamePackageConfig` checks the members.
 */
import type { GamePackageConfig } from 'site/game/common/GameConfig';

/**
 * The 28 draws a week come to four a day, and twelve is both the least number of selections and
 * the "twelve-balls" of the view class.
 */
export const config: GamePackageConfig = {
  classname: 'aon',
  apiName: 'ALL OR NOTHING',
  displayName: 'All or Nothing',
  productId: '11',
  qrCode: 'A',
  wizardType: 'drawBasedGames',
  image: 'site/skin/images/game-images/aon@2x.png',
  portalImageName: 'allornothing',

  isAON: true,
  landingPageCountdownTimer: true,

  showInLandingPage: true,
  showInDrawHistory: true,
  showInCarouselWidget: true,
  showGameHomePage: true,
  showInWinningNumbersPage: true,
  showInCreateVoucherPage: true,
  allowWinAgainTrigger: true,
  loadAdditionalSubscriptionParameters: true,

  minPrimarySelections: 12,
  drawsPerWeek: 28,
  maxPreviousResults: 180,
  ballSubViewClass: 'twelve-balls',
};
