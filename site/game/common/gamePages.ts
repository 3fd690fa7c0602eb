/*
 * Binds two routes, both built from the game's `classname`, to views that are loaded on demand. A
 * route's handler calls its lazy loader, which imports the view, constructs it with the game and
 * passes it on to be shown.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { lazyView } from 'site/js/routers/lazyView';
import { PermissionRouter } from 'site/js/routers/PermissionRouter';
import type { GameDescription } from './templates/GameDetailTmpl';

/** The pages that explain a game: its description, and how it is played. */
export const startGamePages = (
  game: GameConfig,
  describe: () => Promise<{ description: GameDescription }>,
  options: StartOptions,
) => {
  const details = `gamedetail/${game.classname}`;
  const howToPlay = `howtoplay/${game.classname}`;
  // View and description are requested together, and the view is built once both are there; if one
  // import fails, `Promise.all` rejects and there is no view.
  const showDetails = lazyView(
    () => Promise.all([import('./views/GameDetailView'), describe()]),
    ([{ GameDetailView }, { description }]) => new GameDetailView(game, description, options),
  );
  const showHowToPlay = lazyView(
    () => import('./views/HowToPlayView'),
    ({ HowToPlayView }) => new HowToPlayView(game, options),
  );

  class GamePagesRouter extends PermissionRouter {
    override routes() {
      return {
        [details]: () => showDetails((view) => view.changePage()),
        [howToPlay]: () => showHowToPlay((view) => view.handlePageChange()),
      };
    }

    override permissions() {
      // The keys have to be the same strings as in `routes`.
      return { [details]: 'View', [howToPlay]: 'View' };
    }
  }
  return new GamePagesRouter(options);
};
