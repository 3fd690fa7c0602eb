import { mobileconfig } from 'site/config/MobileConfig';
import { EinstantRevealCatalogCollection } from 'site/externalServices/qb/js/models/EinstantRevealCatalogCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { read } from 'site/externalServices/qb/js/utils/request';
import { store } from 'site/js/utils/common/store';
import { einstantHeaders, einstantUrl } from './einstantRequest';

const catalogQuery = () =>
  mobileconfig.rgsMode
    ? { channel: 'Mobile', locale: 'en_US', currencycode: 'USD' }
    : {
        channel: 'Mobile',
        'sort-by': 'releaseDate',
        'game-system': mobileconfig.aggregatoGameSystem || undefined,
      };

/** How many wagers wait to be played, as the catalogue's reply tells. */
const counts = {
  'x-unattempted-wager-count': 'unattempted_wager_count',
  'x-unfinished-wager-count': 'unfinished_wager_count',
};

export const EinstantsServiceManager = {
  async getEinstants() {
    const headers = await einstantHeaders();
    const reply = await read(new EinstantRevealCatalogCollection(), 'ERROR.KTS.Einstants.getEinstants', {
      url: ExternalServiceUrlBuilder.buildUrl(einstantUrl('catalog'), catalogQuery()),
      headers,
      localstorage: { key: 'eInstants-catalog-items', maxRefresh: mobileconfig.apiCacheTTL.eInstantsCatalogApi },
    });
    for (const [header, key] of Object.entries(counts)) {
      const count = reply.options.xhr?.getResponseHeader(header);
      if (count) store.set(key, count);
    }
    return reply;
  },
};
