/*
 * Shows one group and carries out what the player does with its favourites. Data comes in through
 * refresh, which puts either a filled group or an error text into the fields, and render draws
 * from those fields alone. The controls carry only a wager id, which #favoriteOf turns back into
 * the favourite held in #shown. Deleting a favourite and renaming set
 * FavoritesManager.favoritesUpdated and then refresh, so that the next drawing of the group
 * carries a notice.
 */
import { mobileconfig } from 'site/config/MobileConfig';
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { again } from 'site/game/common/utils/again';
import { buyNow } from 'site/game/common/utils/buying/buyNow';
import { showReceipt } from 'site/game/common/utils/buying/showReceipt';
import { removeAfterMotion } from 'site/js/utils/common/motion';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { ask } from 'site/js/utils/messages/ask';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseView } from 'site/js/views/BaseView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { GroupNameTmpl } from '../templates/GroupNameTmpl';
import { MyFavoriteGamesListTmpl } from '../templates/MyFavoriteGamesListTmpl';
import { confirmDeleting } from '../utils/confirmDeleting';
import { FavoritesManager } from '../utils/FavoritesManager';
import type { Favorite } from '../utils/favoritesIn';
import { addToCart, showPlayslips } from '../utils/playslips';
import { type FilledGroup, readGroup } from '../utils/readGroups';

/**
 * Serves both as the route back and as the key of the page title used while no group is there.
 */
const summary = '#myfavorites';

/** The favourites of one group: to play, copy, change or delete them. */
export class MyFavoriteGamesListView extends BaseView {
  #groupId = '';
  /** Not there while it is read. */
  #shown?: FilledGroup;
  /**
   * Text of the last failed read; empty while reading and after a success.
   */
  #failure = '';
  /** Name of the game that alone is shown. */
  #filteredGame = '';

  override events() {
    return {
      'change [data-qb-selector="favoritesGroupViewFilter"]': this.filter,
      'click [data-qb-selector="quickBuy"]': this.quickBuy,
      'click [data-qb-selector="addToCart"]': this.addToCart,
      'click [data-qb-selector="favoritesGroupPlayslipButton"]': this.generateQCode,
      'click [data-qb-selector="favoritesGroupGameActionsButton"]': this.toggleActions,
      'click [data-qb-selector="favoritesGroupDeleteGameButton"]': this.deleteGame,
      'click [data-qb-selector="favoritesGroupCopyGameButton"]': this.copyGame,
      'click [data-qb-selector="favoritesGroupDeleteGroupButton"]': this.deleteGroup,
      'click [data-qb-selector="addAnotherGame"]': this.addAnotherGame,
      'click [data-qb-selector="tryAgain"]': this.tryAgain,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.refresh)];
  }

  async handlePageChange(groupId: string | null) {
    // Without an id in the route the group shown last is kept.
    this.#groupId = groupId ?? this.#groupId;
    // Everything from the previous visit is reset before the page changes: an old filter could
    // hide all of another group's favourites, and an old group would stand under the new route
    // until the read ends.
    FavoritesManager.adding = undefined;
    this.#filteredGame = '';
    this.#shown = undefined;
    this.#failure = '';
    void this.changePage();
    await this.refresh();
  }

  override render() {
    navmanager.backButtonUrl = undefined;
    this.renderPanels({
      title: this.#shown ? GroupNameTmpl(this.#shown.group.get('name')) : common.pageTitles[summary],
      backUrl: summary,
      showShoppingCart: false,
      hideUserbar: true,
      customEvents: [
        { selector: '[data-qb-selector="headerTitleEditButton"]', eventType: 'click', handler: () => this.rename() },
      ],
    });
    // While the group is still being read the flag is left alone, so the notice waits for the
    // drawing that has the favourites.
    const isUpdated = this.#shown !== undefined && FavoritesManager.favoritesUpdated;
    this.renderTemplate(
      MyFavoriteGamesListTmpl({ ...this.#shown, failure: this.#failure, filteredGame: this.#filteredGame, isUpdated }),
    );
    // Lowered once drawn, so that a later drawing, such as one after a change of filter, does not
    // repeat the notice.
    if (isUpdated) FavoritesManager.favoritesUpdated = false;
    const notice = this.el.querySelector('[data-qb-selector="successMsg"]');
    if (notice) void removeAfterMotion(notice);
    return this;
  }

  /** Reads the group, and draws it. */
  async refresh() {
    try {
      this.#shown = await this.during(readGroup(this.#groupId));
      // No group with a name has this id, for example after it was deleted elsewhere, so there is
      // nothing to draw here.
      if (!this.#shown) return navutils.redirect(summary, { replace: true });
      this.#failure = '';
    } catch (error) {
      // The group is dropped along with the error, so the page shows the failure and not
      // favourites that may be out of date.
      this.#shown = undefined;
      this.#failure = UserError.textOf(error);
    }
    this.render();
  }

  /**
   * Draws once before reading, which takes the old error off the page while the new attempt runs.
   */
  tryAgain() {
    this.#failure = '';
    this.render();
    return this.refresh();
  }

  filter({ currentTarget }: ViewEvent) {
    this.#filteredGame = (currentTarget as HTMLSelectElement).value;
    this.render();
    // The page was drawn again, so the focus is put on the filter that is there now, and keyboard
    // users keep their place.
    this.$('[data-qb-selector="favoritesGroupViewFilter"]').trigger('focus');
  }

  /**
   * Buys a copy made by again, so the favourite on the page is not the wager that goes through the
   * purchase. Without a game nothing is bought.
   */
  quickBuy({ currentTarget }: ViewEvent) {
    const { wager, game } = this.#favoriteOf(currentTarget);
    if (game) void buyNow(again(wager), game, showReceipt);
  }

  addToCart({ currentTarget }: ViewEvent) {
    void addToCart([this.#favoriteOf(currentTarget).wager]);
  }

  generateQCode({ currentTarget }: ViewEvent) {
    showPlayslips([this.#favoriteOf(currentTarget).wager]);
  }

  toggleActions({ currentTarget }: ViewEvent) {
    // The state before the tap serves both changes: when it was open, aria-expanded becomes
    // "false" and hidden becomes true.
    const isOpen = currentTarget.getAttribute('aria-expanded') === 'true';
    currentTarget.setAttribute('aria-expanded', String(!isOpen));
    this.$(`#${currentTarget.getAttribute('aria-controls')}`).prop('hidden', isOpen);
  }

  /**
   * The copy counts as finished, so choosing a group, new or existing, saves it at once without
   * the wizard.
   */
  copyGame({ currentTarget }: ViewEvent) {
    const { wager, game } = this.#favoriteOf(currentTarget);
    if (game) FavoritesManager.startAdding(wager, game, { isFinished: true, isCopy: true });
  }

  async deleteGame({ currentTarget }: ViewEvent) {
    const { id, wager, game } = this.#favoriteOf(currentTarget);
    // A game that is not on sale has no display name, so the question falls back on the name
    // stored in the wager.
    if (!(await this.during(confirmDeleting(game?.displayName ?? wager.get('gameName') ?? '')))) return;
    try {
      await this.during(externalservicemanager.deleteFavoriteWagerById(id));
    } catch {
      this.showAlert(common.favoritesGroupDeleteFail, common.failureCallbackGenericTitle);
      return;
    }
    // Raised before refresh, because the drawing at its end reads the flag.
    FavoritesManager.favoritesUpdated = true;
    await this.refresh();
  }

  async deleteGroup() {
    const group = this.#shown?.group;
    // There is no group to delete while it is being read or after a failed read.
    if (!group || !(await this.during(confirmDeleting(group.get('name'))))) return;
    try {
      await this.during(externalservicemanager.deleteFavoriteWagerGroup(group));
    } catch {
      this.showAlert(common.favoritesGroupDeleteFail, common.failureCallbackGenericTitle);
      return;
    }
    this.redirect(summary);
  }

  async rename() {
    const name = await this.during(ask('favoriteGroupName', { name: this.#shown?.group.get('name') ?? '' }));
    // Undefined means the popup gave no answer. An empty name does get this far, since the popup
    // sets no length for a group that already has a name, and is refused below.
    if (name === undefined) return;
    try {
      const { model: groups } = await this.during(externalservicemanager.getFavoriteWagerGroups());
      // Names are compared with a fresh list, and the change is made on the group from that list,
      // not on the one shown.
      const group = groups.get(this.#groupId);
      const isTaken = FavoritesManager.isGroupAlreadyExist(name, groups);
      // Three outcomes: an empty name gives the text about emptiness, a taken one the text about
      // duplicates, and a free one false, which lets the change go on.
      const refusal = name ? isTaken && common.favoriteGroupDuplicateError : "New Group Name Can't be Empty";
      if (refusal) return this.showInfo(refusal, common.failureCallbackGenericTitle);
      if (group) await this.during(externalservicemanager.updateFavoriteGroup(group.set('name', name)));
    } catch (error) {
      this.showAlert(UserError.textOf(error), common.alertCallbackGenericTitle);
      return;
    }
    FavoritesManager.favoritesUpdated = true;
    await this.refresh();
  }

  /** The keno group holds keno alone: there is no game to choose. */
  addAnotherGame() {
    // Other groups go to the list of games first; for keno the wager is built here, a step that
    // the list otherwise does.
    if (this.#groupId !== mobileconfig.kenoGroupId)
      return this.redirect(`#myfavorites/showGames/${this.#groupId}/existing`);
    FavoritesManager.build();
    this.redirect(`#myfavorites/editwizard/${this.#groupId}/null/keno/0`);
  }

  #favoriteOf(control: HTMLElement): Favorite {
    const id = control.closest<HTMLElement>('[data-qb-wagerid]')?.dataset.qbWagerid;
    // Searches the whole group, not just the filtered game. The error tells of a control outside
    // any element with a wager id, or with an id that #shown lacks.
    const found = this.#shown?.favorites.find((favorite) => favorite.id === id);
    if (!found) throw new Error('The control belongs to no favourite.');
    return found;
  }
}
