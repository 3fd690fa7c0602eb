/*
 * Routes to the latest numbers of all games, the past draws of one game and the details of one
 * draw. The last two views are built with the same OpenedDraw object, through which they share the
 * chosen draw, as the address names only the game.
 */
import type { OpenedDraw } from 'site/game/common/utils/drawHistory';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';

const allGames = 'winningnumbers';
const history = 'game/:gameName/winNumView';
const details = 'game/:gameName/winNumView/Details';

class DrawGameWinNumViewRouter extends PermissionRouter {
  /**
   * Both views hold this very object, so it has to be changed in place; a new object would reach
   * neither.
   */
  readonly #openedDraw: OpenedDraw = { draws: [], index: 0 };
  readonly #allGames = lazyView(
    () => import('./views/WinningNumbersHomeView'),
    ({ WinningNumbersHomeView }) => new WinningNumbersHomeView(this.options),
  );

  readonly #history = lazyView(
    () => import('./views/DrawGameWinNumView'),
    ({ DrawGameWinNumView }) => new DrawGameWinNumView(this.options, this.#openedDraw),
  );

  readonly #details = lazyView(
    () => import('./views/DrawGameWinNumDetailView'),
    ({ DrawGameWinNumDetailView }) => new DrawGameWinNumDetailView(this.options, this.#openedDraw),
  );

  /**
   * Backbone passes the :gameName part to the handler: 'game/powerball/winNumView' calls
   * winView('powerball'). Patterns match the whole address, so the history route does not catch
   * the one for details.
   */
  override routes() {
    return { [allGames]: this.showWinningNumbers, [history]: this.winView, [details]: this.winDetailView };
  }

  override permissions() {
    return { [allGames]: 'View', [history]: 'View', [details]: 'View' };
  }

  showWinningNumbers() {
    this.#allGames((view) => view.changePage());
  }

  winView(gameName: string) {
    this.#history((view) => view.handlePageChange(gameName));
  }

  winDetailView(gameName: string) {
    this.#details((view) => view.handlePageChange(gameName));
  }
}

export const initialize = (options: StartOptions) => new DrawGameWinNumViewRouter(options);
