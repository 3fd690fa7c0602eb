import { BaseCollection } from 'site/js/models/BaseCollection';
import { recordsOf, withoutNulls } from 'site/js/utils/common/records';
import { type Promotion, PromotionsRevealSummary } from './PromotionsRevealSummary';

export class PromotionsCatalogCollection extends BaseCollection<PromotionsRevealSummary> {
  override get model() {
    return PromotionsRevealSummary;
  }

  override parse(reply: unknown) {
    return recordsOf<Promotion>(withoutNulls(reply), 'gameId', 'promotionTitle');
  }
}
