/*
 * Draws the page that describes one game, from the configuration and the description given to the
 * constructor. Its render sets the way back and the panels first, then fills the page from the
 * template; nothing is loaded here.
 */
import type { GameConfig } from 'site/game/common/GameConfig';
import { type GameDescription, GameDetailTmpl } from 'site/game/common/templates/GameDetailTmpl';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';

/** What a game is about: numbers, add-ons, price and draws. */
export class GameDetailView extends BaseView {
  readonly #game: GameConfig;
  readonly #description: GameDescription;

  constructor(game: GameConfig, description: GameDescription, options: StartOptions) {
    super(options);
    this.#game = game;
    this.#description = description;
  }

  override render() {
    // Kept equal to the `backUrl` of the panels, so that both ways back lead to the same route.
    navmanager.backButtonUrl = '#';
    this.renderPanels({ title: this.#game.i18n.winNumberTitle, backUrl: '#', hideUserbar: true });
    return this.renderTemplate(GameDetailTmpl(this.#game, this.#description));
  }
}
