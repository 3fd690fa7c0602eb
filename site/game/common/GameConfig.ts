import type { GameTexts } from './GameTexts';

export type WizardType = 'drawBasedGames' | 'pickGames' | 'kenoGames';

export interface BetType {
  id: string;
  groupId?: string;
  primarySelectionsRules?: { numberOfSelections: number };
  secondarySelectionsRules?: { numberOfSelections: number };
}

/** A choice of the Vexa Match add-on; `stake` in cents. */
interface Grid {
  id: string;
  stake: number;
}

interface PrizeTier {
  name: string;
  /** What has to match. */
  value: string;
  /** As it is shown; "-" where the amount varies. */
  dollarWon: string;
  /** The same with the game's multiplier. */
  powerPlayWon?: string;
}

/** The platform's rules of a game; money in cents. Unknown until they were loaded, see `isGameMatrixLoaded`. */
export interface GameRules {
  /** Price of one play. */
  basePrice?: number;
  /** Price of the add-on for one play. */
  multiplierPrice?: number;
  minBoards?: number;
  maxBoards?: number;
  minPrimarySelections: number;
  maxPrimarySelections?: number;
  primarySelectionsLowNumber?: number;
  primarySelectionsHighNumber?: number;
  minSecondarySelections?: number;
  maxSecondarySelections?: number;
  secondarySelectionsLowNumber?: number;
  secondarySelectionsHighNumber?: number;
  /** Numbers of draws that one wager may cover. */
  durations?: number[];
  /** Multiples of `basePrice`. */
  stakes?: number[];
  /** On days with several draws: "MIDDAY", "EVENING", "BOTH". */
  drawNames?: string[];
  betTypes?: BetType[];
}

/** What follows from the rules, the texts and the open draw. */
interface GameAbilities {
  showSecondaryNumberPicker?: boolean;
  /** The add-on named `megaplier` is on sale. */
  hasMultiplier?: boolean;
  hasStake?: boolean;
  canBuyNow?: boolean;
  canSubscribe?: boolean;
  isGameMatrixLoaded?: boolean;
}

/** What every game's package says about it: also those of games without draws, which have no rules to complete. */
export interface CommonGameConfig {
  /** Names the game within the app: in routes, style classes and pictures. */
  classname: string;
  /** Names the game towards the platform, in draws and wagers; what has neither needs none. */
  apiName?: string;
  isEInstants?: boolean;
  showInCarouselWidget?: boolean;
  showInWinningNumbersPage?: boolean;
}

/** What the package of a game with draws says about it. */
export interface GamePackageConfig extends CommonGameConfig, GameRules, GameAbilities {
  apiName: string;
  /** Another name that the platform has for it in some of its draws and wagers. */
  otherApiName?: string;
  displayName: string;
  /** The platform's product number. */
  productId: string;
  /** Names the game in the code that a retailer's terminal reads. */
  qrCode: string;
  wizardType: WizardType;

  image: string;
  imageLogo?: string;
  /** Name of the game's picture on the platform's host. */
  portalImageName?: string;
  /** Name of the how-to-play page on the content service. */
  howtoplay?: string;

  isLotto?: boolean;
  isPowerball?: boolean;
  isMega?: boolean;
  isPickGame?: boolean;
  isPick3?: boolean;
  isPick4?: boolean;
  isLuckyforlife?: boolean;
  isCashforlife?: boolean;
  isAON?: boolean;
  isKeno?: boolean;
  /** The add-on is Vexa Match. */
  isReveRadaz?: boolean;
  hasDoublePlay?: boolean;

  /** On sale in the app. */
  showInLandingPage?: boolean;
  showInDrawHistory?: boolean;
  showGameHomePage?: boolean;
  showInCreateVoucherPage?: boolean;
  showInGroupPlay?: boolean;
  /** Place in the group-play list. */
  showOrder?: number;
  allowJackpotPurchaseTrigger?: boolean;
  allowWinAgainTrigger?: boolean;
  loadAdditionalSubscriptionParameters?: boolean;
  /** Documents of the content service may change this record. */
  allowExternalOverride?: boolean;
  /** The home page counts down to the close of the next draw. */
  landingPageCountdownTimer?: boolean;

  /** How many past draws the history asks for. */
  maxPreviousResults: number;
  drawsPerWeek?: number;
  /** Style class of a row of balls in the number picker. */
  ballSubViewClass?: string;
  prizeTiers?: PrizeTier[];

  /** The following tables of the pick games are keyed by the bet types' labels. */
  betTypeCostMappings?: Record<string, number>;
  betTypeQRCodeMappings?: Record<string, string>;
  customBetTypeOrder?: string[];
  /** Bet types that allow a digit more than once. */
  duplicateBetType?: string[];
  grids?: Grid[];
}

/**
 * A registered game. There is one record for each game, and it is completed in place when the rules arrive: read a
 * value when you need it instead of keeping a copy.
 */
export interface GameConfig extends GamePackageConfig {
  i18n: GameTexts;
  /** Numbers of draws that a subscription may cover, and the one offered first. */
  subscriptionRules: { durations?: number[]; defaultDuration?: number };
}
