/*
 * Reads the player's cards into a new collection on each call.
 */
import { CardsCollection } from 'site/externalServices/qb/js/models/CardsCollection';
import { read } from 'site/externalServices/qb/js/utils/request';

export const CardsServiceManager = {
  getCards: () => read(new CardsCollection(), 'ERROR.KTS.Player.Cards'),
};
