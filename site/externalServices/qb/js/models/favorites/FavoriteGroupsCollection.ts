import { BaseCollection } from 'site/js/models/BaseCollection';
import { recordsOf } from 'site/js/utils/common/records';
import { type FavoriteGroup, FavoriteGroupModel } from './FavoriteGroupModel';

export class FavoriteGroupsCollection extends BaseCollection<FavoriteGroupModel> {
  override get model() {
    return FavoriteGroupModel;
  }

  override url() {
    return new FavoriteGroupModel().urlRoot();
  }

  override parse(reply: { favoriteWagerGroups?: FavoriteGroup[] } | FavoriteGroup[]) {
    return recordsOf<FavoriteGroup>(Array.isArray(reply) ? reply : reply.favoriteWagerGroups, 'id');
  }
}
