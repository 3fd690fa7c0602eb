/*
 * Shows one second-level list at a time, picked by name from a fixed table. The name is checked
 * and stored before changePage, because render knows the list only by the stored name. Each
 * drawing makes #menu the way back, and leaving the view clears it.
 */
import { gameconfigmanager } from 'site/game/common/utils/GameConfigurationManager';
import { gameflowconfigmanager } from 'site/game/common/utils/GameFlowConfigurationManager';
import { commonutils } from 'site/js/utils/common/CommonUtils';
import { html, type Markup } from 'site/js/utils/common/html';
import { navutils } from 'site/js/utils/common/NavigationUtils';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import type { ViewEvent } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { GamesPanelTmpl } from 'site/packages/layout/menu/templates/submenus/GamesPanelTmpl';
import { PlayerClubTmpl } from 'site/packages/layout/menu/templates/submenus/PlayerClubTmpl';
import { PlayerZoneTmpl } from 'site/packages/layout/menu/templates/submenus/PlayerZoneTmpl';
import { MenuBaseView } from './MenuBaseView';

/**
 * Holds functions, so that games and configuration are read at each drawing. The keys appear in
 * routes and in data-qb-template and must match them.
 */
const submenus: Record<string, () => Markup> = {
  GamesPanelTmpl: () => html`
    <h1 class="sr-only">${common.menuNavDrawGames}</h1>
    ${GamesPanelTmpl({ games: gameconfigmanager.getAllGames() })}`,
  PlayerClubTmpl,
  PlayerZoneTmpl,
};

/** A second-level list, on a page of its own. */
export class SubMenuView extends MenuBaseView {
  #name = '';

  override events() {
    return {
      'click [data-qb-selector="launchGame"]': this.launchGame,
      'click [data-qb-selector="gavrels"]': this.openGavrels,
      'click [data-qb-selector="myAccount"]': () => navutils.redirect('#myAccount'),
      'click .nav-back-btn': this.slideBack,
    };
  }

  /** Takes the name of one of the lists; any other leads to the menu. */
  async handlePageChange(name: string) {
    // A plain lookup would also find inherited members such as constructor.
    if (!Object.hasOwn(submenus, name)) {
      // Replacing keeps the unknown route out of the history, so going back does not lead into it
      // again.
      navutils.redirect('#menu', { replace: true });
      return;
    }
    this.#name = name;
    await this.changePage();
    // The games list is drawn at once and, if the game flow configuration was still loading, once
    // more when that is there. The other lists do without it.
    if (name !== 'GamesPanelTmpl' || gameflowconfigmanager.isReady) return;
    await this.during(gameflowconfigmanager.isLoaded());
    this.render();
  }

  override render(): this {
    const submenu = submenus[this.#name];
    if (submenu) this.renderTemplate(submenu());
    this.renderPanels({ ...this.headerSettings, showNav: true, backUrl: '#menu' });
    navmanager.backButtonUrl = '#menu';
    return this;
  }

  /**
   * Without this the next page would inherit #menu as its way back.
   */
  override onViewRemove() {
    super.onViewRemove();
    navmanager.backButtonUrl = undefined;
  }

  launchGame({ currentTarget }: ViewEvent) {
    navutils.redirect(commonutils.getGamePageUrl(currentTarget.dataset.gameName ?? ''));
  }

  /**
   * Without a sign-in this asks for one and keeps #gavrels as the target.
   */
  openGavrels() {
    redirectSignedIn('#gavrels');
  }
}
