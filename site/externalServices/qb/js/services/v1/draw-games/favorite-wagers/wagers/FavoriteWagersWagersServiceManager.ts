/*
 * Reads and changes a player's favourites with the platform and keeps a copy of them on the phone.
 * Each successful change starts `copyToPhone`, which runs on its own while the caller already has
 * the reply. The way back, `copyToPlatform`, hands over what a visitor had on the phone and is
 * followed by a fresh copy to the phone. Copies share a counter and the flag in `favoritesInUse`,
 * by which an outdated one knows that it must not write.
 */
import type { FavoriteGroupModel } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import type { FavoriteGroupsCollection } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupsCollection';
import { FavoriteWagerModel } from 'site/externalServices/qb/js/models/favorites/FavoriteWagerModel';
import { FavoriteWagersCollection } from 'site/externalServices/qb/js/models/favorites/FavoriteWagersCollection';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { favoritesInUse } from 'site/externalServices/qb/js/services/v1/draw-games/favorite-wagers/favoritesInUse';
import { FavoriteWagersGroupsServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/favorite-wagers/groups/FavoriteWagersGroupsServiceManager';
import { LocalFavoriteWagersGroupsServiceManager } from 'site/externalServices/qb/js/services/v1/draw-games/favorite-wagers/groups/LocalFavoriteWagersGroupsServiceManager';
import { ExternalServiceUrlBuilder } from 'site/externalServices/qb/js/utils/ExternalServiceUrlBuilder';
import { readAllPages } from 'site/externalServices/qb/js/utils/readAllPages';
import { localReply, read, send, write } from 'site/externalServices/qb/js/utils/request';
import { quietly } from 'site/js/utils/loader/Loader';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { common } from 'site/nls/i18n';
import { LocalFavoriteWagersWagersServiceManager } from './LocalFavoriteWagersWagersServiceManager';

const errorKey = 'ERROR.KTS.DrawGames.Favorites';

/** Those of one group, or of all. */
const readAll = (group?: string) => {
  // Pages of 100 are gathered into this one collection, so callers get a single list.
  const favorites = new FavoriteWagersCollection();
  const url = ExternalServiceUrlBuilder.buildUrl(favorites.url(), {
    group: group && encodeURIComponent(group),
    size: 100,
  });
  return readAllPages(favorites, 'favoriteWagers', errorKey, { url });
};

/**
 * Starts no copy to the phone itself, so that a takeover can create many favourites and copy once
 * at the end.
 */
const create = (group: FavoriteGroupModel, wager: WagerModel) =>
  write(new FavoriteWagerModel({ group, wager }), errorKey);

const tellFailedCopy = () =>
  globalmessagenotifier.showAlert(common.localFavoritesWagerUpdateError, common.localFavoritesWagerUpdateErrorTitle);

/**
 * Number of the latest copy started. If a second starts while the first still reads, this is 2,
 * and the first, holding 1, gives way.
 */
let copies = 0;

/** Brings the player's favourites onto the phone, where they still are after the sign-out. */
const copyToPhone = async (groups?: FavoriteGroupsCollection) => {
  const copy = ++copies;
  // A function, as the answer can change while the reads are under way: a newer copy may have
  // started or the player signed out.
  const isWanted = () => copy === copies && !favoritesInUse.areOnPhone;
  const readGroups = groups ? () => localReply(groups) : FavoriteWagersGroupsServiceManager.getFavoriteWagerGroups;
  try {
    // Both lists are awaited before either is saved, so a failed read leaves the phone's copy as
    // it was.
    const [{ model: slots }, { model: favorites }] = await quietly(() => Promise.all([readGroups(), readAll()]));
    // Without this, a late reply could replace what a visitor has changed since the sign-out.
    // Nothing is awaited between here and the two saves, so the answer holds for both.
    if (!isWanted()) return;
    LocalFavoriteWagersGroupsServiceManager.saveFavoriteWagersGroups(slots);
    LocalFavoriteWagersWagersServiceManager.saveFavoriteWagers(favorites);
  } catch {
    // A copy that is no longer wanted fails in silence.
    if (isWanted()) tellFailedCopy();
  }
};

/** Takes the phone's groups and their favourites over; slots are matched by their places. */
const copyToPlatform = async (platformGroups: FavoriteGroupsCollection) => {
  const { model: groups } = await LocalFavoriteWagersGroupsServiceManager.getFavoriteWagerGroups();
  const { model: favorites } = await LocalFavoriteWagersWagersServiceManager.getFavoriteWagerWagers();
  const { model: present } = await quietly(() => readAll());
  // With 10 slots on the phone and 8 with the platform, the first 8 are taken, and favourites of
  // the other two are left out below.
  const slots = groups.models.slice(0, platformGroups.length);
  const named = slots.filter((group) => !group.isFree());
  // Silent, because the update event would start a copy to the phone and replace the visitor's
  // lists before they are taken over.
  const name = (group: FavoriteGroupModel) => FavoriteWagersGroupsServiceManager.updateFavoriteGroup(group, true);
  await quietly(() => Promise.all(named.map(name)));

  // One keno favourite with the platform is enough to leave out those of the phone. No other
  // favourite is compared with what is present, so the rest are created whatever the platform
  // holds.
  const isKenoWagerPresent = present.models.some((favorite) => favorite.get('group').isKeno());
  const isMissing = (group: FavoriteGroupModel) =>
    slots.some(({ id }) => id === group.id) && !(isKenoWagerPresent && group.isKeno());
  const missing = favorites.models.map(({ attributes }) => attributes).filter(({ group }) => isMissing(group));
  // Only now, when the groups have their names. The first failure rejects the whole takeover.
  await quietly(() => Promise.all(missing.map(({ group, wager }) => create(group, wager))));
};

/** Favourites that the platform keeps for a player; each change of them reaches the phone's copy too. */
export const FavoriteWagersWagersServiceManager = {
  getFavoriteWagerWagers: () => readAll(),

  getFavoriteWagers: (groupId: string) => readAll(groupId),

  getFavoriteWagerById: (id: string) => read(new FavoriteWagerModel({ id }), errorKey),

  async createFavoriteWager(group: FavoriteGroupModel, wager: WagerModel, groups?: FavoriteGroupsCollection) {
    const reply = await create(group, wager);
    // Not awaited: a failed copy is told by an alert and does not make the change itself look
    // failed.
    void copyToPhone(groups);
    return reply;
  },

  async updateFavoriteWagerById(favorite: FavoriteWagerModel, groups?: FavoriteGroupsCollection) {
    const reply = await write(favorite, errorKey);
    void copyToPhone(groups);
    return reply;
  },

  async deleteFavoriteWagerById(id: string, groups?: FavoriteGroupsCollection) {
    const favorite = new FavoriteWagerModel({ id });
    const reply = await send<FavoriteWagerModel>(errorKey, {}, (options) => favorite.destroy(options));
    void copyToPhone(groups);
    return reply;
  },

  saveFavoriteWagersToStorage: copyToPhone,

  async saveFavoriteWagersFromStorage(groups: FavoriteGroupsCollection) {
    try {
      await copyToPlatform(groups);
      // Only after everything was taken over, as it replaces the visitor's lists. The groups are
      // read anew, since their names have just changed, and the favourites come back with the
      // platform's ids.
      await copyToPhone();
    } catch {
      // Concerns the takeover: `copyToPhone` catches its own failures, so the player is not told
      // twice.
      tellFailedCopy();
    }
  },
};
