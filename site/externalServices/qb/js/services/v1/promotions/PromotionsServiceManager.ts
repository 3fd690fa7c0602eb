/*
 * Fetches the promotions catalogue with settings for a local cache, and rejects when the fetch
 * fails or the list is empty.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { PromotionsCatalogCollection } from 'site/externalServices/qb/js/models/PromotionsCatalogCollection';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { replyTo } from 'site/externalServices/qb/js/utils/request';
import { common } from 'site/nls/i18n';

export const PromotionsServiceManager = {
  /** All promotions, or the first of them; there is at least one. */
  async getPromotions(count?: number) {
    const reply = await replyTo<PromotionsCatalogCollection>(
      {
        url: mobileconfig.cms.endPoints.promotionsCatalogContent.url,
        localstorage: {
          key: 'promotions-catalog-items',
          maxRefresh: mobileconfig.apiCacheTTL.promotionsCatalogApi,
        },
      },
      (options) => new PromotionsCatalogCollection().fetch(options),
      (failure) => new ServiceError(common.couldntGetScratchGames, failure),
    );
    const { model } = reply;
    // Tested before the cut, so the error speaks of the catalogue itself and not of `count`.
    if (!model.length) throw new ServiceError(common.noScratchGamesAvailable, reply);
    // Shortens the reply's own model: with a count of 3, ten promotions become the first three. A
    // count of 0 or none keeps them all, as does one beyond the length.
    if (count) model.reset(model.models.slice(0, count));
    return reply;
  },
};
