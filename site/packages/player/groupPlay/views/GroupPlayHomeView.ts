/*
 * The page around the group lists: it draws the frame, hands the place for the lists to
 * GroupPlayHomeTabs and takes the buttons for creating and discovering groups. The tab from the
 * route is kept in #tab, so a later render, as after a login, opens the same one.
 */
import { gameconfigloader } from 'site/game/common/utils/GameConfigurationLoader';
import { quietly } from 'site/js/utils/loader/Loader';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { redirectSignedIn } from 'site/js/utils/session/whenSignedIn';
import { BaseView } from 'site/js/views/BaseView';
import { on } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { GroupPlayHomeTmpl } from '../templates/GroupPlayHomeTmpl';
import { GroupPlayUtils } from '../utils/GroupPlayUtils';
import { GroupPlayHomeTabs } from './GroupPlayHomeTabs';

/** The groups that the player is in, and those that can be joined. */
export class GroupPlayHomeView extends BaseView {
  /**
   * One object for the life of the view and not one per render, because it holds the filters.
   */
  readonly #tabs = new GroupPlayHomeTabs(this);
  #tab?: string | null;

  override events() {
    return {
      'click [data-qb-selector="addGroupBtn"]': this.createGroup,
      'click [data-qb-selector="createGroupButton"]': this.createGroup,
      'click [data-qb-selector="discoverGroups"]': () => this.#tabs.discoverGroups(),
    };
  }

  override messageBusEventHandlers() {
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.onLoginComplete)];
  }

  async handlePageChange(tab?: string | null) {
    // Set before the page changes, since render reads it.
    this.#tab = tab;
    await this.changePage();
  }

  override render() {
    this.renderPanels({ showNav: true });
    this.renderTemplate(GroupPlayHomeTmpl());
    this.#tabs.render(this.$('[data-qb-selector="tabs-container"]')[0] as HTMLElement, this.#tab);
    return this;
  }

  createGroup() {
    // What is left of an earlier group is deleted before the form for a new one opens.
    GroupPlayUtils.deleteGroupPlayModel();
    redirectSignedIn('#player/group/create');
  }

  /** Players see other groups than visitors. */
  async onLoginComplete() {
    try {
      await this.during(quietly(() => gameconfigloader.loadGameRuleSets()));
    } catch {
      this.showAlert(common.errorWhenInitializingGames, common.failureCallbackGenericTitle);
    }
    // Also runs after a failed loading, so the lists are drawn for the new player behind the
    // alert.
    this.render();
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#tabs.remove();
  }
}
