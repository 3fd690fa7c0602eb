/*
 * Keeps favourites as one list of plain objects in the phone's store, each with its wager and a
 * copy of its group. Reading turns them into models; a change reads the whole list, alters it and
 * writes it back. The groups' manager calls `changeGroup` so that those copies follow the group.
 * For a player the list is filled from the platform through `saveFavoriteWagers`, and it is what a
 * visitor finds after the sign-out.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import type { FavoriteGroupModel } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import {
  type FavoriteWager,
  FavoriteWagerModel,
} from 'site/externalServices/qb/js/models/favorites/FavoriteWagerModel';
import { FavoriteWagersCollection } from 'site/externalServices/qb/js/models/favorites/FavoriteWagersCollection';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { ServiceError } from 'site/externalServices/qb/js/utils/Reply';
import { localReply } from 'site/externalServices/qb/js/utils/request';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { store } from 'site/js/utils/common/store';
import { common } from 'site/nls/i18n';

const key = `${mobileconfig.appName}-favWagerWagers`;

/**
 * Anything that is no list counts as no favourites, so `{}` gives an empty one and the next change
 * writes over it.
 */
const stored = () => {
  const list = store.get(key);
  return Array.isArray(list) ? (list as FavoriteWager[]) : [];
};

/**
 * A full store ends up here as an error with a text for the player; `model` tells the caller which
 * favourite it was about.
 */
const keep = (list: FavoriteWager[] | FavoriteWagersCollection, text: string, model?: unknown) => {
  try {
    store.setOrThrow(key, list);
  } catch {
    throw new ServiceError(text, { model });
  }
};

/** In the order in which they were added: ids made on the phone tell nothing. */
const listOf = (favorites: FavoriteWager[]) => {
  // The stored objects are plain, and parsing is asked for so that callers can use the group and
  // wager inside as models.
  const models = favorites.map((one) => new FavoriteWagerModel(one as object, { parse: true }));
  return localReply(new FavoriteWagersCollection(models, { sort: false }));
};

/** Favourites that stand on this phone. */
export const LocalFavoriteWagersWagersServiceManager = {
  getFavoriteWagerWagers: () => listOf(stored()),

  // Compared as text, so a group stored with the id 3 is found by '3'.
  getFavoriteWagers: (groupId: string) => listOf(stored().filter(({ group }) => String(group.id) === groupId)),

  async getFavoriteWagerById(id: string) {
    const { model } = await LocalFavoriteWagersWagersServiceManager.getFavoriteWagerWagers();
    return localReply(model.get(id));
  },

  async createFavoriteWager(group: FavoriteGroupModel, wager: WagerModel) {
    // There is no platform to give an id, so the phone makes one; it lasts until a takeover, after
    // which the platform's ids replace it.
    const favorite = new FavoriteWagerModel({ id: commonutils.generateUUID(), group, wager });
    // Added at the end, which keeps the order that `listOf` relies on.
    keep([...stored(), favorite.toJSON()], common.favoritesWagerCreateError, favorite);
    return localReply(favorite);
  },

  /** Only the wager changes. */
  async updateFavoriteWagerById(favorite: FavoriteWagerModel) {
    const list = stored();
    const kept = list.find(({ id }) => id === favorite.id);
    if (!kept) throw new ServiceError(common.favoritesWagerUpdateError, { model: favorite });
    // The stored group stays even if the given favourite carries another; groups change through
    // `changeGroup`.
    kept.wager = favorite.toJSON().wager;
    keep(list, common.favoritesWagerUpdateError, favorite);
    return localReply(favorite);
  },

  async deleteFavoriteWagerById(id: string) {
    // Looked up first, so that an unknown id is an error and the reply can hold what was deleted.
    const { model } = await LocalFavoriteWagersWagersServiceManager.getFavoriteWagerById(id);
    if (!model) throw new ServiceError(common.favoritesWagerDeleteError);
    keep(
      stored().filter((one) => String(one.id) !== id),
      common.favoritesWagerDeleteError,
      model,
    );
    return localReply(model);
  },

  // Replaces the whole list, including favourites that a visitor made.
  saveFavoriteWagers(list: FavoriteWagersCollection) {
    keep(list, common.favoritesWagerUpdateError, list);
  },

  /** What is changed or dropped with its group. */
  changeGroup(id: string, change: (favorite: FavoriteWager) => FavoriteWager[]) {
    // What `change` returns takes the favourite's place: a list of one replaces it, an empty one
    // drops it. With favourites in groups 3, 4 and 3, emptying group 3 leaves just the middle one.
    const list = stored().flatMap((favorite) => (favorite.group.id === id ? change(favorite) : favorite));
    keep(list, common.favoritesWagerUpdateError);
  },

  /** There is nothing to copy: they stand here already. */
  async saveFavoriteWagersToStorage() {},
  async saveFavoriteWagersFromStorage() {},
};
