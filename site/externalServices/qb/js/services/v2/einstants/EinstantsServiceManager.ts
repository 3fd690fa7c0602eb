/*
 * Reads the catalogue of instant games and stores the counts of waiting wagers that its response
 * headers carry. The catalogue may be answered from local storage within its configured lifetime;
 * such an answer has no headers and leaves the counts alone. Logging out removes them.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { EinstantRevealCatalogCollection } from 'site/externalServices/qb/js/models/EinstantRevealCatalogCollection';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { read, serviceError } from 'site/externalServices/qb/js/utils/request';
import { store } from 'site/js/utils/common/store';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { einstantHeaders, einstantUrl } from './einstantRequest';

const getGames = 'ERROR.KTS.Einstants.getEinstants';

const catalogQuery = () =>
  mobileconfig.rgsMode
    ? { channel: 'Mobile', locale: 'en_US', currencycode: 'USD' }
    : {
        channel: 'Mobile',
        'sort-by': 'releaseDate',
        'game-system': mobileconfig.aggregatoGameSystem || undefined,
      };

/** How many of the player's wagers wait to be played, as the catalogue's reply tells. */
const counts = {
  'x-unattempted-wager-count': 'unattempted_wager_count',
  'x-unfinished-wager-count': 'unfinished_wager_count',
};
const forgetCounts = () => Object.values(counts).forEach(store.remove);
// Subscribed once, when the module loads, so that one player's counts are gone before the next
// signs in.
messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, counts, named({ forgetCounts }));

/** Who looks for games has not asked for a sign-in, and hears nothing of one that failed. */
const headersOfCatalog = async () => {
  try {
    return await einstantHeaders();
  } catch (error) {
    // A failed sign-in gets the text for loading games; other errors, such as programming
    // mistakes, pass through unchanged.
    throw error instanceof ServiceError ? serviceError(getGames, error) : error;
  }
};

export const EinstantsServiceManager = {
  /** With `hideLoader` the page stays in use meanwhile. */
  async getEinstants(hideLoader = false) {
    // Fetched before quietly is entered, so hideLoader covers the catalogue request alone.
    const headers = await headersOfCatalog();
    const ask = () =>
      read(new EinstantRevealCatalogCollection(), getGames, {
        url: ExternalServiceUrlBuilder.buildUrl(einstantUrl('catalog'), catalogQuery()),
        headers,
        localstorage: { key: 'eInstants-catalog-items', maxRefresh: mobileconfig.apiCacheTTL.eInstantsCatalogApi },
      });
    const reply = await (hideLoader ? quietly(ask) : ask());
    for (const [header, key] of Object.entries(counts)) {
      // A header that is absent gives null and keeps the stored count. A count of '0' is a
      // non-empty string, so it is stored and replaces an older one.
      const count = reply.options.xhr?.getResponseHeader(header);
      if (count) store.set(key, count);
    }
    return reply;
  },
};
