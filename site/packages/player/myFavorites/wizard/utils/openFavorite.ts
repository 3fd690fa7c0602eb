import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { again } from 'site/game/common/utils/again';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { quietly } from 'site/js/utils/loader/Loader';
import { FavoritesManager } from '../../utils/FavoritesManager';

/** What the steps are opened for. */
export interface FavoriteAddress {
  favGroupId: string;
  /** "null" for a new favourite. */
  wagerId: string;
}

/** The favourite that the wizard has open. Its wager is the one that is being built. */
interface OpenFavorite {
  groupName: string;
  wager: WagerModel;
  /** The wager as it was when it was opened. */
  opened: string;
}

const summary = '#myfavorites';
const stateOf = (wager: WagerModel) => JSON.stringify(wager.attributes);

let open: OpenFavorite | undefined;

export const wizardOf = ({ favGroupId, wagerId }: FavoriteAddress) =>
  `#myfavorites/editwizard/${favGroupId}/${wagerId}/`;

/** The favourite, if the player comes from another step of its wizard. From anywhere else it is opened anew. */
export const favoriteInWizard = (address: FavoriteAddress) => {
  const isWithin = mobileapp.callbacks.prev?.route?.startsWith(wizardOf(address));
  return isWithin && open?.wager === mobileapp.models?.wager ? open : undefined;
};

export const isChanged = () => open !== undefined && stateOf(open.wager) !== open.opened;

const readSaved = async ({ favGroupId, wagerId }: FavoriteAddress) => {
  const { model } = await externalservicemanager.getFavoriteWagers(favGroupId);
  return model.get(wagerId)?.get('wager');
};

/** Gives it what every wager of the game has, at today's price. */
const complete = (wager: WagerModel, { apiName, isKeno, isPickGame, basePrice }: GameConfig) => {
  wager.set('gameName', apiName);
  if (isKeno) {
    // Taken from the saved price, it would count the multiplier twice.
    const stake = wager.get('stake') || wagerutils.calculateStake(wager);
    const spot = wager.get('rows')?.[0]?.primary.length ?? wager.get('spot');
    wager.set({ stake, amountPerDraw: stake, spot });
  } else if (isPickGame) {
    wager.set('stake', wagerutils.calculateStake(wager));
    if (!wager.get('drawNames')?.length) wager.set('drawNames', ['EVENING']);
  } else {
    wager.set('stake', basePrice);
  }
};

/**
 * Makes a saved favourite the wager that is being built; a new one goes on from what is there. Gives false when the
 * player is led elsewhere, because there is no such favourite or its group has no name.
 */
export const openFavorite = async (address: FavoriteAddress, game: GameConfig) => {
  open = undefined;
  const isNew = address.wagerId === 'null';
  const [groupName, saved] = await quietly(() =>
    Promise.all([FavoritesManager.nameOfGroup(address.favGroupId, game), isNew ? undefined : readSaved(address)]),
  );
  if (groupName === undefined) return false;
  if (!isNew && saved?.get('gameName') !== game.apiName) {
    navutils.redirect(summary, { replace: true });
    return false;
  }
  FavoritesManager.build(saved ? again(saved) : mobileapp.models?.wager);
  const wager = wagermanager.getWagerModel();
  complete(wager, game);
  open = { groupName, wager, opened: stateOf(wager) };
  return true;
};
