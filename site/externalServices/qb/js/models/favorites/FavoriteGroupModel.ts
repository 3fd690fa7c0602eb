import { mobileconfig } from 'site/config/MobileConfig';
import { BaseModel } from 'site/js/models/BaseModel';

export interface FavoriteGroup {
  id: string;
  name: string;
}

/** One of the slots for favourites. There are always as many; those without a name of their own are free. */
export class FavoriteGroupModel extends BaseModel<FavoriteGroup> {
  override urlRoot() {
    return `${mobileconfig.serviceHost}v1/draw-games/favorite-wagers/groups`;
  }

  isFree() {
    return mobileconfig.emptyFavoritesName.includes(this.get('name'));
  }

  isKeno() {
    return String(this.get('id')) === mobileconfig.kenoGroupId;
  }
}
