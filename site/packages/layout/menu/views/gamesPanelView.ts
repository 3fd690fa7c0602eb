/*
 * Shows the draw games in a popup, with the same template as the sub-menu, and opens the page of
 * the game that is tapped.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { BasePopupView } from 'site/js/views/BasePopupView';
import { GamesPanelTmpl } from 'site/packages/layout/menu/templates/submenus/GamesPanelTmpl';

/**
 * Merged into the known popup names, so that gamesPanel passes the type check.
 */
declare module 'site/js/views/BasePopupView' {
  interface PopupClasses {
    gamesPanel: PopupOptions;
  }
}

/** The draw games over the page that is open. */
export class GamesPanelView extends BasePopupView {
  override popupType = 'all-games';

  override events() {
    return { 'click [data-qb-selector="launchGame"]': this.launchGame };
  }

  override getTemplate() {
    return GamesPanelTmpl({ games: gameconfigmanager.getAllGames() });
  }

  /**
   * Closes the popup before the route changes. A tile without data-game-name hands on an empty
   * name.
   */
  launchGame({ currentTarget }: { currentTarget: HTMLElement }) {
    this.close();
    navutils.redirect(commonutils.getGamePageUrl(currentTarget.dataset.gameName ?? ''));
  }
}
