/*
 * Lets the player choose the group that a favourite goes into. The state shared with the rest of
 * the flow is FavoritesManager.adding, which may already hold a wager, a way back and whether it
 * is a copy. A page change first checks that this state fits the game, shows the page without
 * groups, and then reads them and draws again. Both choices, an existing group or a new name, end
 * in #fill, which either saves or moves on to the wizard.
 */
import type { FavoriteGroup } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupModel';
import type { FavoriteGroupsCollection } from 'site/externalServices/qb/js/models/favorites/FavoriteGroupsCollection';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import type { GameConfig } from 'site/game/common/GameConfig';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { quietly } from 'site/js/utils/loader/Loader';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { BaseView } from 'site/js/views/BaseView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { CopyFavoriteGamesTmpl } from '../templates/CopyFavoriteGamesTmpl';
import { FavoritesManager } from '../utils/FavoritesManager';

const readGroups = async () => (await quietly(() => externalservicemanager.getFavoriteWagerGroups())).model;

/** The group for a wager: one that is there, or a new one. */
export class CopyFavoriteGamesView extends BaseView {
  #game?: GameConfig;
  /** Not there while they are read. */
  #groups?: FavoriteGroupsCollection;

  override events() {
    return {
      'click [data-qb-selector="createNewGroupButton"]': this.createNewGroup,
      'click [data-qb-selector="addToGroup"]': this.addToGroup,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.refresh)];
  }

  async handlePageChange(classname: string) {
    this.#game = gameconfigmanager.getGameConfiguration(classname);
    if (!this.#game) return this.redirect('#myfavorites');
    // A wager left in adding is kept only when its game is the one in the route. Otherwise adding
    // is cleared, so that #fill cannot save a wager of another game.
    const { wager } = FavoritesManager.adding ?? {};
    // The way back may lead here after something else was built.
    if (wager?.get('gameName') === this.#game.apiName) FavoritesManager.build(wager);
    else FavoritesManager.adding = undefined;
    // Cleared before the page changes, so that groups from an earlier visit are not drawn while
    // the new ones are read.
    this.#groups = undefined;
    void this.changePage();
    await this.refresh();
  }

  override render() {
    const { adding } = FavoritesManager;
    this.renderPanels({
      backUrl: adding?.backUrl ?? '#myfavorites/showGames/null/new',
      preBackCallback: () => FavoritesManager.giveUp(),
      showShoppingCart: false,
      hideUserbar: true,
    });
    if (!this.#game) return this;
    return this.renderTemplate(
      CopyFavoriteGamesTmpl({ game: this.#game, groups: this.#groups?.models, isCopy: adding?.isCopy }),
    );
  }

  async refresh() {
    try {
      this.#groups = await this.during(readGroups());
    } catch (error) {
      // The groups read before stay in place, and nothing is drawn again.
      this.showError(error, '#');
      return;
    }
    this.render();
  }

  addToGroup({ currentTarget }: ViewEvent) {
    const { groupId = '', groupName = '' } = currentTarget.dataset;
    this.#fill({ id: groupId, name: groupName });
  }

  /**
   * The groups are read afresh once the name is given, so the free id and the duplicate check do
   * not rest on the list drawn earlier. An undefined name means the question was left unanswered,
   * and nothing happens.
   */
  async createNewGroup() {
    const name = await this.during(ask('favoriteGroupName', {}));
    if (name === undefined) return;
    let groups: FavoriteGroupsCollection;
    try {
      groups = await this.during(readGroups());
    } catch (error) {
      this.showError(error);
      return;
    }
    // A new group takes over an id that the service already lists: for keno that of the keno
    // group, for other games the one getEmptyGroupId finds. With no id the limit is reported,
    // whatever the name.
    const id = this.#game?.isKeno
      ? groups.models.find((group) => group.isKeno())?.get('id')
      : FavoritesManager.getEmptyGroupId(groups);
    if (!id) this.showAlert(common.maxGroupsLimit, common.failureCallbackGenericTitle);
    else if (FavoritesManager.isGroupAlreadyExist(name, groups)) this.showInfo(common.favoriteGroupDuplicateError);
    else this.#fill({ id, name }, true);
  }

  /** What is finished is saved at once; else the wizard goes on with it. */
  #fill(group: FavoriteGroup, isNewGroup = false) {
    // A finished wager is saved into either kind of group, an unfinished one only into an existing
    // group. Without a wager, or with an unfinished one for a new group, the wizard opens at step
    // 0, with "null" in the route for a favourite that has no id yet.
    const { adding } = FavoritesManager;
    // Set before leaving, because the wizard's back button leads to this page only while adding
    // has a group.
    FavoritesManager.adding = { ...adding, group, isNewGroup };
    if (adding?.wager && (adding.isFinished || !isNewGroup)) void FavoritesManager.saveFavChanges(group.id);
    else this.redirect(`#myfavorites/editwizard/${group.id}/null/${this.#game?.classname}/0`);
  }
}
