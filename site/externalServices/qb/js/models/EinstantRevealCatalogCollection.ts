import { BaseCollection } from 'site/js/models/BaseCollection';
import { recordsOf } from 'site/js/utils/common/records';
import { type EinstantGame, EinstantRevealSummary } from './EinstantRevealSummary';

export class EinstantRevealCatalogCollection extends BaseCollection<EinstantRevealSummary> {
  override get model() {
    return EinstantRevealSummary;
  }

  override parse(reply: { revealSummaries?: EinstantGame[] }) {
    return recordsOf<EinstantGame>(reply.revealSummaries, 'id');
  }
}
