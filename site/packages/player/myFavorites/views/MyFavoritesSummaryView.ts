/*
 * Lists the named groups and plays or deletes each as a whole. A page change clears the state
 * shared with the other favourites pages, shows the page without groups and then fetches them; a
 * finished login and a deletion fetch them again. The handlers find their group through the id on
 * the surrounding element, so they work on what was last fetched. For playing, favourites whose
 * game is not on sale are left out.
 */
import { externalservicemanager } from 'site/externalServices/qb/js/utils/ExternalServiceManager';
import { removeAfterMotion } from 'site/js/utils/common/motion';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { BaseView } from 'site/js/views/BaseView';
import { on, type ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { MyFavoritesSummaryTmpl } from '../templates/MyFavoritesSummaryTmpl';
import { confirmDeleting } from '../utils/confirmDeleting';
import { FavoritesManager } from '../utils/FavoritesManager';
import { playable } from '../utils/favoritesIn';
import { addToCart, showPlayslips } from '../utils/playslips';
import { type FilledGroup, readGroups } from '../utils/readGroups';

/** The player's groups of favourites, each to be played as a whole. */
export class MyFavoritesSummaryView extends BaseView {
  /** Not there while they are read. */
  #groups?: readonly FilledGroup[];

  /**
   * The handlers for a group rely on the button lying inside an element with data-qb-groupid.
   */
  override events() {
    return {
      'click [data-qb-selector="createFavorite"]': this.createFavorite,
      'click [data-qb-selector="favoritesGroupAddToCart"]': this.addToCart,
      'click [data-qb-selector="favoritesGroupPlayslip"]': this.generateQCode,
      'click [data-qb-selector="favGroupDelete"]': this.deleteWagersGroupConfirm,
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.fetchAndRenderContent)];
  }

  async handlePageChange() {
    FavoritesManager.adding = undefined;
    // A change made on a group's page needs no notice once the player has come back here, so the
    // flag does not linger until another group is opened.
    FavoritesManager.favoritesUpdated = false;
    // Undefined stands for still reading, which differs from an empty list, where the player has
    // no groups.
    this.#groups = undefined;
    void this.changePage();
    await this.fetchAndRenderContent();
  }

  override render() {
    this.renderPanels({ backUrl: '#' });
    this.renderTemplate(MyFavoritesSummaryTmpl(this.#groups));
    const notice = this.el.querySelector('.favorites__notice');
    if (notice) void removeAfterMotion(notice);
    return this;
  }

  async fetchAndRenderContent() {
    try {
      this.#groups = await this.during(readGroups());
    } catch (error) {
      // Returns without drawing, and the groups from the last successful read are kept.
      this.showError(error, '#');
      return;
    }
    this.render();
  }

  createFavorite() {
    this.redirect('#myfavorites/showGames/null/new');
  }

  addToCart({ currentTarget }: ViewEvent) {
    // Of three favourites with one not on sale, two go into the cart. The shared addToCart makes
    // the copies and reports errors itself, so its promise can be left alone.
    void addToCart(playable(this.#groupOf(currentTarget).favorites).map(({ wager }) => wager));
  }

  generateQCode({ currentTarget }: ViewEvent) {
    const { group, favorites } = this.#groupOf(currentTarget);
    // The group's name goes along as the title of the popup, as the codes stand for the group and
    // not for a single favourite.
    showPlayslips(
      playable(favorites).map(({ wager }) => wager),
      group.get('name'),
    );
  }

  async deleteWagersGroupConfirm({ currentTarget }: ViewEvent) {
    const { group } = this.#groupOf(currentTarget);
    // The name in the question is the group's own, and any answer but yes leaves the group as it
    // is.
    if (!(await this.during(confirmDeleting(group.get('name'))))) return;
    try {
      await this.during(externalservicemanager.deleteFavoriteWagerGroup(group));
    } catch {
      // After a failure the list is not fetched again, so the group stays on the page and can be
      // tried once more.
      this.showAlert(common.favoritesGroupDeleteFail, common.failureCallbackGenericTitle);
      return;
    }
    this.showInfo(common.favoritesGroupDeleteSuccess, common.deleteCallbackGenericTitle);
    // The deleted group is still in #groups until this read ends.
    await this.fetchAndRenderContent();
  }

  #groupOf(control: HTMLElement) {
    // Data attributes are text, so the group's id is turned into text for the comparison.
    const id = control.closest<HTMLElement>('[data-qb-groupid]')?.dataset.qbGroupid;
    const found = this.#groups?.find(({ group }) => String(group.get('id')) === id);
    if (!found) throw new Error('The control belongs to no group.');
    return found;
  }
}
