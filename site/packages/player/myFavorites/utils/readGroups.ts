/*
 * Joins the list of groups with their priced favourites. Both functions start the two reads
 * together inside quietly, so either one failing rejects the whole, and both leave out groups for
 * which isFree() is true.
 */
import type { FavoriteGroupModel } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { type Favorite, favoritesIn } from './favoritesIn';

export interface FilledGroup {
  group: FavoriteGroupModel;
  favorites: readonly Favorite[];
}

/** All groups that have a name, with what they hold. */
export const readGroups = async (): Promise<FilledGroup[]> => {
  const [{ model: groups }, favorites] = await quietly(() =>
    Promise.all([
      externalservicemanager.getFavoriteWagerGroups(),
      favoritesIn(externalservicemanager.getFavoriteWagerWagers()),
    ]),
  );
  // Ids are compared as text because favoritesIn has turned groupId into a string. A group without
  // favourites stays, with an empty list.
  return groups.models
    .filter((group) => !group.isFree())
    .map((group) => ({ group, favorites: favorites.filter(({ groupId }) => groupId === String(group.get('id'))) }));
};

/** Nothing where no group with a name has the id. */
export const readGroup = async (id: string): Promise<FilledGroup | undefined> => {
  // The wagers are asked for by group id here, so no filtering by groupId follows.
  const [{ model: groups }, favorites] = await quietly(() =>
    Promise.all([
      externalservicemanager.getFavoriteWagerGroups(),
      favoritesIn(externalservicemanager.getFavoriteWagers(id)),
    ]),
  );
  const group = groups.get(id);
  return group && !group.isFree() ? { group, favorites } : undefined;
};
