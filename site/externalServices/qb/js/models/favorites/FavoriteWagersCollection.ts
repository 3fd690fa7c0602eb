/*
 * Loads favourite wagers and keeps them in numeric order of id. `parse` unwraps the list and names
 * `id` and `wager` to `readRecords`.
 */
import { BaseCollection } from 'site/js/models/BaseCollection';
import { readRecords } from 'site/js/utils/common/records';
import { type FavoriteWager, FavoriteWagerModel } from './FavoriteWagerModel';

export class FavoriteWagersCollection extends BaseCollection<FavoriteWagerModel> {
  override get model() {
    return FavoriteWagerModel;
  }

  override url() {
    return new FavoriteWagerModel().urlRoot();
  }

  /**
   * Ids are text, and compared as such "10" would stand before "9".
   */
  comparator({ id }: FavoriteWagerModel) {
    return Number(id);
  }

  override parse(reply: { favoriteWagers?: FavoriteWager[] }) {
    return readRecords<FavoriteWager>(reply.favoriteWagers, 'id', 'wager');
  }
}
