/** What the stage page is told of a draw. Times in milliseconds; draw numbers as the platform gives them. */
export interface PlinzoAnimationData {
  /** The draw on sale. */
  nextDrawNumber?: string;
  upComingDrawNumber?: string;
  /** The draw to be played, and its numbers in the order in which the balls show them. */
  curPlinkDrawNumber?: string;
  curPlinkDrawNumbers?: string[] | '';
  curPlinkDrawMultiplierAmount?: number | string;
  /** The Trevix numbers, at most two. */
  curPlinkQXNumbers?: string[];
  /** Left until the next draw. */
  nextDrawTime?: number;
  nextDrawCountdown?: number;
  curPlinkDrawTime?: number;
  /** The draw is the latest one: the page counts down to the next. */
  latestDraw?: boolean;
  /** With `latestDraw`: the draw is played; else the page rests. */
  playDraw?: boolean;
  mockEnabled?: false;
  state?: string;
  /** No draw follows on this day. */
  isLastDraw?: boolean;
  currentDrawNumbers?: string[];
  currentDrawNumber?: string;
  currentDrawMultiplierAmount?: number | string;
  currentDrawTrevix?: null;
}

/** What the stage page offers on its window once its script has run. */
export interface KenoStage {
  drawDataReady(data: PlinzoAnimationData): void;
  skipToResults(): void;
}
