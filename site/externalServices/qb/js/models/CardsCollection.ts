import { mobileconfig } from 'site/config/MobileConfig';
import { BaseCollection } from 'site/js/models/BaseCollection';
import { BaseModel } from 'site/js/models/BaseModel';

/** A player card; only the first of a player's cards is used. */
interface Card {
  id: string;
  /** The digits of its bar code. */
  number: string;
  /** "444" for one that can hold money, "333" for one that holds points alone. */
  type: string;
}

export class CardModel extends BaseModel<Card> {}

export class CardsCollection extends BaseCollection<CardModel> {
  override get model() {
    return CardModel;
  }

  override url() {
    return `${mobileconfig.playersServiceHost}/players/self/cards`;
  }
}
