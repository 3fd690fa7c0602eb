import { BaseModel } from 'site/js/models/BaseModel';

/** What numbers to draw and, in the reply, the numbers drawn. */
export interface QuickPick {
  numberOfSelections: number;
  numberOfBoards: number;
  rangeMin: number;
  rangeMax: number;
  /** A number may be drawn more than once. */
  withReplacement: boolean;
  sortOrder?: 'ASCENDING' | 'UNSORTED';
  /** Numbers that the player has chosen already. */
  rangeExclusions?: number[];
  /** The numbers drawn, in the first list. */
  boards?: number[][];
}

export class QuickPickModel extends BaseModel<QuickPick> {
  override defaults(): Partial<QuickPick> {
    return { numberOfSelections: 1, numberOfBoards: 1, rangeMin: 1, rangeMax: 99, withReplacement: false };
  }
}
