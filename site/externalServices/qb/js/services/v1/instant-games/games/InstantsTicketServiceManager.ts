/*
 * Fetches the catalog of scratchers, keeps a cached copy and notes when the catalog last changed.
 * It goes through `replyTo` with its own error factory, so a failed request shows a text about
 * scratch games. An empty catalog is turned into an error too, which spares callers the check.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { InstantTicketCatalogCollection } from 'site/externalServices/qb/js/models/InstantTicketCatalogCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { replyTo } from 'site/externalServices/qb/js/utils/request';
import { store } from 'site/js/utils/common/store';
import { common } from 'site/nls/i18n';

const lastUpdated = 'scratchers-last-updated';
const monthsBack = 6;

/**
 * Returns milliseconds, as `setMonth` does. Months before January roll into the year before, and a
 * day the target month lacks runs over: 31 August gives 31 February, which becomes 2 or 3 March.
 */
const sixMonthsAgo = () => {
  const date = new Date();
  return date.setMonth(date.getMonth() - monthsBack);
};

/** As a number, or not at all. A copy out of the cache says nothing new. */
const keepLastUpdate = (xhr?: { getResponseHeader(name: string): string | null }) => {
  if (!xhr) return;
  const time = xhr.getResponseHeader('Last-Modified') ?? '';
  // Only a plain number is stored. A missing header or a date in words removes the old value, so
  // no outdated time is left behind.
  if (/^\d+$/.test(time)) store.set(lastUpdated, Number(time));
  else store.remove(lastUpdated);
};

export const InstantsTicketServiceManager = {
  /** The scratchers on sale; there is at least one. */
  async getInstantTicket() {
    const reply = await replyTo<InstantTicketCatalogCollection>(
      {
        url: ExternalServiceUrlBuilder.buildUrl(`${mobileconfig.portalBaseUrl}/api/v1/instant-games/games`, {
          size: 1000,
          page: 0,
          'query-type': 'BY_DISABLED_DATE_RANGE',
          'date-from': sixMonthsAgo(),
        }),
        localstorage: {
          key: 'instantTickets-catalog-items',
          maxRefresh: mobileconfig.apiCacheTTL.instantTicketsCatalogApi,
        },
      },
      (options) => new InstantTicketCatalogCollection().fetch(options),
      (failure) => new ServiceError(common.couldntGetScratchGames, failure),
    );
    // Done before the check for an empty catalog, so the time is noted even when the next line
    // throws.
    keepLastUpdate(reply.options.xhr);
    if (!reply.model.length) throw new ServiceError(common.noScratchGamesAvailable, reply);
    return reply;
  },
};
