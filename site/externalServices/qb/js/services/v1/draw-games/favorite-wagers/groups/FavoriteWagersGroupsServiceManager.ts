import { mobileconfig } from 'site/config/MobileConfig';
import { FavoriteGroupModel } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import { FavoriteGroupsCollection } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupsCollection';
import { read, send, write } from 'site/externalServices/qb/js/utils/request';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';

const errorKey = 'ERROR.KTS.DrawGames.Favorites';

/** The groups of the favourites that the platform keeps for a player. */
export const FavoriteWagersGroupsServiceManager = {
  getFavoriteWagerGroups: () => read(new FavoriteGroupsCollection(), errorKey),

  getFavoriteWagerGroupById: (id: string) => read(new FavoriteGroupModel({ id }), errorKey),

  async updateFavoriteGroup(group: FavoriteGroupModel, silent = false) {
    const reply = await write(group, errorKey);
    const isTold = !silent && group.get('name') !== mobileconfig.kenoGroupName;
    if (isTold) messagebus.publish(EVENTS.FAVORITES_GROUPS_UPDATE);
    return reply;
  },

  /** The slot stays; its favourites go. */
  async deleteFavoriteWagerGroup(group: FavoriteGroupModel) {
    // What is destroyed leaves its list, so that is a copy.
    const reply = await send<FavoriteGroupModel>(errorKey, {}, (options) => group.clone().destroy(options));
    messagebus.publish(EVENTS.FAVORITES_GROUPS_UPDATE);
    return reply;
  },
};
