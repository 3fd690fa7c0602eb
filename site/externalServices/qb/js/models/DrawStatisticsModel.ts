import { BaseModel } from 'site/js/models/BaseModel';

/** Which numbers a game drew most and least in a period. */
export interface DrawStatistics {
  gameName?: string;
  /** "DAY" */
  period?: string;
  periodStartTime?: number;
  mostDrawnResults?: string[];
  leastDrawnResults?: string[];
}

export class DrawStatisticsModel extends BaseModel<DrawStatistics> {}
