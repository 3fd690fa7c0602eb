import type { GameConfig } from 'site/game/common/GameConfig';
import type { OpenedDraw } from 'site/game/common/utils/drawHistory';
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import type { StartOptions } from 'site/js/bootstrap/StartOptions';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { BaseView } from 'site/js/views/BaseView';

/** The page of a draw that was opened from a list. */
export abstract class DrawDetailsView extends BaseView {
  gameConfig!: GameConfig;
  readonly opened: OpenedDraw;

  constructor(options: StartOptions, opened: OpenedDraw) {
    super(options);
    this.opened = opened;
  }

  /** The list's address, without the game's own part: "winningNumbers". */
  abstract readonly listName: string;

  get draw() {
    return this.opened.draws[this.opened.index];
  }

  get listRoute() {
    return `#game/${this.gameConfig.classname}/${this.listName}`;
  }

  /** Without an opened draw of the game, as after a reload, the player chooses one. */
  async handlePageChange(gameName: string) {
    const game = gameconfigmanager.getGameConfiguration(gameName);
    if (!game) return navutils.redirect('#', { replace: true });
    this.gameConfig = game;
    if (gameconfigmanager.getGameConfiguration(this.draw?.get('gameName')) !== game) {
      return navutils.redirect(this.listRoute, { replace: true });
    }
    await this.changePage();
  }

  override render(): this {
    navmanager.backButtonUrl = this.listRoute;
    this.renderPanels({ backUrl: this.listRoute });
    return this;
  }
}
