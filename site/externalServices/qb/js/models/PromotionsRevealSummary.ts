import { BaseModel } from 'site/js/models/BaseModel';
import type { CatalogTicket } from './InstantTicketRevealSummary';

/** A promotion, as its document has it; some are told like scratchers. */
export interface Promotion extends CatalogTicket {
  promotionTitle: string;
  contentId: string;
  active: boolean;
  startDate: string;
  contentType: string;
  /** Where the details stand. */
  linkAction: string;
  imagePromotions2XURL?: string;
  imagePromotionURL?: string;
  imageThumbSquareURL?: string;
  [field: string]: unknown;
}

export class PromotionsRevealSummary extends BaseModel<Promotion> {
  override get idAttribute() {
    return 'gameId';
  }
}
