import { mobileconfig } from 'site/config/MobileConfig';
import type {
  FavoriteGroup,
  FavoriteGroupModel,
} from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import type { FavoriteGroupsCollection } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupsCollection';
import type { WagerModel } from 'site/externalServices/qb/js/models/WagerModel';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { again } from 'site/game/common/utils/again';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { wagermanager } from 'site/game/common/utils/WagerManager';
import { wagerutils } from 'site/game/common/utils/WagerUtils';
import { StateManager } from 'site/game/flows/common/views/StateManager';
import { mobileapp } from 'site/js/bootstrap/namespace';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { ask } from 'site/js/utils/messages/ask';
import { globalmessagenotifier } from 'site/js/utils/messages/GlobalMessageNotifier';
import { EVENTS, messagebus, named } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { session } from 'site/js/utils/session/Session';
import { common } from 'site/nls/i18n';
import { favoritesIn } from './favoritesIn';

/** What the player is adding to the favourites, until it is saved or given up. Forgotten with a reload. */
interface Addition {
  /** Comes from another page; without it the wizard builds a new one. The wizard may change it. */
  wager?: WagerModel;
  /** What the player was building there. */
  before?: WagerModel;
  /** Where the player came from, and is again once the wager is saved. */
  backUrl?: string;
  /** A new group gets the wager at once; else the wizard shows it first. */
  isFinished?: boolean;
  isCopy?: boolean;
  /** The one that was chosen. A new one is still free: it takes this name with its first wager. */
  group?: FavoriteGroup;
  isNewGroup?: boolean;
}

type Game = Pick<GameConfig, 'classname'>;

const summary = '#myfavorites';
const choiceOf = ({ classname }: Game) => `#myfavorites/addToGroup/${classname}`;
const pageOf = (groupId: string) => `#myfavorites/edit/${groupId}`;

/** A wager as it is kept: nothing of an old purchase, and of keno not the numbers beside its plays. */
const kept = (wager: WagerModel) => {
  const copy = again(wager);
  if (gameconfigmanager.getGameConfiguration(copy.get('gameName'))?.isKeno) copy.unset('drawNumbers');
  return copy.set('price', wagerutils.calculateWagerPrice(copy));
};

/** Frees only a group that it has named itself. */
const store = async (wager: WagerModel, group: FavoriteGroupModel, name: string, groups: FavoriteGroupsCollection) => {
  const isNew = group.isFree();
  if (isNew) await externalservicemanager.updateFavoriteGroup(group.set('name', name));
  try {
    await externalservicemanager.createFavoriteWager(group, wager, groups);
  } catch (error) {
    // The player is told why the wager is not there, whatever becomes of the empty group.
    if (isNew) await externalservicemanager.deleteFavoriteWagerGroup(group).catch(() => undefined);
    throw error;
  }
};

const leave = (route: string) => {
  FavoritesManager.giveUp();
  navutils.redirect(route, { replace: true });
};

/** Leads on from the page where the player has saved. Who is elsewhere by now stays there, with what is built there. */
const leaveFrom = (page: string, route: string) => {
  if (navutils.getCurrentRoute() === page) leave(route);
};

const add = async (groupId: string) => {
  const page = navutils.getCurrentRoute();
  const wager = kept(wagermanager.getWagerModel());
  const { group: chosen, backUrl, isNewGroup } = FavoritesManager.adding ?? {};
  try {
    const { model: groups } = await externalservicemanager.getFavoriteWagerGroups();
    const group = groups.get(groupId);
    if (!group) return leaveFrom(page, summary);
    const name = chosen && String(chosen.id) === groupId ? chosen.name : '';
    // Another phone of the player may have taken a new group's place.
    const isForeign = isNewGroup && !group.isFree() && group.get('name') !== name;
    if (isForeign || (group.isFree() && !name)) {
      if (navutils.getCurrentRoute() !== page) throw new UserError(common.favoritesWagerCreateError);
      const { before } = FavoritesManager.adding ?? {};
      FavoritesManager.adding = { wager, before, backUrl: backUrl ?? summary, isFinished: true };
      return navutils.redirect(choiceOf(gameconfigmanager.gameNamed(wager.get('gameName'))));
    }
    await store(wager, group, name, groups);
  } catch (error) {
    const route = backUrl ?? (isNewGroup ? summary : pageOf(groupId));
    const title = common.failureCallbackGenericTitle;
    return globalmessagenotifier.showAlert(UserError.textOf(error), title, undefined, () => leaveFrom(page, route));
  }
  leaveFrom(page, backUrl ?? summary);
  if (backUrl) globalmessagenotifier.showInfo(common.alertMessageKenoFavorites, common.successCallbackGenericTitle);
};

const change = async (groupId: string, wagerId: string) => {
  const page = navutils.getCurrentRoute();
  const wager = kept(wagermanager.getWagerModel());
  try {
    const { model: favorites } = await externalservicemanager.getFavoriteWagers(groupId);
    const favorite = favorites.get(wagerId);
    if (!favorite) throw new UserError(common.favoritesWagerUpdateError);
    await externalservicemanager.updateFavoriteWagerById(favorite.set('wager', wager));
  } catch (error) {
    const title = common.alertCallbackGenericTitle;
    return globalmessagenotifier.showAlert(UserError.textOf(error), title, undefined, () => leaveFrom(page, summary));
  }
  FavoritesManager.favoritesUpdated = true;
  leaveFrom(page, pageOf(groupId));
};

let isSaving = false;

/** What the pages of the favourites, and those that lead there, have in common. */
export const FavoritesManager = {
  adding: undefined as Addition | undefined,

  /** The group's page tells once that something was changed. */
  favoritesUpdated: false,

  /** Whether the player may use favourites; else that is said. */
  mayUse() {
    if (!session.isAuthenticated() || session.ACLConfigurations?.favorites !== false) return true;
    globalmessagenotifier.showAlert(common.acl_fav_not_authorized_message, common.failureCallbackGenericTitle);
    return false;
  },

  /**
   * Makes a wager the one that is built, or leaves none. A subscription that was left from before would be shown, changed
   * and bought in its place.
   */
  build(wager?: WagerModel) {
    StateManager.resetAll();
    wagermanager.deleteSubscriptionModel();
    if (wager) wagermanager.putWagerModel(wager);
    else wagermanager.deleteWagerModel();
  },

  /** Leads to the page where the player chooses a group for a copy of the wager. */
  startAdding(
    wager: WagerModel,
    game: Game,
    { backUrl = navutils.getCurrentRoute(), ...rest }: Pick<Addition, 'backUrl' | 'isFinished' | 'isCopy'> = {},
  ) {
    FavoritesManager.adding = { wager: again(wager), before: mobileapp.models?.wager, backUrl, ...rest };
    navutils.redirect(choiceOf(game));
  },

  /** Nothing is being added any more; what was built before is built on. */
  giveUp() {
    FavoritesManager.build(FavoritesManager.adding?.before);
    FavoritesManager.adding = undefined;
  },

  /** The favourites of one game, to play one of them. */
  async showFavoritesGamesPopup(game: GameConfig) {
    if (!FavoritesManager.mayUse()) return;
    try {
      const favorites = await favoritesIn(externalservicemanager.getFavoriteWagerWagers());
      const ofGame = favorites.filter((favorite) => favorite.game === game);
      messagebus.publish(EVENTS.OPEN_POPUP, { popupClass: 'playFavorites', game, favorites: ofGame });
    } catch (error) {
      globalmessagenotifier.showError(error, '#');
    }
  },

  /** Another group has the name, or it stands for something else. */
  isGroupAlreadyExist(name: string, groups: FavoriteGroupsCollection) {
    const { kenoGroupName, emptyFavoritesName } = mobileconfig;
    const taken = [kenoGroupName, ...emptyFavoritesName, ...groups.models.map((group) => group.get('name'))];
    return taken.some((one) => one.toUpperCase() === name.toUpperCase());
  },

  /** Nothing where all are taken. The keno group holds keno alone. */
  getEmptyGroupId: (groups: FavoriteGroupsCollection) =>
    groups.models.find((group) => group.isFree() && !group.isKeno())?.get('id'),

  /**
   * The name of the group that a wizard fills. Gives nothing when the player is led elsewhere: to the choice of a group
   * where this one has no name, as after a reload, and to the summary where there is no such group.
   */
  async nameOfGroup(groupId: string, game: Game): Promise<string | undefined> {
    const { group: chosen } = FavoritesManager.adding ?? {};
    if (chosen && String(chosen.id) === groupId) return chosen.name;
    const { model: groups } = await externalservicemanager.getFavoriteWagerGroups();
    const group = groups.get(groupId);
    if (group && !group.isFree()) return group.get('name') ?? '';
    navutils.redirect(group ? choiceOf(game) : summary, { replace: true });
    return undefined;
  },

  /**
   * Saves the wager that is being built: as a new favourite of the group or, with the id of one, in its place. Then the
   * player is where the wager came from. A second tap adds nothing.
   */
  async saveFavChanges(groupId: string, wagerId = 'null') {
    if (isSaving) return;
    isSaving = true;
    try {
      await (wagerId === 'null' ? add(groupId) : change(groupId, wagerId));
    } finally {
      isSaving = false;
    }
  },

  /** Asks first; what was built is dropped. */
  async cancelWizardFlow(groupId: string) {
    const data = {
      header: common.leavePage,
      body: common.cancelWizardConfirmMessage,
      confirmButtonLabel: common.ok,
    };
    if (!(await ask('confirm', { data }))) return;
    const { backUrl, isNewGroup } = FavoritesManager.adding ?? {};
    leave(backUrl ?? (isNewGroup ? summary : pageOf(groupId)));
  },
};

const forgetAdding = () => {
  FavoritesManager.adding = undefined;
  FavoritesManager.favoritesUpdated = false;
};
messagebus.subscribe(EVENTS.SESSION_LOGOUT_COMPLETE, FavoritesManager, named({ forgetAdding }));
