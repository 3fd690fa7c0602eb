/*
 * Reads side by side what the start page of the instant games shows, so that one rejected request
 * does not spoil the rest. A failed catalogue becomes an empty list with a text for the player,
 * and the other readings become undefined. Wagers are requested only for a signed-in player.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { EinstantRecentWinner } from 'site/externalServices/qb/js/models/EinstantRecentWinnerModel';
import type { EinstantRevealSummary } from 'site/externalServices/qb/js/models/EinstantRevealSummary';
import type { EinstantWagerModel } from 'site/externalServices/qb/js/models/EinstantWagerModel';
import type { EinstantWagersCollection } from 'site/externalServices/qb/js/models/EinstantWagersCollection';
import { EinstantGamesServiceManager } from 'site/externalServices/qb/js/services/v2/einstants/EinstantGamesServiceManager';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { EinstantsCatalogUtils } from './EinstantsCatalogUtils';

type Wagers = readonly EinstantWagerModel[];

/** What could not be read is missing. */
export interface Lobby {
  isPlayer: boolean;
  games: readonly EinstantRevealSummary[];
  /** Why there are no games, for the player. */
  problem?: string;
  winner?: EinstantRecentWinner;
  /** Of the signed-in player, like all that follow. */
  recentlyPlayed?: Wagers;
  unfinished?: Wagers;
  /** Only where several can be bought at once: else each is played as soon as it is bought. */
  purchased?: Wagers;
}

const orNothing = <T>(reading: Promise<T>) => reading.catch(() => undefined);

const readGames = async () => {
  try {
    // Awaited inside the `try`, as a rejection would otherwise pass the `catch` by.
    return { games: (await EinstantsCatalogUtils.getCatalogItems(true)).models };
  } catch (error) {
    return { games: [], problem: UserError.textOf(error) };
  }
};

export const readLobby = async (): Promise<Lobby> => {
  const { multipleEinstantsCheckout: hasSeveral } = mobileconfig;
  const service = EinstantGamesServiceManager;
  // Asked once before the requests, so `isPlayer` and the wagers agree even if the session changes
  // meanwhile.
  const isPlayer = session.isAuthenticated();
  // Takes a function, not a promise, so that nothing is requested for a visitor. The service
  // methods are called detached from their object and must not depend on `this`.
  const wagers = async (read: () => Promise<{ model: EinstantWagersCollection }>) =>
    isPlayer ? (await orNothing(read()))?.model.models : undefined;
  const [catalogue, winners, recentlyPlayed, unfinished, purchased] = await Promise.all([
    readGames(),
    orNothing(service.getRecentWinnersList()),
    wagers(service.getInstantRecentPlayedGames),
    wagers(service.getEinstanceUnfinishedWagers),
    hasSeveral ? wagers(service.getEinstanceUnattemptedWagers) : undefined,
  ]);
  return { isPlayer, ...catalogue, winner: winners?.model?.attributes, recentlyPlayed, unfinished, purchased };
};
