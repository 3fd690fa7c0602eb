/*
 * Unwraps the `winning` list of a reply, so that its entries, not the reply around them, become
 * the models of recent winners.
 */
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type EinstantRecentWinner, EinstantRecentWinnerModel } from './EinstantRecentWinnerModel';

export class EinstantRecentWinnersCollection extends BaseCollection<EinstantRecentWinnerModel> {
  override get model() {
    return EinstantRecentWinnerModel;
  }

  override parse(reply: { winning?: EinstantRecentWinner[] }) {
    return readRecords<EinstantRecentWinner>(reply.winning);
  }
}
