import { BaseCollection } from 'site/js/models/BaseCollection';
import { PromotionsRevealSummary } from './PromotionsRevealSummary';

export class PromotionsCatalogCollection extends BaseCollection<PromotionsRevealSummary> {
  override get model() {
    return PromotionsRevealSummary;
  }
}
