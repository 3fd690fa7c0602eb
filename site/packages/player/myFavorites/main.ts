/*
 * Ties the hash routes of the favourites to their pages. Each handler first passes the check for
 * self-exclusion and then hands its route parameters to handlePageChange of its view or
 * dispatcher. Those modules are dynamic imports, so their code is not part of the first load. The
 * route patterns are keys of both routes() and permissions(), so a new route needs an entry in
 * each.
 */
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import { EVENTS, messagebus } from 'site/js/utils/messages/MessageBus';
import { session } from 'site/js/utils/session/Session';

const summary = 'myfavorites';
/**
 * Parentheses mark an optional part: myfavorites/edit and myfavorites/edit/7 both lead to
 * editFavoriteView, the first with null as the group.
 */
const group = 'myfavorites/edit(/:favoriteGroupId)';
const games = 'myfavorites/showGames/:groupId(/:newGroup)';
const groupChoice = 'myfavorites/addToGroup/:className(/:wagerId)';
const wizard = 'myfavorites/editwizard/:favoriteGroupId/:wagerId/:className(/:step)';

/** Favourites are open to visitors too; theirs stand on the phone. */
class FavoritesAppRouter extends PermissionRouter {
  readonly #wizard = lazyView(
    () => import('./wizard/FavoriteWizardDispatcher'),
    ({ FavoriteWizardDispatcher }) => new FavoriteWizardDispatcher(this.options),
  );
  readonly #summary = lazyView(
    () => import('./views/MyFavoritesSummaryView'),
    ({ MyFavoritesSummaryView }) => new MyFavoritesSummaryView(this.options),
  );

  readonly #group = lazyView(
    () => import('./views/MyFavoriteGamesListView'),
    ({ MyFavoriteGamesListView }) => new MyFavoriteGamesListView(this.options),
  );

  readonly #games = lazyView(
    () => import('./views/GamesListDialogView'),
    ({ GamesListDialogView }) => new GamesListDialogView(this.options),
  );

  readonly #groupChoice = lazyView(
    () => import('./views/CopyFavoriteGamesView'),
    ({ CopyFavoriteGamesView }) => new CopyFavoriteGamesView(this.options),
  );

  /**
   * The handlers are handed over unbound. They reach private fields, so they have to be called
   * with this router as their this, or they throw.
   */
  override routes() {
    return {
      [summary]: this.favoritesSummaryView,
      [group]: this.editFavoriteView,
      [games]: this.showGamesDialog,
      [groupChoice]: this.copyGame,
      [wizard]: this.favoriteWizardHandler,
    };
  }

  override permissions() {
    return { [summary]: 'View', [group]: 'View', [games]: 'View', [groupChoice]: 'View', [wizard]: 'View' };
  }

  favoritesSummaryView() {
    this.#whenAllowed(() => this.#summary((view) => view.handlePageChange()));
  }

  editFavoriteView(groupId: string | null) {
    this.#whenAllowed(() => this.#group((view) => view.handlePageChange(groupId)));
  }

  /**
   * The link for a first favourite is myfavorites/showGames/null/new, so groupId can be the text
   * 'null' rather than null, with 'new' as the flow.
   */
  showGamesDialog(groupId: string, flow: string | null) {
    this.#whenAllowed(() => this.#games((view) => view.handlePageChange(groupId, flow)));
  }

  /**
   * The wager does not travel in the route: FavoritesManager.startAdding keeps it in memory and
   * redirects here with the classname alone.
   */
  copyGame(classname: string) {
    this.#whenAllowed(() => this.#groupChoice((view) => view.handlePageChange(classname)));
  }

  favoriteWizardHandler(favoriteGroupId: string, wagerId: string, className: string, step: string | null) {
    this.#whenAllowed(() =>
      this.#wizard((dispatcher) => dispatcher.handlePageChange(favoriteGroupId, wagerId, className, step)),
    );
  }

  /** Who has excluded themselves is told, and led home. */
  #whenAllowed(show: () => void) {
    // For an excluded player show is not called, so the view is not asked for either.
    if (session.isSelfExcluded) messagebus.publish(EVENTS.SELF_EXCLUDED_PLAYER);
    else show();
  }
}

export const initialize = (options: StartOptions) => new FavoritesAppRouter(options);
