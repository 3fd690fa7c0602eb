import { mobileconfig } from 'site/config/MobileConfig';
import { type DeviceRule, RuleSetFilter } from 'site/js/utils/common/RuleSetFilter';
import { readRecords } from 'site/js/utils/common/records';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

interface BlackListRule extends DeviceRule {
  features?: string[];
  /** Instant games, each as "<id>-<versionId>". */
  games?: string[];
}

const isAvailable = async (list: 'features' | 'games', name: string) => {
  const rules = await externalcontentmanager.getContent(mobileconfig.cms.endPoints.deviceBlackList, ([{ devices }]) =>
    readRecords<BlackListRule>(devices),
  );
  const rule = new RuleSetFilter({ rules }).filter();
  return !rule?.[list]?.includes(name);
};

/** What this device must not be used for, by rules of the content service. Rejects when they cannot be read. */
export const DeviceBlackList = {
  isFeatureAvailableForDevice: (feature: string) => isAvailable('features', feature),
  isGameAvailableForDevice: (game: string) => isAvailable('games', game),
};
