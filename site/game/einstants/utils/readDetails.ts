import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantContent, EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';
import { sameGame } from './sameGame';

/** Completes a game with the texts that the content service has about it. Rejects where there are none. */
export const readDetails = async (game: EinstantRevealSummary) => {
  const { linkAction, kenoLinkAction, gameGroups } = game.attributes;
  const path = gameGroups?.includes('Keno') ? kenoLinkAction : linkAction;
  const entries = await externalcontentmanager.getContent<EinstantContent & { id: string; versionId: string }>(
    `${mobileconfig.cms.einstants}${path}`,
  );
  const entry = entries.find((one) => sameGame(one, game.attributes));
  if (!entry) throw new Error('The document tells of another game.');
  game.set(entry);
};
