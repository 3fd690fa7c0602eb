/*
 * Unwraps the `wagers` list of a reply, so that each record read from it becomes a model of one
 * play.
 */
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type EinstantWager, EinstantWagerModel } from './EinstantWagerModel';

export class EinstantWagersCollection extends BaseCollection<EinstantWagerModel> {
  override get model() {
    return EinstantWagerModel;
  }

  override parse(reply: { wagers?: EinstantWager[] }) {
    return readRecords<EinstantWager>(reply.wagers);
  }
}
