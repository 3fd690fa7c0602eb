/*
 * Turns the reply of the promotions catalogue into models that are identified by `gameId`. Nulls
 * are taken out before the records are read.
 */
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords, withoutNulls } from 'site/js/utils/common/records';
import { type Promotion, PromotionsRevealSummary } from './PromotionsRevealSummary';

export class PromotionsCatalogCollection extends BaseCollection<PromotionsRevealSummary> {
  override get model() {
    return PromotionsRevealSummary;
  }

  override parse(reply: unknown) {
    return readRecords<Promotion>(withoutNulls(reply), 'gameId', 'promotionTitle');
  }
}
