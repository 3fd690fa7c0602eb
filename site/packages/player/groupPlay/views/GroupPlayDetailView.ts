/*
 * Shows one group, first as a skeleton and then with its head, countdowns and tabs. While #details
 * is undefined, render draws the skeleton; handlePageChange and readAgain therefore clear it
 * before they start #read, which fills it and renders again. If reading fails, the page is
 * replaced by the message with a button that leads back to readAgain.
 */
import { forgetOnceSeen } from 'site/game/common/utils/buying/forgetOnceSeen';
import { FailedTmpl } from 'site/js/templates/FailedTmpl';
import { navmanager } from 'site/js/utils/managers/NavigationManager';
import { EVENTS } from 'site/js/utils/messages/MessageBus';
import { UserError } from 'site/js/utils/messages/UserError';
import { BaseView } from 'site/js/views/BaseView';
import { on } from 'site/js/views/CommonBaseView';
import { common } from 'site/nls/i18n';
import { startCountdowns } from 'site/packages/player/scanStoreNotify/utils/startCountdowns';
import { GroupHeadTmpl, GroupPageSkeletonTmpl } from '../templates/GroupHeadTmpl';
import { GroupPlayDetailTmpl } from '../templates/GroupPlayDetailTmpl';
import { type GroupDetails, readGroupDetails } from '../utils/groupDetails';
import { GroupPlayDetailsTabs } from './GroupPlayDetailsTabs';

const texts = common.groupPlay;

/** One group, to its members and to those who could join it. */
export class GroupPlayDetailView extends BaseView {
  #id = '';
  #isMember = false;
  #details?: GroupDetails;
  #tabs?: GroupPlayDetailsTabs;

  override events() {
    // The child selector leaves out the buttons of the same name deeper inside a tab, which
    // GroupPlayDetailsTabs answers by drawing that tab again.
    return { 'click > .empty-state [data-qb-selector="tryAgain"]': this.readAgain };
  }

  override messageBusEventHandlers() {
    // Another player may be signed in now, with another role in the group, so the details are read
    // afresh.
    return [on(EVENTS.SESSION_LOGIN_ALL_PROCESSES_COMPLETE, this.readAgain)];
  }

  async handlePageChange(id: string, isMember: boolean) {
    this.#id = id;
    this.#isMember = isMember;
    this.#details = undefined;
    // Not awaited, so that reading starts at once. The old details are cleared before it, or the
    // former group could be drawn under the new id.
    void this.changePage();
    await this.#read();
  }

  async readAgain() {
    this.#details = undefined;
    this.render();
    await this.#read();
  }

  override render() {
    // A new set of tabs is made below whenever there are details, so the former one is let go
    // before its markup is replaced.
    this.#tabs?.remove();
    navmanager.reset();
    // The way back ends in 0 for a member and in 1 for others; GroupPlayHomeTabs opens the list of
    // joinable groups for 1.
    this.renderPanels({
      backUrl: `#player/groupPlay/${this.#isMember ? 0 : 1}`,
      hidePlayerInfo: true,
      hideHeaderBalanceSection: true,
      hideShoppingCartButton: true,
      hideUserbar: true,
      showLogin: false,
    });
    if (!this.#details) return this.renderTemplate(GroupPageSkeletonTmpl());
    const { group, draws, isMember, isCaptain } = this.#details;
    const role = isMember ? (isCaptain ? texts.youAreALeader : texts.youAreAMember) : undefined;
    this.renderTemplate(
      GroupPlayDetailTmpl(GroupHeadTmpl({ group, role, nextDraw: draws.getNextDrawForGroup(group) })),
    );
    startCountdowns(this.$el);
    const place = this.$('[data-qb-selector="tabs-container"]')[0] as HTMLElement;
    this.#tabs = new GroupPlayDetailsTabs(place, this.#details, this).render();
    return this;
  }

  override onViewRemove() {
    super.onViewRemove();
    this.#tabs?.remove();
    this.#tabs = undefined;
  }

  async #read() {
    try {
      this.#details = await this.during(readGroupDetails(this.#id, this.#isMember));
      this.render();
      void forgetOnceSeen(this, this.#id);
      // Checked after render, so the group is already drawn when the alert about its missing draws
      // comes up.
      if (!this.#details.draws.length) {
        this.showAlert(texts.cannotGetDrawsForGroup, common.error, '#player/groupPlay');
      }
    } catch (error) {
      this.renderTemplate(GroupPlayDetailTmpl(FailedTmpl(UserError.textOf(error))));
    }
  }
}
