import type { GamePackageConfig } from 'site/game/common/GameConfig';

/** What keno alone needs: draws every few minutes, and a day of its own. */
interface KenoConfig extends GamePackageConfig {
  /** What a new wager begins with; the amount in cents. */
  defaultAmountPerDraw: number;
  defaultDuration: number;
  maxPastDrawsInCarousel: number;

  /** When sales begin and end, by the platform's clock. */
  esteStartTime: string;
  esteEndTime: string;
  /** The first draw of a day and the last one, after midnight. */
  kenoDrawStartTime: string;
  kenoDrawEndTime: string;

  /** Milliseconds between the tries to load the open and the previous draw. */
  getDrawsCallbackTimeout: number;
  getDrawsRetryLimit: number;
  /** From the end of a countdown until the results are asked for. */
  getResultsAdditionalTimeout: number;
  /** When the next draw is further off, the last one ended the day. */
  maxTimeToNextDraw: number;
  getTicketWinStatusTimeout: number;
  getTicketWinStatusRetryLimit: number;
  /** From the twentieth number until the tickets of the next draw are shown. */
  delayAfterAllBallsPicked: number;
  /** How long before a draw its players are told of it. */
  nextEventDuration: number;
}

export const config: KenoConfig = {
  classname: 'keno',
  apiName: 'keno',
  otherApiName: 'Zuzez Ivur',
  displayName: 'Keno',
  productId: '22',
  qrCode: 'K',
  wizardType: 'kenoGames',
  image: 'site/skin/images/game-images/keno@2x.png',
  portalImageName: 'keno',

  isKeno: true,

  showInLandingPage: true,
  showInCarouselWidget: true,
  showGameHomePage: true,
  showInWinningNumbersPage: true,
  allowWinAgainTrigger: true,

  basePrice: 100,
  minPrimarySelections: 1,
  maxPreviousResults: 939,
  ballSubViewClass: 'twenty-balls lotto-numbers--sm',
  nextEventDuration: 20_000,

  defaultAmountPerDraw: 100,
  defaultDuration: 1,
  maxPastDrawsInCarousel: 10,

  esteStartTime: '05:00',
  esteEndTime: '02:00',
  kenoDrawStartTime: '05:04:00',
  kenoDrawEndTime: '01:52:00',

  getDrawsCallbackTimeout: 5000,
  getDrawsRetryLimit: 5,
  getResultsAdditionalTimeout: 5000,
  maxTimeToNextDraw: 420_000,
  getTicketWinStatusTimeout: 10_000,
  getTicketWinStatusRetryLimit: 5,
  delayAfterAllBallsPicked: 25_000,
};
