import type { FavoriteGroupModel } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import { LocalFavoriteWagersGroupsServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/favorite-wagers/groups/LocalFavoriteWagersGroupsServiceManager';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';

const isNamed = (group: FavoriteGroupModel) => !group.isFree() && !group.isKeno();

/**
 * After a sign-in: a player's own favourites replace those on the phone; who has none yet gets those. Nobody waits for
 * the copying, and without an answer all stay where they are.
 */
export const bringFavoritesTogether = async () => {
  try {
    const { model: groups } = await externalservicemanager.getFavoriteWagerGroups();
    if (groups.models.some(isNamed)) {
      void externalservicemanager.saveFavoriteWagersToStorage(groups);
      return;
    }
    const { model: groupsOnPhone } = await LocalFavoriteWagersGroupsServiceManager.getFavoriteWagerGroups();
    if (groupsOnPhone.models.some(isNamed)) void externalservicemanager.saveFavoriteWagersFromStorage(groups);
  } catch (reason) {
    console.log('[Session] favorites:', (reason as Error).message);
  }
};
