/*
 * Unwraps `revealSummaries` into game models; entries are read by `id`, from which the model's own
 * `parse` builds `uniqueId`, such as "12-34" with `externalId` 34.
 */
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type EinstantGame, EinstantRevealSummary } from './EinstantRevealSummary';

export class EinstantRevealCatalogCollection extends BaseCollection<EinstantRevealSummary> {
  override get model() {
    return EinstantRevealSummary;
  }

  override parse(reply: { revealSummaries?: EinstantGame[] }) {
    return readRecords<EinstantGame>(reply.revealSummaries, 'id');
  }
}
