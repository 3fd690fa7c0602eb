import { mobileconfig } from 'site/config/MobileConfig';
import type { InstantTicketRevealSummary } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { readTexts } from 'site/js/utils/common/records';
import { quietly } from 'site/js/utils/loader/Loader';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

/** Those that the lottery shows as new, in its order; all where it cannot be asked. */
export const newGamesAmong = async (games: readonly InstantTicketRevealSummary[]) => {
  try {
    const ids = await quietly(() =>
      externalcontentmanager.getContent(mobileconfig.cms.endPoints.newScratchers, ([{ newGames }]) =>
        readTexts(newGames),
      ),
    );
    return ids.flatMap((id) => games.find((game) => String(game.get('gameId')) === id) ?? []);
  } catch {
    return games;
  }
};
