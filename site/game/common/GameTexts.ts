/**
 * The words in which games differ. Whether a text is there also says what a game has: without `megaplier` it has no
 * add-on, without `maxPayout` a missing jackpot reads as pending.
 */
export interface GameTexts {
  title: string;
  subHeaderTitle?: string;
  winNumberTitle?: string;
  secondaryBallName?: string;
  numberPickerSecondaryButtonLabel?: string;

  /** Name of the add-on that a wager's `multiplier` stands for. */
  megaplier?: string;
  multiplierLabel?: string;
  multiplierIcon?: string;
  multiplierHintText?: string;
  multiplierPointsText?: string;
  multiplierPointsHintText?: string;
  multiplierText?: string;
  multiplierSummary?: string;
  doubleplay?: string;
  doubleplayLabel?: string;
  doubleplayHintText?: string;

  gameFrequency?: string;
  drawingSchedule?: string;
  maxPayout?: string;
  topPrize?: string;
  winningPrizeText?: string;
  dollarWon?: string;

  /** From the platform's id of a bet type to its label, which is the bet type's name everywhere in the app. */
  betTypeLabels?: Record<string, string>;

  multiplier?: string;
  QX?: string;
  doubleQX?: string;
  extraone?: string;
  extratwo?: string;
  multiplierKeno?: string;
  QXkeno?: string;
  DQXkeno?: string;

  filterAlertTitle?: string;
  filterNoResults?: string;
}
