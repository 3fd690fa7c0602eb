/*
 * Loads the groups of favourites from the address that the single group model names, so the two
 * cannot drift apart. The reply may be a bare list or an object that wraps one.
 */
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type FavoriteGroup, FavoriteGroupModel } from './FavoriteGroupModel';

export class FavoriteGroupsCollection extends BaseCollection<FavoriteGroupModel> {
  override get model() {
    return FavoriteGroupModel;
  }

  override url() {
    return new FavoriteGroupModel().urlRoot();
  }

  override parse(reply: { favoriteWagerGroups?: FavoriteGroup[] } | FavoriteGroup[]) {
    return readRecords<FavoriteGroup>(Array.isArray(reply) ? reply : reply.favoriteWagerGroups, 'id');
  }
}
