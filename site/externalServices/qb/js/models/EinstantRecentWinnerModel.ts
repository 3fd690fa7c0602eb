/*
 * Holds a play together with its player; both parts default to objects, so nested fields can be
 * read before there is any data.
 */
import { BaseModel } from 'site/js/models/BaseModel';
import type { EinstantWager } from './EinstantWagerModel';

export interface EinstantRecentWinner {
  wagerDTO: Partial<EinstantWager>;
  playerDTO: { nickName: string; firstName?: string | null; lastName?: string | null; city?: string | null };
}

export class EinstantRecentWinnerModel extends BaseModel<EinstantRecentWinner> {
  override defaults(): EinstantRecentWinner {
    return { wagerDTO: {}, playerDTO: { nickName: '' } };
  }
}
