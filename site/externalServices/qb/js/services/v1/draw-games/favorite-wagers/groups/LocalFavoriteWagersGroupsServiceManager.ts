/*
 * Keeps the groups as one list of slots in the phone's store. A change reads the whole list,
 * alters one slot and writes everything back. Each favourite holds the data of its group as well,
 * so renaming or emptying a group goes on to the favourites through the wagers' manager. The same
 * list also receives the platform's groups when a player's favourites are copied to the phone.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type {
  FavoriteGroup,
  FavoriteGroupModel,
} from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import { FavoriteGroupsCollection } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupsCollection';
import { LocalFavoriteWagersWagersServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/favorite-wagers/wagers/LocalFavoriteWagersWagersServiceManager';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { localReply } from 'site/externalServices/qb/js/utils/request';
import { store } from 'site/js/utils/common/store';
import { common } from 'site/nls/i18n';

const key = `${mobileconfig.appName}-favWagerGroups`;

/** A phone that has kept none has free ones. */
const stored = (): FavoriteGroup[] => {
  // Nothing kept and something other than a list are treated alike. With a maximum of 10 the slots
  // get the ids '1' to '10'; they are not written until one of them changes.
  const groups = store.get(key);
  if (Array.isArray(groups)) return groups;
  return Array.from({ length: mobileconfig.maximumFavoriteGroups }, (_, index) => ({
    id: String(index + 1),
    name: 'Empty',
  }));
};

const keep = (groups: FavoriteGroup[] | FavoriteGroupsCollection, text: string) => {
  try {
    store.setOrThrow(key, groups);
  } catch {
    // Takes the place of the store's own error, so that the caller has a text for the player.
    throw new ServiceError(text, { model: groups });
  }
};

/**
 * An unknown id throws before anything is written. Ids are compared strictly: '3' does not find a
 * 3.
 */
const change = (group: FavoriteGroupModel, changes: Partial<FavoriteGroup>, text: string) => {
  const groups = stored();
  const kept = groups.find(({ id }) => id === group.id);
  if (!kept) throw new ServiceError(text, { model: group });
  Object.assign(kept, changes);
  keep(groups, text);
};

/** The groups of the favourites that stand on this phone. */
export const LocalFavoriteWagersGroupsServiceManager = {
  getFavoriteWagerGroups: () => localReply(new FavoriteGroupsCollection(stored())),

  async getFavoriteWagerGroupById(id: string) {
    const { model } = await LocalFavoriteWagersGroupsServiceManager.getFavoriteWagerGroups();
    return localReply(model.get(id));
  },

  async updateFavoriteGroup(group: FavoriteGroupModel) {
    const { attributes } = group;
    change(group, attributes, common.favoritesGroupUpdateFail);
    // Comes after the slot: if that is unknown or cannot be written, the favourites stay as they
    // are. The list of one puts the altered favourite in the old one's place.
    LocalFavoriteWagersWagersServiceManager.changeGroup(attributes.id, (favorite) => [
      { ...favorite, group: attributes },
    ]);
    return localReply(group);
  },

  /** The slot stays; its favourites go. */
  async deleteFavoriteWagerGroup(group: FavoriteGroupModel) {
    // The id remains, so the slot can be named again later.
    change(group, { name: '' }, common.favoritesGroupDeleteFail);
    LocalFavoriteWagersWagersServiceManager.changeGroup(group.get('id'), () => []);
    return localReply(group);
  },

  // Replaces all slots at once; nothing of the old list is merged in.
  saveFavoriteWagersGroups(groups: FavoriteGroupsCollection) {
    keep(groups, common.favoritesGroupUpdateFail);
  },
};
