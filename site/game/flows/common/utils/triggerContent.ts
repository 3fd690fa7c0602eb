import { mobileconfig } from 'site/config/MobileConfig';
import type { GameConfig } from 'site/game/common/GameConfig';
import { UserError } from 'site/js/utils/messages/UserError';
import { common } from 'site/nls/i18n';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

export type TriggerDocument = 'triggerReinvestAmount' | 'triggerPrizeLevels' | 'triggerJackpotLevels';

const read = (document: TriggerDocument) =>
  externalcontentmanager.getContent<{ gameName: string }>(mobileconfig.cms.endPoints[document]);

/** The class names of the games that a document about triggers knows. */
export const gamesWithTrigger = async (document: TriggerDocument) =>
  (await read(document)).map(({ gameName }) => gameName);

/** The game's list of that name in a document about triggers, which not every game has. */
export const triggerContent = async <T>(document: TriggerDocument, { classname }: GameConfig, list: string) => {
  const found = (
    (await read(document)).find(({ gameName }) => gameName === classname) as Record<string, unknown> | undefined
  )?.[list];
  if (!Array.isArray(found)) throw new UserError(common.triggers.cannotGetRequiredData);
  return found as T[];
};
