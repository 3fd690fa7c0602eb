import { BaseCollection } from 'site/js/models/BaseCollection';
import { type EinstantGame, EinstantRevealSummary } from './EinstantRevealSummary';

export class EinstantRevealCatalogCollection extends BaseCollection<EinstantRevealSummary> {
  override get model() {
    return EinstantRevealSummary;
  }

  override parse(reply: { revealSummaries?: EinstantGame[] }) {
    return reply.revealSummaries ?? [];
  }
}
