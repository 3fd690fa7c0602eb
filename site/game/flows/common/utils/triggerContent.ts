import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { readRecords } from 'site/js/utils/common/records';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { externalcontentmanager, type Items } from 'site/packages/cms/js/ExternalContentManager';

export type TriggerDocument = 'triggerReinvestAmount' | 'triggerPrizeLevels' | 'triggerJackpotLevels';

interface Entry {
  gameName: string;
  [list: string]: unknown;
}

const entriesIn = (items: Items) => readRecords<Entry>(items, 'gameName');

/** The class names of the games that a document about triggers knows. */
export const gamesWithTrigger = (document: TriggerDocument) =>
  externalcontentmanager.getContent(mobileconfig.cms.endPoints[document], (items) =>
    entriesIn(items).map(({ gameName }) => gameName),
  );

/** The game's list of that name in a document about triggers, which not every game has. */
export const triggerContent = async <T extends object>(
  document: TriggerDocument,
  { classname }: GameConfig,
  list: string,
  ...needed: (keyof T)[]
) => {
  const found = await externalcontentmanager.getContent(mobileconfig.cms.endPoints[document], (items) => {
    const entry = entriesIn(items).find(({ gameName }) => gameName === classname);
    return entry && readRecords<T>(entry[list], ...needed);
  });
  if (!found) throw new UserError(common.triggers.cannotGetRequiredData);
  return found;
};
