import { mobileconfig } from 'site/config/MobileConfig';
import type { InstantTicketRevealSummary } from 'site/externalServices/qb/js/models/InstantTicketRevealSummary';
import { quietly } from 'site/js/utils/loader/Loader';
import { externalcontentmanager } from 'site/packages/cms/js/ExternalContentManager';

/** Those that the lottery shows as new, in its order; all where it cannot be asked. */
export const newGamesAmong = async (games: readonly InstantTicketRevealSummary[]) => {
  try {
    const [{ newGames = [] } = {}] = await quietly(() =>
      externalcontentmanager.getContent<{ newGames?: (string | number)[] }>(mobileconfig.cms.endPoints.newScratchers),
    );
    return newGames.flatMap((id) => games.find((game) => String(game.get('gameId')) === String(id)) ?? []);
  } catch {
    return games;
  }
};
