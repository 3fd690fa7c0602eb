import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantGame, EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { readRecord, readRecords } from 'site/js/utils/common/records';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { sameGame } from './sameGame';

/** Completes a game with the texts that the content service has about it. Rejects where there are none. */
export const readDetails = async (game: EinstantRevealSummary) => {
  const { linkAction, kenoLinkAction, gameGroups } = game.attributes;
  const path = gameGroups?.includes('Keno') ? kenoLinkAction : linkAction;
  const entry = await externalcontentmanager.getContent(`${mobileconfig.cms.einstants}${path}`, (entries) => {
    const found = readRecords<EinstantGame>(entries).find((one) => sameGame(one, game.attributes));
    return readRecord<EinstantGame>(found);
  });
  game.set(entry);
};
