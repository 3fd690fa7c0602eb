import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { readRecords } from 'site/js/utils/common/records';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

type TriggerDocument = 'triggerReinvestAmount' | 'triggerPrizeLevels' | 'triggerJackpotLevels';

/** The game's list of that name in a document about triggers, which not every game has. */
export const triggerContent = async <T extends object>(
  document: TriggerDocument,
  { classname }: GameConfig,
  list: string,
  ...needed: (keyof T)[]
) => {
  const found = await externalcontentmanager.getContent(mobileconfig.cms.endPoints[document], (items) => {
    const entry = readRecords<Record<string, unknown>>(items, 'gameName').find(
      ({ gameName }) => gameName === classname,
    );
    return entry && readRecords<T>(entry[list], ...needed);
  });
  if (!found) throw new UserError(common.triggers.cannotGetRequiredData);
  return found;
};
