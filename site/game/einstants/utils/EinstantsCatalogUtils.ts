import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantGame } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { readRecords } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { DeviceBlackList } from 'site/js/utils/plugins/DeviceBlackList';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { sameGame } from './sameGame';

const keyOf = ({ id, versionId }: EinstantGame) => `${id}-${versionId}`;

/** The games that this device must not run. A list that cannot be read refuses none. */
const refusedAmong = async (keys: readonly string[], ask: <T>(start: () => T) => T) => {
  const refused = new Set<string>();
  try {
    // One after another: the first answer brings the list for all.
    for (const key of keys) {
      if (!(await ask(() => DeviceBlackList.isGameAvailableForDevice(key)))) refused.add(key);
    }
  } catch {
    console.log('[EinstantsCatalogUtils] the list of devices cannot be read');
  }
  return refused;
};

export const EinstantsCatalogUtils = {
  /** The instant games on sale, with what the content service says of them. With `hideLoader` the page stays in use. */
  async getCatalogItems(hideLoader = false, max = 0) {
    const ask = hideLoader ? quietly : <T>(start: () => T) => start();
    const { model: games } = await externalservicemanager.getEinstants(hideLoader);
    const keys = games.models.map(({ attributes }) => keyOf(attributes));
    const refused = await refusedAmong(keys, ask);
    games.remove(games.models.filter(({ attributes }) => refused.has(keyOf(attributes))));

    const { url } = mobileconfig.cms.endPoints.einstantsCatalogContent;
    const entries = await ask(() =>
      externalcontentmanager.getContent(`${url}?gameIds=${keys}`, (items) =>
        readRecords<EinstantGame>(items, 'id', 'versionId'),
      ),
    );
    for (const entry of entries) games.models.find(({ attributes }) => sameGame(attributes, entry))?.set(entry);
    if (max > 0) games.remove(games.models.slice(max));
    return games;
  },

  /** Whether a game that was begun can still be played as it is sold. */
  async isUnfinishedInCatalog({ attributes: wanted }: { attributes: EinstantGame }) {
    const games = await EinstantsCatalogUtils.getCatalogItems(true);
    return games.models.some(({ attributes }) => sameGame(attributes, wanted));
  },
};
