/*
 * Pairs a wager with its group and converts both between plain records and models. Reading
 * rebuilds the wager's plays from its boards; writing makes the boards from the plays again.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { type WagerAttributes, WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { BaseModel } from 'site/js/models/BaseModel';
import { type FavoriteGroup, FavoriteGroupModel } from './FavoriteGroupModel';

interface FavoriteWagerAttributes {
  id?: string;
  group: FavoriteGroupModel;
  wager: WagerModel;
}

/** As it is sent, and kept on the phone. */
export interface FavoriteWager {
  id?: string;
  group: FavoriteGroup;
  wager: Partial<WagerAttributes>;
}

/** A wager to be played again. */
export class FavoriteWagerModel extends BaseModel<FavoriteWagerAttributes> {
  override urlRoot() {
    return `${mobileconfig.drawGamesServiceHost}/draw-games/favorite-wagers/wagers`;
  }

  override parse(reply?: FavoriteWager) {
    if (!reply) return {};
    const wager = new WagerModel(reply.wager, { parse: true });
    // Without the rows the favourite would be written back with no boards, since `toJSON` makes
    // them from the rows alone.
    return { id: reply.id, group: new FavoriteGroupModel(reply.group), wager: wager.populateRowsFromBoards() };
  }

  override toJSON(): FavoriteWager {
    const { id, group, wager } = this.attributes;
    // The wager's body is a list of one, so its element is taken. Digest and delay belong to a
    // purchase and are left out.
    const { digest, delay, ...saved } = wager.toJSON()[0];
    return { ...(id && { id }), group: group.attributes, wager: saved };
  }
}
