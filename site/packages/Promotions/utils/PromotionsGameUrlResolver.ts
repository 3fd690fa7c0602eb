import { mobileconfig } from 'site/config/MobileConfig';
import type { PromotionsRevealSummary } from 'site/externalServices/qb/js/models/PromotionsRevealSummary';

const { promotionsContentDomain } = mobileconfig.cms;

/** Where the content service has the picture and the texts of a promotion. */
export const PromotionsGameUrlResolver = {
  getLogoImage: (promotion: PromotionsRevealSummary) =>
    `${promotionsContentDomain}${promotion.get('imageThumbSquareURL') ?? ''}`,
  getDetails: (promotion: PromotionsRevealSummary) =>
    `${promotionsContentDomain}/${promotion.get('gameId')}/details.json`,
};
