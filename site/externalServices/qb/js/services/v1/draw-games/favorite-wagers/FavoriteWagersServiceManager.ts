/*
 * Forwards each call about favourites to the managers that keep them on the phone for a visitor,
 * or to those that keep them with the platform for a player. The flag in `favoritesInUse` decides,
 * and both sides offer the methods called here, so a caller need not know which is at work. Groups
 * and wagers have separate managers; a group changed with the platform is announced by an event,
 * which starts a new copy to the phone here.
 */
import type { FavoriteGroupModel } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import type { FavoriteGroupsCollection } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupsCollection';
import type { FavoriteWagerModel } from 'site/externalServices/qb/js/models/favorites/FavoriteWagerModel';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { favoritesInUse } from './favoritesInUse';
import { FavoriteWagersGroupsServiceManager } from './groups/FavoriteWagersGroupsServiceManager';
import { LocalFavoriteWagersGroupsServiceManager } from './groups/LocalFavoriteWagersGroupsServiceManager';
import { FavoriteWagersWagersServiceManager } from './wagers/FavoriteWagersWagersServiceManager';
import { LocalFavoriteWagersWagersServiceManager } from './wagers/LocalFavoriteWagersWagersServiceManager';

/**
 * Looked up at each call, not once at loading, so a changed flag counts from the next call on.
 */
const groupsInUse = () =>
  favoritesInUse.areOnPhone ? LocalFavoriteWagersGroupsServiceManager : FavoriteWagersGroupsServiceManager;
const wagersInUse = () =>
  favoritesInUse.areOnPhone ? LocalFavoriteWagersWagersServiceManager : FavoriteWagersWagersServiceManager;

/** Favourites of whoever uses the app now, wherever they stand. */
export const FavoriteWagersServiceManager = {
  // Without an argument the platform's managers are chosen. Nothing is copied here, but a copy to
  // the phone that is under way drops its result once the flag says phone.
  setFavoriteManagers(anonymous = false) {
    favoritesInUse.areOnPhone = anonymous;
  },

  getFavoriteWagerGroups: () => groupsInUse().getFavoriteWagerGroups(),
  getFavoriteWagerGroupById: (id: string) => groupsInUse().getFavoriteWagerGroupById(id),
  updateFavoriteGroup: (group: FavoriteGroupModel) => groupsInUse().updateFavoriteGroup(group),
  deleteFavoriteWagerGroup: (group: FavoriteGroupModel) => groupsInUse().deleteFavoriteWagerGroup(group),

  getFavoriteWagerWagers: () => wagersInUse().getFavoriteWagerWagers(),
  getFavoriteWagers: (groupId: string) => wagersInUse().getFavoriteWagers(groupId),
  getFavoriteWagerById: (id: string) => wagersInUse().getFavoriteWagerById(id),
  /** `groups` are those of the platform, where the caller has them: they need not be read for the phone's copy. */
  createFavoriteWager: (group: FavoriteGroupModel, wager: WagerModel, groups?: FavoriteGroupsCollection) =>
    wagersInUse().createFavoriteWager(group, wager, groups),
  updateFavoriteWagerById: (favorite: FavoriteWagerModel, groups?: FavoriteGroupsCollection) =>
    wagersInUse().updateFavoriteWagerById(favorite, groups),
  deleteFavoriteWagerById: (id: string, groups?: FavoriteGroupsCollection) =>
    wagersInUse().deleteFavoriteWagerById(id, groups),

  // Does nothing for a visitor. For a player it reads the favourites anew, and the groups too
  // unless they are passed.
  saveFavoriteWagersToStorage: (groups?: FavoriteGroupsCollection) => wagersInUse().saveFavoriteWagersToStorage(groups),
  saveFavoriteWagersFromStorage: (groups: FavoriteGroupsCollection) =>
    wagersInUse().saveFavoriteWagersFromStorage(groups),
};

// Favourites on the phone hold their group's name, so a changed group makes them outdated as well.
// The promise can be left alone, since the copy reports its own failure.
messagebus.subscribe(
  EVENTS.FAVORITES_GROUPS_UPDATE,
  FavoriteWagersServiceManager,
  named({ saveFavorites: () => void FavoriteWagersServiceManager.saveFavoriteWagersToStorage() }),
);
